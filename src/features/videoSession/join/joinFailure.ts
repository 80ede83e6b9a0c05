import { config } from '@/core/config'
import { TransportError, type ApiErrorBody } from '@/core/requests/request'
import { translatedReason } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

const bodyOf = (failure: unknown) => (failure ?? {}) as ApiErrorBody

export const isPastItsEnd = (failure: unknown) =>
  bodyOf(failure).errorCode === config.constants.errorCodes.BAD_INPUT_ERROR_CODE

export function joinFailureText(failure: unknown): string {
  const { t } = getI18n()
  const { errorCode, errorMessage } = bodyOf(failure)
  if (isPastItsEnd(failure)) return t('videoConf.meetingReachedDeadline')
  if (errorCode === -1) {
    const isStranger = errorMessage === 'You are not allowed to perform this operation!'
    return t(isStranger ? 'videoConf.notAllowedToJoin' : 'videoConf.sessionNotStarted')
  }
  const reply = failure instanceof TransportError ? failure.response?.data : failure
  return translatedReason(bodyOf(reply)) ?? t('videoConf.somethingWrongTryRejoin')
}
