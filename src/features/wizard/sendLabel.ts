import { formatString } from '@/core/formats/text'
import { getI18n, getStore } from '@/core/sharedInstances'

/**
 * The label of the button below the message: how many characters are missing, or what comes next. `sendKey` is the
 * translation key for signed-in users.
 */
export function sendLabel(length: number, missing: number, sendKey: string): string {
  const { t } = getI18n()
  if (!length) return formatString(t('customer.proactiveSearch.messageLength'), missing)
  if (missing > 0) return formatString(t('customer.proactiveSearch.msgLengthToGo'), missing)
  return t(getStore().getters['userInfo/isLoggedIn'] ? sendKey : 'customer.matching.messageContinueButton')
}
