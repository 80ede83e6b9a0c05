import { config } from '@/core/config'
import { settings } from '@/core/settings'
import type { Locale } from './locales'

const helpCenter = settings.helpCenter || `${config.WEBSITE_BASE_PATH}/public-assets/help`
/** The URL of an article in the help centre. */
export const article = (name: string) => `${helpCenter}/${name}`
/** The URL of an article that has a number instead of a name. */
export const numberedArticle = (number: number) => article(`servicedesk/customer/portal/4/article/${number}`)

/** Values for the placeholders that the catalogs' texts contain, such as "{helpCenter}". */
const addresses = {
  helpCenter,
  helpMessagesArticle: article('messages'),
  helpRequestsArticle: article('help-requests'),
  helpPremiumArticle: article('premium'),
  manualInvoicesArticle: article('instant-invoices'),
  wireTransferArticle: article('wire-transfer'),
  accountArticle: article('account'),
  termsArticle: article('terms'),
  privacyArticle: article('privacy'),
  cookiesArticle: article('cookies'),
  serviceLevelArticle: article('service-level'),
  supportEmail: settings.supportEmail,
  helpLinePhone: settings.helpLinePhone,
  website: config.WEBSITE_BASE_PATH,
}

/** The URLs of translated articles, by locale. */
const localAddresses: Partial<Record<Locale, Partial<typeof addresses>>> = {
  ro: {
    helpMessagesArticle: article('ro/messages'),
    helpRequestsArticle: article('ro/help-requests'),
    wireTransferArticle: article('ro/wire-transfer'),
    accountArticle: article('ro/account'),
  },
  es: {
    termsArticle: article('es/terms'),
    privacyArticle: article('es/privacy'),
    cookiesArticle: article('es/cookies'),
  },
  pl: { termsArticle: article('pl/terms') },
}

const placeholders = new RegExp(`\\{(${Object.keys(addresses).join('|')})\\}`, 'g')

/** Replaces the placeholders in a text with their values, in which "@" is escaped for vue-i18n. */
export const fillAddresses = (text: string, locale?: Locale): string =>
  text.replace(placeholders, (_, name: keyof typeof addresses) =>
    ((locale && localAddresses[locale]?.[name]) ?? addresses[name]).replaceAll('@', "{'@'}"),
  )
