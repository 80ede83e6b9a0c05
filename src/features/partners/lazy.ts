/*
 * Chooses the home page for the current partner, and imports its component only when it is needed.
 */
import { getCurrentCompany } from '@/core/partners/currentCompany'
import type { PartnerCompany } from '@/types/partnerCompany'

const homes = {
  newLayout: () => import('./newLayout/CorporatePageNew.vue'),
  insurer: () => import('./insurer/CorporatePageInsurers.vue'),
  campaign: () => import('./campaign/BlackFriday.vue'),
  default: () => import('./defaultHome/CorporatePage.vue'),
}

/**
 * The order matters: a partner with `hasNewLayout` gets the new layout even if it is also an
 * insurer or named `blackfriday`.
 */
export function homeOf({ hasNewLayout, isInsurer, name }: PartnerCompany): keyof typeof homes {
  if (hasNewLayout) return 'newLayout'
  if (isInsurer) return 'insurer'
  return name === 'blackfriday' ? 'campaign' : 'default'
}

export const partnerScreens = {
  /** The home page of the partner whose website is open. */
  CorporateHome: () => homes[homeOf(getCurrentCompany())](),
}
