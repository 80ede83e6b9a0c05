import type { PartnerCompany } from '@/types/partnerCompany'
import { config } from '../config'
import { getCookie } from '../cookies'
import { pageHost } from '@/core/navigation/page'
import { companyRegistry } from './registry'

export interface CurrentCompany extends PartnerCompany {
  /** Despite its name, this is a full URL with its scheme. */
  mainWebsiteDomain: string
}

declare module 'vue' {
  interface ComponentCustomProperties {
    /** The partner company, found by host or cookie. It is determined at the first access, and stays the same. */
    $corporateCompany: CurrentCompany
  }
}

/**
 * Finds the partner company by the page's host or, with `useCookie`, also by the cookie "company". If there is no
 * partner, name and code are empty.
 */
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
