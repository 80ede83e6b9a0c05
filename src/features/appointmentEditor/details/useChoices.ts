import { computed, reactive } from 'vue'
import { useRoute } from 'vue-router'
import { optionsOf, serviceTypeOptions } from '@/core/catalogs'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { canOneToMany } from '../editorRequests'
import type { Draft } from './draft'

const notForGroups = ['instant_offline', 'both', 'event']

/** Loads the options of the fields that only specialists can change, such as the client and the currency. */
export function useChoices(draft: Draft, isClient: boolean) {
  const { commit, dispatch, getters, state } = useStore()
  const { specialistId } = useRoute().params
  const ofSpecialist = <Reply>(ask: () => Promise<Reply>) =>
    useLoad(async () => (isClient ? undefined : ask()))

  const loads = {
    groups: useLoad(canOneToMany),
    // `force` loads the list again, so that it contains clients who have booked since the last time.
    clients: ofSpecialist(() => dispatch('appointments/getClients', { userRole: 'prov', force: true })),
    settings: ofSpecialist(() => {
      // The stored settings may be old. For example, the specialist may have added an office address meanwhile.
      if (!specialistId) commit('userInfo/updateProfileSettingsWithoutClients', {})
      return dispatch('userInfo/getProfileSettingsWithoutClients')
    }),
    legals: ofSpecialist(async () => {
      await dispatch('profile/getBillingLegals', { specialistUUID: String(specialistId ?? draft.specialist) })
      return state.profile.billingLegals
    }),
  }
  const failed = computed(() => Object.values(loads).filter(({ status }) => status === 'failed'))

  const settings = computed(() => loads.settings.reply ?? {})
  const legals = computed(() => loads.legals.reply ?? [])

  return reactive({
    loads,
    settings,
    legals,
    hasFailed: computed(() => !isClient && failed.value.length > 0),
    retry: () => failed.value.forEach(({ retry }) => retry()),
    canAddOne2Many: computed(() => !isClient && loads.groups.reply === true),
    clients: computed(() =>
      getters['appointments/clients'].map(({ name, uuid }) => ({ label: name, value: uuid })),
    ),
    billingLegals: computed(() => legals.value.map(({ id, name }) => ({ label: name, value: id }))),
    serviceTypes: computed(() => serviceTypeOptions(legals.value, draft.billingLegal ?? '')),
    sessionTypes: computed(() =>
      (settings.value.sessionTypes ?? [])
        .map(({ name, code }) => ({ label: name, value: code.toLowerCase() }))
        .filter(({ value }) => !(draft.isOne2many && notForGroups.includes(value))),
    ),
    currencies: computed(() => optionsOf(settings.value.currencies ?? [])),
  })
}
