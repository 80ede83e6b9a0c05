import type { QueryRecord } from '@/core/requests/apiPath'
import type { SpecialistsPage } from '@/types/specialistCard'
import { createPagedList } from '../pagedList'
import { get } from '@/core/requests/services'
import { defineModule } from '../typedStore'

interface SearchQuestion {
  /** The search filters, and the page (`page`, from 0) with its `size`. */
  params: QueryRecord
  /** Begins a new search. Otherwise, the specialists found are added to those of the earlier pages. */
  reset?: boolean
}

/** The store module for the specialist search. The back end's service for this search is called "HELPSTORE". */
export function buildHelpStoreSearch() {
  const pages = createPagedList()

  return defineModule(
    {
      state: { specialistsResponse: null as SpecialistsPage | null },
      getters: { getSpecialistsResponse: (state) => state.specialistsResponse },
      mutations: {
        updateSpecialists(state, page: SpecialistsPage | null) {
          if (!page) pages.clear()
          state.specialistsResponse = page
        },
      },
    },
    {
      async getSpecialists({ state, commit }, { params, reset = false }: SearchQuestion) {
        const request = get<SpecialistsPage>('HELPSTORE', '/specialists', { params })
        const keep = (page: SpecialistsPage) => {
          const held = reset ? [] : (state.specialistsResponse?.content ?? [])
          commit('updateSpecialists', { ...page, content: [...held, ...page.content] })
        }
        await pages.add(request, keep, reset)
      },
    },
  )
}
