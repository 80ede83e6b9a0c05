import { anyErrorBody, statedReason, translatedReason } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

/** The back end's reason for a failed request, for forms that show it themselves instead of in a notice. */
export function failureText(error: unknown): string {
  const reply = anyErrorBody(error)
  return translatedReason(reply) ?? (statedReason(reply) || getI18n().t('generic.serverError'))
}
