import { TransportError, type ApiErrorBody } from '@/core/requests/request'
import { translatedReason } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

/** The back end's reason for a failed request, for forms that show it themselves instead of in a notice. */
export function failureText(error: unknown): string {
  const reply = (error instanceof TransportError ? error.response?.data : error) as ApiErrorBody | undefined
  const errorMessage = typeof reply?.errorMessage === 'string' && reply.errorMessage
  return translatedReason(reply) ?? (errorMessage || getI18n().t('generic.serverError'))
}
