import { computed, reactive, ref, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { usePhoneCheck } from '@/features/phoneValidation'
import type { BillingDetails } from '@/types/billing'
import { getUserDefaultPhoneCountryCode } from './billingRules'

/** Holds what the client enters in the billing form, for either a person or a company. */
export function useBillingRecord<Details extends BillingDetails>(
  isValid: (details: Details) => boolean,
  needsNoPhoneCheck: () => boolean,
) {
  const { locale } = useI18n()
  const details = ref({ regForVAT: false }) as Ref<Details>
  const phoneCheck = usePhoneCheck(() => details.value, needsNoPhoneCheck)

  /** Fills in existing billing details. The phone number in them counts as verified. */
  function take(known?: Details | null): void {
    const phoneCountryCode = known?.phoneCountryCode || getUserDefaultPhoneCountryCode(locale.value)
    details.value = { ...known, phoneCountryCode, regForVAT: known?.regForVAT ?? false } as Details
    phoneCheck.trust(details.value)
  }

  const toSend = (): Details => ({
    ...details.value,
    phoneNumber: details.value.phoneNumber ?? '',
    verifiedPhoneNumber: phoneCheck.isVerified,
  })

  /** Returns the details, but leaves out an incomplete phone number. */
  function toHandOver(): Details {
    const { phoneCountryCode, phoneNumber } = details.value
    if (phoneCountryCode && phoneNumber) return toSend()
    return { ...details.value, phoneCountryCode: null, phoneNumber: '', verifiedPhoneNumber: false }
  }

  return reactive({
    details,
    phoneCheck,
    take,
    toSend,
    toHandOver,
    isDirty: false,
    isValid: computed(() => isValid(details.value)),
  })
}
