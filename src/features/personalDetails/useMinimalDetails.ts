import { computed, reactive, ref, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { savedNotice } from '@/core/notices/savedNotice'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { canPhoneBeSaved, isTestIdentity, ROMANIA, usePhoneCheck } from '@/features/phoneValidation'
import { useStore } from '@/store'

interface Options {
  needsPin: () => boolean
  onEdit: () => void
  onSaved: (hasSucceeded: boolean) => void
  onRefused: () => void
}

const given = (text?: string) => (text === 'null' ? '' : (text ?? ''))

/**
 * Loads and saves the client's name and phone number. For medical meetings, it also loads and saves the client's
 * personal identification number.
 */
export function useMinimalDetails({ needsPin, onEdit, onSaved, onRefused }: Options) {
  const { t, locale } = useI18n()
  const { state, commit, dispatch } = useStore()
  const { isSending, send } = useSending()

  const details = ref({ name: '', surname: '', phoneCountryCode: '', phoneNumber: '' })
  const ssn = ref('')
  const phoneCheck = usePhoneCheck(() => details.value)
  const isDirty = ref(false)

  let isFilling = false
  watch(
    [details, ssn],
    () => {
      if (isFilling) return
      isDirty.value = true
      onEdit()
    },
    { deep: true, flush: 'sync' },
  )

  /** Sets a field to a loaded value, without counting this as an edit by the user. */
  function fill<Value>(field: Ref<Value>, value: Value): void {
    isFilling = true
    field.value = value
    isFilling = false
  }

  let hasDetails = false
  async function loadDetails(): Promise<void> {
    await dispatch('booking/getFreeMeetingUserDetails')
    const { name, surname, phoneCountryCode, phoneNumber } = state.booking.minimalUserDetails
    fill(details, {
      name: name ?? '',
      surname: surname ?? '',
      phoneCountryCode: given(phoneCountryCode) || (locale.value === 'ro' ? ROMANIA : ''),
      phoneNumber: given(phoneNumber),
    })
    phoneCheck.trust(details.value)
    hasDetails = true
  }

  async function loadPin(): Promise<void> {
    await dispatch('booking/getBeneficiary')
    fill(ssn, ssn.value || (state.booking.beneficiary?.ssn ?? ''))
  }

  const load = useLoad(() => Promise.all([hasDetails || loadDetails(), needsPin() && loadPin()]))
  // The page may find out only later that the meeting is a medical one. Then the identification number is loaded, too.
  watch(needsPin, (isNeeded) => isNeeded && load.retry())

  const areDetailsValid = computed(() => {
    const { name, surname } = details.value
    return !!name.trim() && !!surname.trim() && canPhoneBeSaved(details.value)
  })
  const lacksPin = computed(() => needsPin() && !ssn.value.trim())

  /** Returns the translation key of the reason why the details can't be saved, if there is one. */
  async function objection(): Promise<string | undefined> {
    if (!areDetailsValid.value) return 'customer.clientProfile.validations.general.minimalPersonalInfo'
    if (lacksPin.value) return 'app.idNumberMissing'
    const { name, surname, phoneNumber } = details.value
    if (!phoneNumber || isTestIdentity(name, surname, phoneNumber)) return undefined
    await phoneCheck.ask()
    return phoneCheck.isVerified ? undefined : 'generic.alertValidatePhoneNo'
  }

  const save = () =>
    send(async () => {
      const key = await objection()
      if (key) {
        onRefused()
        return hint.error({ title: t('generic.error.label'), text: t(key) })
      }

      const record = { ...details.value, verifiedPhoneNumber: phoneCheck.isVerified }
      const beneficiary = { firstName: record.surname, lastName: record.name, ssn: ssn.value }
      commit('booking/setMinimalUserDetails', record)
      commit('booking/setBeneficiary', beneficiary)
      try {
        await dispatch('booking/saveBookingUserDetails', record)
        // The profile page may still hold the old name and phone number. Without this, it could save them over the new
        // ones.
        commit('profile/setPersonalOnFile', undefined)
        commit('userInfo/rename', record)
        if (needsPin()) await dispatch('booking/saveBeneficiary', beneficiary)
        savedNotice.show()
        isDirty.value = false
      } finally {
        onSaved(!isDirty.value)
      }
    })

  const isInvalid = computed(() => !areDetailsValid.value || lacksPin.value)
  return reactive({ details, ssn, phoneCheck, load, isDirty, isInvalid, isSending, save })
}
