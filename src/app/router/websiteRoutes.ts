import type { RouteRecordRaw } from 'vue-router'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import type { Translator } from '@/core/sharedInstances'
import { businessScreens } from '@/features/business'
import { discoveryScreens } from '@/features/discovery'
import { eInvoicingScreens } from '@/features/eInvoicing'
import { partnerScreens } from '@/features/partners'
import { websiteScreens } from '@/features/website'

/** The website's own pages, below the language. `headerOverlap`: the page begins under the header. */
export function websiteRoutes({ t }: Translator): RouteRecordRaw[] {
  const titled = (key: string) => ({ pageTitle: t(`pageTitles.${key}`) })
  const underHeader = (key: string) => ({ ...titled(key), headerOverlap: true })

  return [
    {
      path: '',
      name: 'index',
      component: getCurrentCompany().name ? partnerScreens.CorporateHome : websiteScreens.PublicHome,
      meta: titled('index'),
    },
    { path: 'contact', name: 'contact', component: websiteScreens.ContactPage, meta: titled('contact') },
    { path: t('urls.aboutUs'), name: 'aboutUs', component: websiteScreens.AboutUs, meta: titled('aboutUs') },
    {
      path: t('urls.corporateClients'),
      name: 'corporateClients',
      component: businessScreens.CorporateClients,
      meta: underHeader('corporateClients'),
    },
    {
      path: t('urls.organizationalWellbeing'),
      name: 'organizationalWellbeing',
      component: businessScreens.OrganizationalWellbeing,
      meta: underHeader('organizationalWellbeing'),
    },
    {
      path: t('urls.trendsReport'),
      name: 'trendsReports',
      component: businessScreens.TrendsReports,
      meta: underHeader('trends'),
    },
    {
      path: t('urls.veltora'),
      name: 'veltora',
      component: businessScreens.Veltora,
      meta: underHeader('veltora'),
    },
    {
      path: t('urls.symptomMatching'),
      name: 'symptomMatching',
      component: discoveryScreens.AutomatedMatching,
      meta: titled('symptomMatching'),
    },
  ]
}

/** Pages that bring their own frame. */
export function unframedRoutes({ t }: Translator): RouteRecordRaw[] {
  const titled = (key: string) => ({ pageTitle: t(`pageTitles.${key}`) })

  return [
    {
      path: t('urls.forClinics'),
      name: 'clinics',
      component: businessScreens.ForClinics,
      meta: titled('forClinics'),
    },
    {
      path: t('urls.forDoctors'),
      name: 'doctors',
      component: businessScreens.ForDoctors,
      meta: titled('forDoctors'),
    },
    {
      path: `${t('urls.einvoiceAuth')}/:uuid`,
      name: 'einvoiceAccountantAuth',
      component: eInvoicingScreens.AccountantAuth,
      meta: titled('einvoiceAuth'),
    },
  ]
}
