import type { RouteRecordRaw } from 'vue-router'
import type { Translator } from '@/core/sharedInstances'
import { eInvoicingScreens } from '@/features/eInvoicing'
import { supportedLocales } from '@/i18n/locales'

/** Pages of the website that bring their own frame. No screen of the phone app leads to them. */
export function websiteRoutes({ t }: Translator): RouteRecordRaw[] {
  const inAnyLanguage = (key: string) =>
    [...new Set(supportedLocales.map((locale) => t(key, {}, { locale })))].join('|')

  return [
    {
      path: `/:lang(\\w{2})/:page(${inAnyLanguage('urls.einvoiceAuth')})/:uuid`,
      name: 'einvoiceAccountantAuth',
      component: eInvoicingScreens.AccountantAuth,
      meta: { pageTitle: t('pageTitles.einvoiceAuth') },
    },
  ]
}
