import type { QueryRecord } from '@/core/apiPath'
import { createLatest } from '@/core/latestReply'
import type { SpecialistsPage } from '@/types/specialistCard'
import { get } from '../requests'
import { defineModule } from '../typedStore'

interface SearchQuestion {
  /** The filters, with `page` from 0 and `size`. */
  params: QueryRecord
  /** A new search; else the reply's specialists are added to the ones held. */
  reset?: boolean
  isServer?: boolean
}

/** The specialists that the search found. */
export function buildHelpStoreSearch() {
  const latest = createLatest()
  const newSearch = () => ({ isWanted: latest.ask(), loaded: Promise.resolve() })
  let search = newSearch()

  return defineModule(
    {
      state: { specialistsResponse: null as SpecialistsPage | null },
      getters: { getSpecialistsResponse: (state) => state.specialistsResponse },
      mutations: {
        updateSpecialists(state, page: SpecialistsPage | null) {
          if (!page) latest.forget()
          state.specialistsResponse = page
        },
      },
    },
    {
      getSpecialists({ state, commit }, { params, reset, isServer }: SearchQuestion): Promise<void> {
        if (reset || !search.isWanted()) search = newSearch()
        const { isWanted, loaded } = search

        const load = async () => {
          const page = await get<SpecialistsPage>('HELPSTORE', '/specialists', { params, isServer })
          // The pages are joined in the order in which they were asked for.
          await loaded
          const held = reset ? [] : (state.specialistsResponse?.content ?? [])
          if (isWanted()) commit('updateSpecialists', { ...page, content: [...held, ...page.content] })
        }
        const loading = load()
        search.loaded = loading.catch(() => {})
        return loading
      },
    },
  )
}
