/*
 * Connects the store's requests for a schedule with the state that the form edits. `load` and
 * `lists` fetch the week and the options, `week` and `choices` expose them, and `store` sends the
 * week back with the user's changes. It must be called during a component's setup, as `useRoute`
 * needs that.
 */
import { computed } from 'vue'
import { useRoute } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import type { SpecialistId } from '@/core/requests/forSpecialist'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { Availability } from '@/types/practice'
import { fetchCurrencies } from '../currencies'
import { newAbsence, type Choices } from './weekRules'

/**
 * Loads and saves a specialist's weekly availability. By default, this specialist is the user. Administrators pass a
 * `specialistId`. Clinics set `externalEdit`, and the page's URL contains the specialist's id.
 */
export function useAvailability({
  specialistId,
  externalEdit,
}: {
  specialistId?: SpecialistId
  externalEdit?: boolean
}) {
  const { state, dispatch } = useStore()
  const specialistUUID = String(useRoute().params.specialistId ?? '')
  const week = computed(() => state.profile.availability as Availability)

  const load = useLoad(async (isWanted) => {
    await (externalEdit
      ? dispatch('profile/getClinicSpecialistsAvailabilities', specialistUUID)
      : dispatch('profile/getAvailability', { specialistId }))
    // An empty list gets an unticked absence, which counts as valid. It is added to the week
    // itself, so the next save sends it too.
    if (isWanted() && !week.value.outOfOffice.length) week.value.outOfOffice.push(newAbsence(false))
  })

  const currencies = useLoad(() => fetchCurrencies(specialistId))
  const legals = useLoad(() => dispatch('profile/getBillingLegals', { specialistId, specialistUUID }))
  // Until the currencies arrive, their list is empty and the minimum price falls back to 50.
  const choices = computed((): Choices => ({
    currencies: currencies.reply ?? [],
    billingLegals: state.profile.billingLegals,
  }))

  function storeForClinic() {
    const change = { specialistId: specialistUUID, payload: week.value }
    return loadingOverlay.during(dispatch('profile/saveClinicSpecialistAvailability', change))
  }

  const store = () =>
    externalEdit ? storeForClinic() : dispatch('profile/saveAvailability', { specialistId, data: week.value })

  return { week, load, choices, lists: [currencies, legals], store }
}
