import type { BookingAppDetails, BookingClientDetails, PaymentTypeCode } from '@/types/booking'

/** What the sections report. Without a billing section there is nothing on billing. */
export interface Entries {
  /** Fields, route and loaded details name the same thing. */
  isChoiceSettled: boolean
  isPelkaUser: boolean
  personalInvalid: boolean
  personalDirty: boolean
  billingInvalid?: boolean
  billingPersonalDirty?: boolean
  billingLegalDirty?: boolean
  hasAcceptedTerms: boolean
  buyForMe: boolean
  proof: File | null
}

export interface Form extends Entries {
  /** Empty for a paid chat and a voucher. */
  meeting: BookingAppDetails
  client: BookingClientDetails
  paymentType: PaymentTypeCode | ''
  isTooLittleForCard: boolean
}

export interface Check {
  fails(form: Form): unknown
  /** A message key, with what fills it. */
  text: string
  values?: Record<string, string>
  /** The id of the element where it is mended. */
  at?: string
  /** Only we can mend it. */
  offersContact?: boolean
}

/** In the order in which the client hears of them. */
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
    fails: ({ meeting, paymentType, proof }) => !meeting.free && paymentType === 'DirectTransfer' && !proof,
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
