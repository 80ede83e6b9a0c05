import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { getI18n } from '@/core/sharedInstances'

/** The prefixes of the two dialogs' translation keys. */
export const claimTexts = 'customer.dashboard.pemixBenefitsModal'
export const purchaseTexts = 'dashboard.corvane'

const failures = new Map<unknown, string>([
  ['ALREADY_HAVE', `${claimTexts}.alreadyHaveBenefits`],
  ['ALREADY_USED', `${claimTexts}.benefitsAlreadyGranted`],
  ['NOT_FOUND', `${claimTexts}.cantVerifyBenefits`],
  ['INVALID_SUBSCRIBER', `${purchaseTexts}.invalidSubscriber`],
  ['SERVICE_ALREADY_ACTIVE', `${purchaseTexts}.serviceAlreadyActive`],
  ['SUBSCRIBER_WITHOUT_PERSONAL_ACCOUNT', `${purchaseTexts}.subscriberWithoutPersonalAccount`],
  ['SUBSCRIBER_LOW_BALANCE', `${purchaseTexts}.subscriberLowBalance`],
  ['WRONG_SUB_STATE', `${purchaseTexts}.wrongSubState`],
  ['CLOSED_SUBSCRIBER', `${purchaseTexts}.closedSubscriber`],
])

/** Returns the text that tells why a claim or a purchase failed. An error code without a text is reported. */
export function benefitsErrorMessage(errorCode: unknown): string {
  const key = failures.get(errorCode)
  if (!key) {
    reportMessage('Unhandled errorCode for claiming benefits/buying corvane subscription.', 'error', {
      errorCode,
    })
  }
  return getI18n().t(key ?? 'generic.errorOccured')
}
