import { getCompanyByCode } from '@/core/partners/currentCompany'
import type { SponsorRow } from '@/types/benefits'
import { publicAsset } from '../homeRequests'

/** A company or clinic on the client's home page. `storeLogo` is the logo's URL, while in `SponsorRow` it is a path. */
export interface CompanyBenefit extends SponsorRow {
  helpLineCode?: string
  noSubdomain?: boolean
  url?: string
}

/**
 * Adds the data that the app itself has about a company. The back end's values take precedence, except for the logo:
 * the app's own logo fits better on this page.
 */
export function toCompanyBenefit(row: SponsorRow): CompanyBenefit {
  const { helpLineCode, code, noSubdomain, name, url, logos = [] } = getCompanyByCode(row.code ?? '') ?? {}
  const logo = logos.find(({ type }) => type === 'store-logo') ?? logos.find(({ size }) => size === 'small')
  const storeLogo = logo?.src || (row.storeLogo ? publicAsset(row.storeLogo) : undefined)
  return { helpLineCode, code, noSubdomain, name, url: url?.(), ...row, storeLogo }
}
