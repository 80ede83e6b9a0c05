import type { CatalogEntry, SelectOption } from '@/types/catalogOption'
import { config } from './config'
import { getCookie } from './cookies'
import { openWindow } from './navigation/navigation'
import { defaultUserIcon } from './pictures'
import { post } from './requests/services'
import { getI18n } from './sharedInstances'

export const optionsOf = (entries: CatalogEntry[]): SelectOption[] =>
  entries.map(({ name, code }) => ({ label: name, value: code }))

export interface DomainWithServices {
  id: string | number
  /** Each `name` is a translation key. */
  serviceTypes?: { code: string; name: string }[]
}

export function serviceTypeOptions(domains: DomainWithServices[], domainId: string | number): SelectOption[] {
  const { t } = getI18n()
  const types = domains.find(({ id }) => id === domainId)?.serviceTypes ?? []
  return types.map(({ code, name }) => ({ value: code, label: t(name) }))
}

/** Maps the name of each catalog to the field that holds the catalog's entries in the back end's reply. */
interface CatalogKeys {
  Domain: 'domainCode'
  Country: 'countryId'
  Gender: 'genderId'
  Studies: 'studiesId'
  Smoker: 'smokerId'
  Alcohol: 'alcoholId'
  Relationship: 'relationshipId'
  Currency: 'currency'
  PaymentType: 'PaymentType'
  PaymentInterval: 'PaymentInterval'
  FirstMeetingDiscount: 'FirstMeetingDiscount'
}
export type CatalogName = keyof CatalogKeys

export function fetchCatalogsAsDDL<Name extends CatalogName, Entry = SelectOption>(
  names: Name[],
): Promise<Record<CatalogKeys[Name], Entry[]>> {
  return post('PEMIX_V2', '/user/details/getCatalogsAsDDL', names)
}

/** The URL of a user's photo, or of the default icon for users without one. */
export function userImageUrl(path?: string | null): string {
  return path && !path.includes('/commons/images') ? `${config.APP_BASE_PATH}/rest${path}` : defaultUserIcon
}

/** Opens a stored file. The phone app downloads it instead. */
export function downloadFile(fileId: string | number): void {
  openWindow(`${config.APP_BASE_PATH}/rest/client/fileDownload?fileID=${encodeURIComponent(fileId)}`)
}

const countryOfLocale: Record<string, string> = { en: 'GB', bg: 'BG', es: 'ES', fr: 'FR', el: 'GR', hr: 'HR' }

declare global {
  interface Window {
    /** Set by a prerendering service while it renders the page. */
    prerenderInject?: unknown
  }
}

/** The country that is preselected in phone number fields. Undefined while the page is prerendered. */
export function getCountryCode(): string | undefined {
  if (window.prerenderInject) return undefined
  const [country] = getCookie('user_lang')?.split('_') ?? []
  return country && country !== '-' ? country : (countryOfLocale[getI18n().locale.value] ?? 'RO')
}
