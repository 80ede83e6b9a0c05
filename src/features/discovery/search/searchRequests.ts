import type { QueryRecord } from '@/core/requests/apiPath'
import { config } from '@/core/config'
import { sendApiRequest } from '@/core/requests/request'
import type { SearchFilterOption } from '@/types/searchFilterOption'
import type { SpecialistsPage } from '@/types/specialistCard'

const ask = <Reply>(path: string, params?: QueryRecord) =>
  sendApiRequest<Reply>({ type: 'GET', path, params, modulePath: config.MODULE_PATHS.HELPSTORE })

export type FilterName = 'specialities' | 'proficiencies' | 'domains' | 'benefits'

export const getFilterOptions = (filter: FilterName) => ask<SearchFilterOption[]>(`/filters/${filter}`)

/** A page of specialists by name; only what a row shows is filled. */
export const findByName = (params: QueryRecord) => ask<SpecialistsPage>('/specialists-captions', params)
