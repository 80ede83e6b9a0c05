import type { BookingAppDetails, BookingClientDetails, PaymentTypeCode } from '@/types/booking'

/** The state of the booking form when the client clicks "Create booking". */
export interface Entries {
  /** True if the form, the route and the loaded details are all about the same purchase. */
  isChoiceSettled: boolean
  isPelkaUser: boolean
  personalInvalid: boolean
  personalDirty: boolean
  billingInvalid?: boolean
  billingPersonalDirty?: boolean
  billingLegalDirty?: boolean
  hasAcceptedTerms: boolean
}

export interface Form extends Entries {
  /** The details of the meeting. They are empty if the client buys a paid chat or a voucher. */
  meeting: BookingAppDetails
  client: BookingClientDetails
  paymentType: PaymentTypeCode | ''
  isTooLittleForCard: boolean
  /** What is left to pay after credits. */
  total: number
  proof: File | null
}

export interface Check {
  fails(form: Form): unknown
  /** Translation key, with the values for its placeholders. */
  text: string
  values?: Record<string, string>
  /** The id of the element where the client can correct the fault. */
  at?: string
  /** The client can't correct this fault, so the notice links to the contact form. */
  offersContact?: boolean
}

/** The checks before a booking. The client is told about the first one that fails. */
const checks: Check[] = [
  { fails: (form) => !form.isChoiceSettled, text: 'bookingWizardV2.meetingTimeRequired', at: 'meeting-time' },
  {
    fails: ({ meeting }) => meeting.sessionTypeCode === 'Both',
    text: 'bookingWizardV2.selectWhereTheMeetingWillTakePlace',
    at: 'meeting-place',
  },
  {
    fails: (form) => form.billingInvalid && form.isPelkaUser,
    text: 'bookingWizardV2.formValidationErrorPelka',
    offersContact: true,
  },
  {
    fails: (form) => form.billingInvalid,
    text: 'bookingWizardV2.formValidationError',
    at: 'billing-section',
  },
  {
    fails: (form) => form.personalInvalid,
    text: 'bookingWizardV2.personaMandatoryValidation',
    at: 'personal-info-section',
  },
  {
    fails: (form) => form.personalDirty,
    text: 'bookingWizardV2.personalDirtyValidation',
    at: 'personal-save-dirty-changes',
  },
  {
    fails: (form) => form.billingLegalDirty && form.billingPersonalDirty,
    text: 'bookingWizardV2.billingLegalDirtyValidation',
    at: 'billing-personal-save-dirty-changes',
  },
  {
    fails: (form) => form.billingLegalDirty,
    text: 'bookingWizardV2.billingLegalDirtyValidation',
    at: 'billing-legal-save-dirty-changes',
  },
  {
    fails: (form) => form.billingPersonalDirty,
    text: 'bookingWizardV2.billingPersonalDirtyValidation',
    at: 'billing-personal-save-dirty-changes',
  },
  {
    fails: ({ meeting, paymentType }) => !meeting.free && !paymentType,
    text: 'bookingWizardV2.selectPaymentMethod',
    at: 'payment-types',
  },
  { fails: (form) => form.isTooLittleForCard, text: 'store.maxCreditsUsage', at: 'payment-total' },
  {
    fails: ({ meeting, paymentType, total, proof }) =>
      !meeting.free && paymentType === 'DirectTransfer' && total > 0 && !proof,
    text: 'bookingWizardV2.uploadBankStatement',
    at: 'transfer-proof',
  },
  {
    fails: ({ meeting, client }) =>
      client.canBookOffline === false && [meeting.sessionType, meeting.sessionTypeCode].includes('Offline'),
    text: 'bookingWizard.corporateNoOffline',
    at: 'meeting-place',
  },
  {
    fails: (form) => !form.hasAcceptedTerms,
    text: 'bookingWizardV2.checkTermsAndConditions',
    at: 'booking-terms',
  },
]

export const firstFailedCheck = (form: Form) => checks.find((check) => check.fails(form))
