import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { getI18n } from '@/core/sharedInstances'

/** Where the messages of the two dialogs stand. */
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

/** Why a claim or a purchase failed; a code that has no text is reported. */
export function benefitsErrorMessage(errorCode: unknown): string {
  const key = failures.get(errorCode)
  if (!key) {
    reportMessage('Unhandled errorCode for claiming benefits/buying corvane subscription.', 'error', {
      errorCode,
    })
  }
  return getI18n().t(key ?? 'generic.errorOccured')
}
