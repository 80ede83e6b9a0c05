import { config } from '@/core/config'
import { apiPath } from '@/core/requests/apiPath'
import { sendApiRequest } from '@/core/requests/request'
import { get } from '@/core/requests/services'
import type { BenefitOffer, CampaignVoucher, SponsorRow } from '@/types/benefits'

export const getCompanies = () =>
  get<SponsorRow[] | null>('CUSTOMER_COMPANY', '/client/company/benefits/details/all')

export const getClinics = () => get<SponsorRow[] | null>('PEMIX_V2', '/client/company/benefits/clinics')

export const getOffers = (companyId: number) =>
  get<{ benefits?: BenefitOffer[] }>('CUSTOMER_COMPANY', apiPath`/customer_company/${companyId}/benefits`)

/**
 * Finds benefits that the client hasn't activated yet. `partner` is the code of the partner company that offers them,
 * or "other" if they come from the client's employer.
 */
export const getWaitingClaim = () =>
  get<{ partner?: string } | null>('CUSTOMER_COMPANY', '/client/company/benefits/show')

export const getCampaigns = () => get<CampaignVoucher[] | null>('CUSTOMER_COMPANY', '/campaigns')

export const dismissWizard = () =>
  sendApiRequest({ modulePath: config.MODULE_PATHS.PEMIX_V2, path: '/specWizard/dismissWizard', type: 'PUT' })

/** Returns the URL of a picture from the path that a reply contains. */
export const publicAsset = (path: string) =>
  config.WEBSITE_BASE_PATH + config.MODULE_PATHS.PUBLIC_ASSETS + path
