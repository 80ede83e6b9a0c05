import { config } from '@/core/config'
import { sendApiRequest } from '@/core/requests/request'
import type { BillingRecords, LegalBillingDetails, PersonBillingDetails } from '@/types/billing'

const ask = <Reply>(path: string, data?: BillingRecords) =>
  sendApiRequest<Reply>({ modulePath: config.MODULE_PATHS.PEMIX_V2, type: data ? 'POST' : 'GET', path, data })

export const loadPerson = () => ask<PersonBillingDetails | null>('/client/loadBillingInfoPersonTab')

export const loadLegal = () => ask<LegalBillingDetails | null>('/client/loadBillingInfoLegalTab')

export const loadProfileDetails = () => ask<PersonBillingDetails>('/client/similarPersonDetails')

export const saveRecords = (records: BillingRecords) => ask('/client/saveTabBillingInfo', records)
