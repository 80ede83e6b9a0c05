import { config } from '@/core/config'
import { settings } from '@/core/settings'

/** A page of the website. The landing pages are Romanian, and so is what they lead to. */
export const websitePage = (path: string) => `${config.WEBSITE_BASE_PATH}/ro${path}`

/** The search for specialists, with its filters set. */
export const searchPage = (filters: { domain: string; specialities?: string }) =>
  websitePage(`/help-store-search?${new URLSearchParams(filters)}`)

export const journalPage = `${config.APP_BASE_PATH}/customer/journal`
export const supportAddress = `mailto:${settings.supportEmail}`
