import { TransportError, type ApiErrorBody } from '@/core/requests/request'
import { translatedReason } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

/** What the back end says of a refused request, for a form that shows it itself. */
export function failureText(error: unknown): string {
  const reply = (error instanceof TransportError ? error.response?.data : error) as ApiErrorBody | undefined
  const errorMessage = typeof reply?.errorMessage === 'string' && reply.errorMessage
  return translatedReason(reply) ?? (errorMessage || getI18n().t('generic.serverError'))
}
