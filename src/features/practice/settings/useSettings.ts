/*
 * Connects the settings form with the store and the back end. The form edits `settingsTabData` in
 * the store directly, while three further loads fetch the choices for its lists. Locked fields,
 * the minimum price and the faulty fields are computed from these, so they follow each change of
 * the form or of a reply. `save` relies on them: it sends nothing while a field is faulty.
 */
import { computed } from 'vue'
import { useI18n } from 'vue-i18n'
import { optionsOf } from '@/core/catalogs'
import type { ShortRole } from '@/core/navigation/roleOfArea'
import { logFailure } from '@/core/notices/tellFailure'
import { apiPath } from '@/core/requests/apiPath'
import { forSpecialist, type SpecialistId } from '@/core/requests/forSpecialist'
import { useLoad } from '@/core/requests/useLoad'
import {
  fetchLanguageOptions,
  fetchOptions,
  isEdited,
  tellRefused,
  tellSaved,
  type TabAnswer,
} from '@/features/profileTabs'
import { useStore } from '@/store'
import { post } from '@/core/requests/services'
import type { SelectOption } from '@/types/catalogOption'
import type { SettingsTab } from '@/types/practice'
import { fetchCurrencies } from '../currencies'
import { sessionTypeOptions } from '../sessionTypes'
import { faultyFields, lockedFields, minPriceOf } from './settingsRules'

export interface SettingsProps {
  userRole?: ShortRole
  wizard?: boolean
  hideDeleteAndExport?: boolean
  specialistId?: SpecialistId
}

export function useSettings({ userRole = 'prov', wizard, specialistId }: SettingsProps) {
  const { t, locale } = useI18n()
  const { state, commit, dispatch } = useStore()
  const settings = computed(() => state.profile.settingsTabData)

  // Edited settings are not fetched again, since the reply would replace what the user has typed.
  // Then only the number of free meetings is refreshed, and only for specialists who look at their
  // own settings. If that fails, it is just logged, so the form stays usable.
  const load = useLoad(async () => {
    if (!isEdited(settings.value)) await dispatch('profile/getSettingsTabData', { specialistId })
    else if (userRole === 'prov' && !specialistId) countFreeMeetings().catch(logFailure)
  })

  /** Updates the number of free meetings, which may have changed since the settings were loaded. */
  async function countFreeMeetings() {
    const { freeMeets } = await dispatch('userInfo/getProfileSettingsWithoutClients')
    settings.value.freeMeets = freeMeets
  }

  const languages = useLoad(fetchLanguageOptions)
  const catalogs = useLoad(() => fetchOptions(['PaymentInterval', 'FirstMeetingDiscount']), {
    follows: locale,
  })
  // The currencies depend on the country, which the user may still change in another step of the wizard.
  const currencies = useLoad(() => fetchCurrencies(specialistId), {
    // A new object in `personalOnFile` makes the currencies load again.
    follows: () => state.profile.personalOnFile,
  })

  const options = computed((): Partial<Record<keyof SettingsTab, SelectOption[]>> => ({
    language: languages.reply,
    paymentInterval: catalogs.reply?.PaymentInterval,
    firstMeetingDiscount: catalogs.reply?.FirstMeetingDiscount,
    currency: optionsOf(currencies.reply ?? []),
    preferredAppointmentType: sessionTypeOptions(),
  }))

  const hasPremium = computed(() => state.userInfo.userHasPremium)
  // Until the currencies have arrived, or if there are none, `hasCurrencies` is false and the
  // currency field is locked.
  const locked = computed(() =>
    lockedFields({
      hasPremium: hasPremium.value,
      forOther: !!specialistId,
      hasCurrencies: !!currencies.reply?.length,
    }),
  )
  // While the currencies are still loading, the empty list makes the minimum 0.
  const minPrice = computed(() => minPriceOf(currencies.reply ?? [], settings.value.currency))
  const faulty = computed(() => faultyFields(settings.value, minPrice.value, wizard))

  async function save(): Promise<TabAnswer> {
    if (faulty.value.length) return tellRefused(t('generic.alertCompleteAllMandatory'))
    const { language = '' } = settings.value
    // With a `specialistId`, the settings belong to a specialist, so the path says "prov" whatever
    // the role of the user is.
    const path = apiPath`/specWizard/${specialistId ? 'prov' : userRole}/settings`
    await post('PEMIX_V2', path, settings.value, forSpecialist(specialistId))

    // Clears the cached settings from which new appointments take their price and length.
    commit('userInfo/updateProfileSettingsWithoutClients', {})
    const answer = tellSaved()
    // The language is taken over for the user's own settings only. Someone who edits the settings
    // of another specialist keeps their own language.
    if (!specialistId) await dispatch('userInfo/updateUserLang', language)
    return answer
  }

  return {
    settings,
    load,
    lists: [languages, catalogs, currencies],
    options,
    hasPremium,
    locked,
    minPrice,
    faulty,
    save,
  }
}
