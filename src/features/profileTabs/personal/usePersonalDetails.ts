import { computed } from 'vue'
import { useI18n } from 'vue-i18n'
import { useLoad } from '@/core/requests/useLoad'
import { isTestIdentity, usePhoneCheck } from '@/features/phoneValidation'
import { useStore } from '@/store'
import type { PersonalDetails } from '@/types/personalDetails'
import { isEdited } from '../tab/edits'
import { tellRefused, tellSaved, type TabAnswer } from '../tab/useProfileTab'
import { isComplete, isSamePhone, phoneOf } from './personalRules'

/** Edits the store's record in place, so that what was typed is still there at the next visit. */
export function usePersonalDetails(specialistId: number | undefined, showFaults: () => void) {
  const { t } = useI18n()
  const { state, getters, commit, dispatch } = useStore()

  const details = computed(() => state.profile.personalTabData)
  const onFile = computed(() => state.profile.personalOnFile?.details ?? {})
  const putOnFile = (stored: PersonalDetails) =>
    commit('profile/setPersonalOnFile', { specialistId, details: { ...stored } })

  const load = useLoad(async (isWanted) => {
    const held = state.profile.personalOnFile
    if (held && held.specialistId === specialistId && isEdited(details.value)) return
    await dispatch('profile/getPersonalTabData', { specialistId })
    if (isWanted()) putOnFile(Object.assign(details.value, phoneOf(details.value)))
  })

  const phoneCheck = usePhoneCheck(
    () => details.value,
    () => !!getters['userInfo/userRole'].isAdmin || isSamePhone(details.value, onFile.value),
  )

  async function save(): Promise<TabAnswer> {
    if (isComplete(details.value)) await phoneCheck.ask()
    // Checks the required fields again, because the user may have emptied one while the phone number was checked. For
    // the same reason, don't `await` anything between here and `savePersonalTabData`.
    if (!isComplete(details.value)) {
      showFaults()
      return tellRefused(t('generic.alertCompleteAllMandatory'))
    }
    const { name, surname, phoneNumber } = details.value
    const verifiedPhoneNumber = !phoneNumber || phoneCheck.isVerified
    if (!verifiedPhoneNumber && !isTestIdentity(name, surname)) {
      showFaults()
      return tellRefused(t('generic.alertValidatePhoneNo'))
    }

    const data = { ...details.value, verifiedPhoneNumber }
    await dispatch('profile/savePersonalTabData', { specialistId, data })
    if (!specialistId) commit('userInfo/rename', data)
    putOnFile(data)
    return tellSaved()
  }

  return { details, onFile, load, phoneCheck, save }
}
