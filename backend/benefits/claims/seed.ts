import type { SponsorCode } from '../sponsors'

/** Sponsors by the domain of their employees' e-mail addresses. An employee is sent a code to confirm the address. */
export const employerDomains: Record<string, SponsorCode> = {
  'tilmara.example': 'tilmara',
  'norvela.example': 'norvela',
}

export interface ClaimCode {
  what: string
  code: string
  sponsor: SponsorCode
  /** The client must select the partner company before entering the code. */
  isPartner?: boolean
  /** All employees use the same code, so it can be claimed more than once. */
  isShared?: boolean
}

export const claimCodes: ClaimCode[] = [
  { what: 'Company code', code: 'VISTOLAN-CARE', sponsor: 'vistolan', isShared: true },
  { what: 'Quillo voucher', code: 'QUILLO-7421', sponsor: 'quillo' },
  { what: 'Dasolin barcode', code: '0045120987', sponsor: 'dasolin', isPartner: true },
  { what: 'Pelka PIN', code: '0900412400017', sponsor: 'pelka', isPartner: true },
  { what: 'Pradelis code', code: 'PRAD-5530', sponsor: 'pradelis', isPartner: true },
  { what: 'Lumerta code', code: 'LUM-0815', sponsor: 'lumerta', isPartner: true },
]

/** This phone number has a subscription already. Other numbers can buy one, unless `corvaneRefusals` lists them. */
export const corvaneSubscriber = '69123456'

export const corvaneRefusals: Record<string, string> = {
  '69000001': 'ALREADY_HAVE',
  '69000002': 'ALREADY_USED',
  '69000003': 'NOT_FOUND',
  '69000004': 'INVALID_SUBSCRIBER',
  '69000005': 'SERVICE_ALREADY_ACTIVE',
  '69000006': 'SUBSCRIBER_WITHOUT_PERSONAL_ACCOUNT',
  '69000007': 'SUBSCRIBER_LOW_BALANCE',
  '69000008': 'WRONG_SUB_STATE',
  '69000009': 'CLOSED_SUBSCRIBER',
  '69000010': 'CARRIER_UNAVAILABLE',
}

export const corvanePackages = ['1346', '1347', '1375']
