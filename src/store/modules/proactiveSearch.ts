import { apiPath } from '@/core/apiPath'
import type { Domain, DomainArea, Language, Speciality } from '@/types/domain'
import type { HelpRequest } from '@/types/helpRequest'
import { get } from '../requests'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

type SelectableSpeciality = Speciality & { selected: boolean }

const buildState = () => ({
  /** Requests for help that the signed-in specialist can answer. */
  proNotifications: [] as HelpRequest[],
  domainAreas: [] as DomainArea[],
  /** The asked language comes first. */
  languages: [] as Language[],
  domains: [] as Domain[],
  /** The answers of a visitor who has to sign in before sending them. */
  anonymousData: null as unknown,
  specialities: [] as SelectableSpeciality[],
})

const withFirst = (languages: Language[], code?: string) => {
  const first = languages.find((language) => language.code.toLowerCase() === code)
  return first ? [first, ...languages.filter((language) => language !== first)] : languages
}

/** A screen can go on without one of its lists: a failure empties it. */
async function loadList<Entry>(load: () => Promise<Entry[]>, keep: (list: Entry[]) => void) {
  try {
    const list = await load()
    keep(list)
    return list
  } catch (error) {
    console.error(error)
    keep([])
  }
}

export function buildProactiveSearch() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        domainsByDomainAreaCode: (state) => (areaCode: string) =>
          state.domains.filter((domain) => domain.areaCode === areaCode),
      },
      mutations: {
        ...fieldSetters('update', state),
        setAnonymousData(state, answers: unknown) {
          state.anonymousData = answers
        },
        removeNotification(state, id: HelpRequest['proSearchID']) {
          const found = state.proNotifications.findIndex(({ proSearchID }) => proSearchID === id)
          state.proNotifications = state.proNotifications.filter((_, index) => index !== found)
        },
        removeAllNotifications(state) {
          state.proNotifications = []
        },
        updateSpecialities(state, specialities: Speciality[]) {
          state.specialities = specialities.map((speciality) => ({ ...speciality, selected: false }))
        },
      },
    },
    {
      async getProNotifications({ state, commit }, force?: boolean) {
        if (!force && state.proNotifications.length) return state.proNotifications
        try {
          const requests = await get<HelpRequest[]>('PEMIX', '/clientDashboard/proactiveSearchNotifications')
          commit('updateProNotifications', requests)
          return requests
        } catch (error) {
          console.error(error)
          commit('updateProNotifications', [])
          throw error
        }
      },

      getProNotification: ({ state }, id: HelpRequest['proSearchID']) =>
        state.proNotifications.find(({ proSearchID }) => proSearchID === id),

      getDomainAreas: ({ commit }, { lang, matching }: { lang?: string; matching?: boolean }) =>
        loadList(
          () =>
            get<DomainArea[]>('PEMIX_PUBLIC_V2', '/domainAreas', {
              params: { lang: lang || undefined, matching: matching || undefined },
            }),
          (areas) => commit('updateDomainAreas', areas),
        ),

      getLanguages: ({ commit }, lang?: string) =>
        loadList(
          async () =>
            withFirst(await get<Language[]>('PEMIX_PUBLIC_V2', '/languages', { params: { lang } }), lang),
          (languages) => commit('updateLanguages', languages),
        ),

      getDomains: ({ commit }, lang?: string) =>
        loadList(
          () => get<Domain[]>('PEMIX_PUBLIC_V2', '/domains', { params: { lang } }),
          (domains) => commit('updateDomains', domains),
        ),

      getDomainSpecialities: ({ commit }, domainId: number | string) =>
        loadList(
          () => get<Speciality[]>('PEMIX_PUBLIC_V2', apiPath`/specialties/${domainId}`),
          (specialities) => commit('updateSpecialities', specialities),
        ),
    },
  )
}
