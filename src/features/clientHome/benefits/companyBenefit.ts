import { getCompanyByCode } from '@/core/partners/currentCompany'
import type { SponsorRow } from '@/types/benefits'
import { publicAsset } from '../homeRequests'

/** A company or a clinic as the home shows it; `storeLogo` is a whole address here. */
export interface CompanyBenefit extends SponsorRow {
  helpLineCode?: string
  noSubdomain?: boolean
  url?: string
}

/** The back end knows best, except for the logo: the app's own is drawn for it. */
export function toCompanyBenefit(row: SponsorRow): CompanyBenefit {
  const { helpLineCode, code, noSubdomain, name, url, logos = [] } = getCompanyByCode(row.code ?? '') ?? {}
  const logo = logos.find(({ type }) => type === 'store-logo') ?? logos.find(({ size }) => size === 'small')
  const storeLogo = logo?.src || (row.storeLogo ? publicAsset(row.storeLogo) : undefined)
  return { helpLineCode, code, noSubdomain, name, url: url?.(), ...row, storeLogo }
}
