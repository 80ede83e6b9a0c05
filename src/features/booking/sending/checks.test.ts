/*
 * Takes one form through all the checks, mending one fault per step, so both the conditions and
 * the order of the checks are tested.
 */
import { expect, it } from 'vitest'
import { firstFailedCheck, type Form } from './checks'

it('reports one fault at a time, until all are corrected', () => {
  const form: Form = {
    isChoiceSettled: false,
    meeting: { sessionType: 'Both', sessionTypeCode: 'Both' },
    isPelkaUser: true,
    billingInvalid: true,
    personalInvalid: true,
    personalDirty: true,
    billingLegalDirty: true,
    billingPersonalDirty: true,
    paymentType: '',
    proof: null,
    client: { canBookOffline: false },
    isTooLittleForCard: true,
    total: 320,
    hasAcceptedTerms: false,
  }
  // Each text is paired with the change that clears its fault, in the order of the checks. Two
  // changes also cause a later fault: 'Offline' conflicts with `canBookOffline: false`, and
  // 'DirectTransfer' needs a proof while the total is 320.
  const steps: [told: string, mend: Partial<Form>][] = [
    ['meetingTimeRequired', { isChoiceSettled: true }],
    ['selectWhereTheMeetingWillTakePlace', { meeting: { sessionType: 'Both', sessionTypeCode: 'Offline' } }],
    ['formValidationErrorPelka', { isPelkaUser: false }],
    ['formValidationError', { billingInvalid: false }],
    ['personaMandatoryValidation', { personalInvalid: false }],
    ['personalDirtyValidation', { personalDirty: false }],
    ['billingLegalDirtyValidation', { billingLegalDirty: false }],
    ['billingPersonalDirtyValidation', { billingPersonalDirty: false }],
    ['selectPaymentMethod', { paymentType: 'DirectTransfer' }],
    ['maxCreditsUsage', { isTooLittleForCard: false }],
    ['uploadBankStatement', { total: 0 }],
    ['corporateNoOffline', { meeting: { sessionType: 'Both', sessionTypeCode: 'Online', free: true } }],
    ['checkTermsAndConditions', { hasAcceptedTerms: true }],
  ]
  for (const [told, mend] of steps) {
    // Only the part after the first dot is compared, so 'store.maxCreditsUsage' matches
    // 'maxCreditsUsage'.
    expect(firstFailedCheck(form)?.text.split('.')[1]).toBe(told)
    Object.assign(form, mend)
  }
  expect(firstFailedCheck(form)).toBeUndefined()
})
