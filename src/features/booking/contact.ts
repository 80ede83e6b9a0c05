/*
 * Builds the contact page's address in the locale active at each call.
 */
import { config } from '@/core/config'
import { getI18n } from '@/core/sharedInstances'

export const contactPage = () => `${config.WEBSITE_BASE_PATH}/${getI18n().locale.value}/contact`
