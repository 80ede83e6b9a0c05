import { formatString } from '@/core/formats/text'
import { getI18n, getStore } from '@/core/sharedInstances'

/**
 * The text of the button that sends a message. For a short message, it says how many characters are missing. It belongs
 * in a `<span>` within the button: the property `label` wouldn't change once the browser has translated the page.
 */
export function sendLabel(length: number, missing: number, sendKey: string): string {
  const { t } = getI18n()
  if (!length) return formatString(t('customer.proactiveSearch.messageLength'), missing)
  if (missing > 0) return formatString(t('customer.proactiveSearch.msgLengthToGo'), missing)
  // Visitors must log in before they can send the message, so the button has another label for them.
  return t(getStore().getters['userInfo/isLoggedIn'] ? sendKey : 'customer.matching.messageContinueButton')
}
