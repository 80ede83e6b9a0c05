import { programmeOnlyPartner } from '@/core/partners/partnerTextSets'
import type { PartnerCompany } from '@/types/partnerCompany'

const usual = {
  topBanner: true,
  representing: true,
  domains: false,
  categories: false,
  products: true,
  matching: true,
  scale: true,
  freeMeeting: true,
  askSpecialist: true,
  posts: true,
  downloadApp: true,
}

const withoutOffers = {
  ...usual,
  products: false,
  matching: false,
  scale: false,
  freeMeeting: false,
  askSpecialist: false,
  posts: false,
}

export type HomeSections = typeof usual

/** Returns for each section whether the partner's home page shows it. */
export function sectionsOf({
  hasCategories,
  code,
  hasCustomSections: wanted,
  isClinic,
}: PartnerCompany): HomeSections {
  if (hasCategories) return { ...usual, products: false, categories: true }
  if (code === programmeOnlyPartner) return withoutOffers
  if (wanted?.length) {
    const isWanted = (section: string) => wanted.includes(section) && !neverWanted.includes(section)
    return Object.fromEntries(
      Object.keys(usual).map((section) => [section, isWanted(section)]),
    ) as HomeSections
  }
  return isClinic ? { ...withoutOffers, domains: true } : usual
}

/** These sections aren't shown, even if the partner's list in `hasCustomSections` contains them. */
const neverWanted = ['representing', 'categories']

/** Returns the id of the section to which the banner's button scrolls, or "" if there is none. */
export function bannerTarget({ products, categories, domains }: HomeSections): string {
  if (products) return 'products-grid'
  if (categories) return 'categories-grid'
  return domains ? 'domains-grid' : ''
}
