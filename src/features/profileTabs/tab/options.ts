import { fetchCatalogsAsDDL, optionsOf, type CatalogName } from '@/core/catalogs'
import { post } from '@/core/requests/services'
import type { CatalogEntry, SelectOption } from '@/types/catalogOption'

/** Catalogs as the options of selects, each under the key of its reply. */
export async function fetchOptions<Name extends CatalogName>(names: Name[]) {
  const catalogs = await fetchCatalogsAsDDL<Name, CatalogEntry>(names)
  const lists = Object.entries<CatalogEntry[]>(catalogs).map(([key, entries]) => [key, optionsOf(entries)])
  return Object.fromEntries(lists) as Record<keyof typeof catalogs, SelectOption[]>
}

/** The languages that the app speaks. */
export async function fetchLanguageOptions(): Promise<SelectOption[]> {
  const filter = { catalog: 'Language', filterColumn: 'activeForTranslation', filterValue: true }
  return optionsOf(await post('PEMIX_V2', '/user/details/getFilteredDDL', filter))
}
