import { TransportError, type ApiErrorBody } from '@/core/request'
import { getI18n } from '@/core/sharedInstances'
import { formatString } from '@/core/text'

/** What the back end says of a refused request, for a form that shows it itself. */
export function failureText(error: unknown): string {
  const { t, te } = getI18n()
  const reply = error instanceof TransportError ? error.response?.data : error
  const { translationKey: key, translationParams = [], errorMessage } = (reply ?? {}) as ApiErrorBody
  if (key && (te(key) || te(key, 'en'))) return formatString(t(key), ...translationParams)
  return (typeof errorMessage === 'string' && errorMessage) || t('generic.serverError')
}
