import { fetchCatalogsAsDDL, optionsOf, type CatalogName } from '@/core/catalogs'
import { post } from '@/core/requests/services'
import type { CatalogEntry, SelectOption } from '@/types/catalogOption'

/** Loads catalogs as options for select fields. `fetchOptions(['Gender'])` resolves with `{ genderId: […] }`. */
export async function fetchOptions<Name extends CatalogName>(names: Name[]) {
  const catalogs = await fetchCatalogsAsDDL<Name, CatalogEntry>(names)
  const lists = Object.entries<CatalogEntry[]>(catalogs).map(([key, entries]) => [key, optionsOf(entries)])
  return Object.fromEntries(lists) as Record<keyof typeof catalogs, SelectOption[]>
}

/** Loads the languages in which the app is available. */
export async function fetchLanguageOptions(): Promise<SelectOption[]> {
  const filter = { catalog: 'Language', filterColumn: 'activeForTranslation', filterValue: true }
  return optionsOf(await post('PEMIX_V2', '/user/details/getFilteredDDL', filter))
}
