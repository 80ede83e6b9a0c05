import type { PartnerLogo } from '@/types/partnerLogo'
import type { SlideParagraph } from '@/types/slideParagraph'
import { config } from '../config'
import { getCookie } from '../cookies'
import { pageHost } from '@/core/navigation/page'
import { companyRegistry } from './registry'

/** What a member fills in when claiming the partner's benefits. */
export interface ExtraSignupField {
  /** The key under which the value is sent. */
  code: 'qrCode' | 'pin' | 'phoneNumber' | 'countryCode'
  labelI18nKey?: string
  type?: 'number' | 'text' | 'tel'
  required?: boolean
  /** Sent with its preset value instead of being asked for. */
  hidden?: boolean
  value?: string
  prefix?: string
  /** The client's specialist sees it too. */
  showInCustomerInfo?: boolean
}

export interface PartnerCompany {
  name: string
  /** The first label of the sub-site's host. */
  code: string
  /** The small one first, then the large one. */
  logos?: PartnerLogo[]
  url?: () => string
  /** Sign-in and sign-up open beside the page instead of on their own pages. */
  loginSignupSidebar?: boolean
  hideSignupForPartner?: boolean
  hideSignupInvite?: boolean
  noSubdomain?: boolean

  /** The home page's variant. */
  hasNewLayout?: boolean
  isInsurer?: boolean
  isClinic?: boolean

  /** The help store is browsed by categories, the partner's own or the main site's. */
  hasCategories?: boolean
  hasOwnCategories?: boolean
  showDomainsWithoutPagination?: boolean
  sorting?: { orderBy: string; order: 'asc' | 'desc' }

  /** What members say when they call the helpline. */
  helpLineCode?: string
  /** Members claim their benefits in the app, with these fields. */
  clinicSignup?: boolean
  extraSignupFields?: ExtraSignupField[]
  expectCodeVerification?: boolean

  /** Takes the place of the second paragraph that welcomes the partner's employees. */
  onboardingEmployeeNote?: SlideParagraph
  /** The message that holds the address part of the administrator's news. */
  hrAdminNewsCategorySlug?: string
}

export interface CurrentCompany extends PartnerCompany {
  /** The website's base address. */
  mainWebsiteDomain: string
}

declare module 'vue' {
  interface ComponentCustomProperties {
    /** The company of the moment when the app started, by host or cookie. */
    $corporateCompany: CurrentCompany
  }
}

/** The company whose sub-site this is, or the one that the cookie names; without either its name and code are empty. */
export function getCurrentCompany(useCookie = false): CurrentCompany {
  const [label = ''] = pageHost().split('.')
  const company =
    (label === 'pemix' ? undefined : getCompanyByCode(label)) ??
    (useCookie ? getCompanyByCode(getCookie('company')) : undefined)
  return { name: '', code: '', ...company, mainWebsiteDomain: config.WEBSITE_BASE_PATH }
}

export function getCompanyByCode(code = ''): PartnerCompany | undefined {
  const key = code.toLowerCase()
  return Object.hasOwn(companyRegistry, key) ? companyRegistry[key] : undefined
}

export function getClinicSignupCompanies(): PartnerCompany[] {
  return Object.values(companyRegistry).filter((company) => company.clinicSignup)
}
