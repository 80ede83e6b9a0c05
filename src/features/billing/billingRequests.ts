/*
 * Loads and saves the details for the billing form. A person or company reply may be null, and the
 * form then starts with just a default dial code and `regForVAT: false`.
 */
import { get, post } from '@/core/requests/services'
import type { BillingRecords, LegalBillingDetails, PersonBillingDetails } from '@/types/billing'

export const loadPerson = () =>
  get<PersonBillingDetails | null>('PEMIX_V2', '/client/loadBillingInfoPersonTab')

export const loadLegal = () => get<LegalBillingDetails | null>('PEMIX_V2', '/client/loadBillingInfoLegalTab')

export const loadProfileDetails = () => get<PersonBillingDetails>('PEMIX_V2', '/client/similarPersonDetails')

export const saveRecords = (records: BillingRecords) =>
  post('PEMIX_V2', '/client/saveTabBillingInfo', records)
