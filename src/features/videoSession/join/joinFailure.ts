/*
 * Turns the failure of a request to join into a text for the user, going from the most specific
 * reason to a general one.
 */
import { config } from '@/core/config'
import { anyErrorBody, errorBody, translatedReason } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

export const isPastItsEnd = (failure: unknown) =>
  errorBody(failure).errorCode === config.constants.errorCodes.BAD_INPUT_ERROR_CODE

export function joinFailureText(failure: unknown): string {
  const { t } = getI18n()
  const { errorCode, errorMessage } = errorBody(failure)
  if (isPastItsEnd(failure)) return t('videoConf.meetingReachedDeadline')
  if (errorCode === -1) {
    // Both cases share the code -1, so only this exact message marks a stranger.
    const isStranger = errorMessage === 'You are not allowed to perform this operation!'
    return t(isStranger ? 'videoConf.notAllowedToJoin' : 'videoConf.sessionNotStarted')
  }
  return translatedReason(anyErrorBody(failure)) ?? t('videoConf.somethingWrongTryRejoin')
}
