/*
 * Keeps the requests for help that a specialist can answer and the lists from which a search is
 * built: languages, domain areas, domains and specialities. The list actions share one path: `get`
 * asks the back end, `orNothing` turns a failure into a notice and undefined, and `fillLatest`
 * commits the reply, with `orEmpty` making undefined an empty list. Requests for help differ: they
 * are reused while the store has some, and a failure to load them rejects.
 */
import { apiPath } from '@/core/requests/apiPath'
import { logFailure, tellFailure } from '@/core/notices/tellFailure'
import type { Domain, DomainArea, Language, Speciality } from '@/types/domain'
import type { HelpRequest, ProactiveSearchQuery } from '@/types/helpRequest'
import { get } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

type SelectableSpeciality = Speciality & { selected: boolean }

const buildState = () => ({
  /** Requests for help that the signed-in specialist can answer. */
  proNotifications: [] as HelpRequest[],
  domainAreas: [] as DomainArea[],
  /** All languages that the user can choose. The app's current language comes first. */
  languages: [] as Language[],
  domains: [] as Domain[],
  /** The answers of a visitor who has to sign in before sending them. */
  anonymousData: null as ProactiveSearchQuery | null,
  specialities: [] as SelectableSpeciality[],
})

/**
 * Only the listed codes are put in lower case, so `code` has to be lower case already: with EN, FR
 * and RO, 'ro' gives RO, EN, FR. Without a match, the order stays as it was.
 */
const withFirst = (languages: Language[], code?: string) => {
  const first = languages.find((language) => language.code.toLowerCase() === code)
  return first ? [first, ...languages.filter((language) => language !== first)] : languages
}

/** Tells the user when a list fails to load, but doesn't reject, since the screen also works with an empty list. */
async function orNothing<Entry>(request: Promise<Entry[]>) {
  try {
    return await request
  } catch (error) {
    tellFailure(error)
  }
}
const orEmpty = <Entry>(list?: Entry[]) => list ?? []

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
        ...fieldSetters('update', state, { setAnonymousData: 'anonymousData' }),
        removeNotification(state, id: HelpRequest['proSearchID']) {
          // With no match, `findIndex` gives -1, which no index equals, so the list keeps all
          // entries. If an ID occurs twice, only the first entry goes.
          const found = state.proNotifications.findIndex(({ proSearchID }) => proSearchID === id)
          state.proNotifications = state.proNotifications.filter((_, index) => index !== found)
        },
        removeAllNotifications(state) {
          state.proNotifications = []
        },
        updateSpecialities(state, specialities: Speciality[]) {
          // Loading the specialities again clears the user's selection, as each entry starts
          // unselected.
          state.specialities = specialities.map((speciality) => ({ ...speciality, selected: false }))
        },
      },
    },
    {
      async getProNotifications({ state, commit }, force?: boolean) {
        // An empty list doesn't count as loaded, so the back end is asked again then even without
        // `force`.
        if (!force && state.proNotifications.length) return state.proNotifications
        try {
          const path = '/clientDashboard/proactiveSearchNotifications'
          const requests = await get<HelpRequest[]>('PEMIX', path, { inBackground: true })
          commit('updateProNotifications', requests)
          return requests
        } catch (error) {
          logFailure(error)
          throw error
        }
      },

      getProNotification: ({ state }, id: HelpRequest['proSearchID']) =>
        state.proNotifications.find(({ proSearchID }) => proSearchID === id),

      getDomainAreas({ fillLatest }, { lang, matching }: { lang?: string; matching?: boolean }) {
        // An empty `lang` and `matching: false` become undefined, the same as if the caller had
        // left them out.
        const params = { lang: lang || undefined, matching: matching || undefined }
        const request = get<DomainArea[]>('PEMIX_PUBLIC_V2', '/domainAreas', { params })
        return fillLatest('updateDomainAreas', orNothing(request), orEmpty)
      },

      getLanguages({ fillLatest }, lang?: string) {
        const request = get<Language[]>('PEMIX_PUBLIC_V2', '/languages', { params: { lang } })
        // Ordering comes before `orNothing`, so a failed request skips it and `withFirst` never
        // gets undefined in place of a list.
        const ordered = request.then((languages) => withFirst(languages, lang))
        return fillLatest('updateLanguages', orNothing(ordered), orEmpty)
      },

      getDomains({ fillLatest }, lang?: string) {
        const request = get<Domain[]>('PEMIX_PUBLIC_V2', '/domains', { params: { lang } })
        return fillLatest('updateDomains', orNothing(request), orEmpty)
      },

      getDomainSpecialities({ fillLatest }, domainId: number | string) {
        const request = get<Speciality[]>('PEMIX_PUBLIC_V2', apiPath`/specialties/${domainId}`)
        return fillLatest('updateSpecialities', orNothing(request), orEmpty)
      },
    },
  )
}
