import { config } from '../config'
import { getCookie } from '../cookies'
import { pageHost } from '../page'
import { getI18n } from '../sharedInstances'
import { companyRegistry } from './registry'

export interface PartnerLogo {
  src: string
  size: 'small' | 'large' | 'micro'
  /** The CSS class of the element around the logo. */
  style: 'default' | 'fix-tall-image' | 'smaller-logo'
  type?: 'store-logo'
}

/** What a member fills in when claiming the partner's benefits. */
export interface ExtraSignupField {
  /** The key under which the value is sent. */
  code: 'qrCode' | 'pin' | 'phoneNumber' | 'countryCode'
  labelI18nKey?: string
  type?: 'number' | 'text' | 'tel'
  required?: boolean
  hidden?: boolean
  value?: string
  prefix?: string
  showInCustomerInfo?: boolean
}

export interface PartnerCompany {
  name: string
  code: string
  logos?: PartnerLogo[]
  url?: () => string
  loginSignupSidebar?: boolean
  hideSignupForPartner?: boolean
  hasCategories?: boolean
  hasOwnCategories?: boolean
  hasNewLayout?: boolean
  helpLineCode?: string
  showDomainsWithoutPagination?: boolean
  isClinic?: boolean
  clinicSignup?: boolean
  extraSignupFields?: ExtraSignupField[]
}

export interface CurrentCompany extends PartnerCompany {
  /** The website's base address. */
  mainWebsiteDomain: string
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

export function companyWebsiteUrl(code: string): string {
  const base = config.WEBSITE_BASE_PATH
  if (!base) return ''
  return code === 'pemix'
    ? `${base}/${getI18n().locale.value}/help-store`
    : base.replace('://', `://${code}.`)
}
