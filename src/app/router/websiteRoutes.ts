/*
 * Builds the website's own records in two lists, which the website's router puts under the
 * language: the first inside the common frame, the second without it. Paths are translated once,
 * when a list is built, while `titled` translates titles whenever they are read. A router
 * therefore keeps the paths of the language it was created for. The names are the same in all
 * languages, so links by name work in each of them.
 */
import type { RouteRecordRaw } from 'vue-router'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import type { Translator } from '@/core/sharedInstances'
import { businessScreens } from '@/features/business'
import { discoveryScreens } from '@/features/discovery'
import { eInvoicingScreens } from '@/features/eInvoicing'
import { partnerScreens } from '@/features/partners'
import { websiteScreens } from '@/features/website'
import { titled } from './titled'

/** The routes that only the website has. With `headerOverlap`, a page begins behind the header instead of below it. */
export function websiteRoutes({ t }: Translator): RouteRecordRaw[] {
  // The home page is also chosen just once, while the list is built: a visitor with a partner
  // company gets that partner's home, under the same name and title. An object passed to `titled`
  // as its second argument is merged into the route's `meta`.
  return [
    {
      path: '',
      name: 'index',
      component: getCurrentCompany().name ? partnerScreens.CorporateHome : websiteScreens.PublicHome,
      meta: titled('pageTitles.index'),
    },
    {
      path: 'contact',
      name: 'contact',
      component: websiteScreens.ContactPage,
      meta: titled('pageTitles.contact'),
    },
    {
      path: t('urls.aboutUs'),
      name: 'aboutUs',
      component: websiteScreens.AboutUs,
      meta: titled('pageTitles.aboutUs'),
    },
    {
      path: t('urls.corporateClients'),
      name: 'corporateClients',
      component: businessScreens.CorporateClients,
      meta: titled('pageTitles.corporateClients', { headerOverlap: true }),
    },
    {
      path: t('urls.organizationalWellbeing'),
      name: 'organizationalWellbeing',
      component: businessScreens.OrganizationalWellbeing,
      meta: titled('pageTitles.organizationalWellbeing', { headerOverlap: true }),
    },
    {
      path: t('urls.trendsReport'),
      name: 'trendsReports',
      component: businessScreens.TrendsReports,
      meta: titled('pageTitles.trends', { headerOverlap: true }),
    },
    {
      path: t('urls.veltora'),
      name: 'veltora',
      component: businessScreens.Veltora,
      meta: titled('pageTitles.veltora', { headerOverlap: true }),
    },
    {
      path: t('urls.symptomMatching'),
      name: 'symptomMatching',
      component: discoveryScreens.AutomatedMatching,
      meta: titled('pageTitles.symptomMatching'),
    },
  ]
}

/** Pages that have a layout of their own instead of the website's. */
export function ownLayoutRoutes({ t }: Translator): RouteRecordRaw[] {
  // The `:uuid` parameter takes any single segment, so "/en/einvoice-authorization/unknown" opens
  // the page too, and the page itself has to deal with an id that can't be loaded.
  return [
    {
      path: t('urls.forClinics'),
      name: 'clinics',
      component: businessScreens.ForClinics,
      meta: titled('pageTitles.forClinics'),
    },
    {
      path: t('urls.forDoctors'),
      name: 'doctors',
      component: businessScreens.ForDoctors,
      meta: titled('pageTitles.forDoctors'),
    },
    {
      path: `${t('urls.einvoiceAuth')}/:uuid`,
      name: 'einvoiceAccountantAuth',
      component: eInvoicingScreens.AccountantAuth,
      meta: titled('pageTitles.einvoiceAuth'),
    },
  ]
}
