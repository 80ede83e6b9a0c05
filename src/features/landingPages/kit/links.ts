import { config } from '@/core/config'
import { settings } from '@/core/settings'

/** The URL of a page on the Romanian website. All landing pages are in Romanian. */
export const websitePage = (path: string) => `${config.WEBSITE_BASE_PATH}/ro${path}`

/** The URL of the search for specialists with the given filters. */
export const searchPage = (filters: { domain: string; specialities?: string }) =>
  websitePage(`/help-store-search?${new URLSearchParams(filters)}`)

export const journalPage = `${config.WEBSITE_BASE_PATH}/customer/journal`
export const supportAddress = `mailto:${settings.supportEmail}`
