import type { QueryRecord } from '@/core/requests/apiPath'
import { get } from '@/core/requests/services'
import type { SearchFilterOption } from '@/types/searchFilterOption'
import type { SpecialistsPage } from '@/types/specialistCard'

export type FilterName = 'specialities' | 'proficiencies' | 'domains' | 'benefits'

export const getFilterOptions = (filter: FilterName) =>
  get<SearchFilterOption[]>('HELPSTORE', `/filters/${filter}`)

/** Finds specialists by name. The reply contains only the fields that a row of the list shows. */
export const findByName = (params: QueryRecord) =>
  get<SpecialistsPage>('HELPSTORE', '/specialists-captions', { params })
