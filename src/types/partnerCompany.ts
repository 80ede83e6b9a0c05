import type { PartnerLogo } from './partnerLogo'
import type { SlideParagraph } from './slideParagraph'

/** What a member fills in when claiming the partner's benefits. */
export interface ExtraSignupField {
  /** The key under which the value is sent. */
  code: 'qrCode' | 'pin' | 'phoneNumber' | 'countryCode'
  labelI18nKey?: string
  type?: 'number' | 'text' | 'tel'
  required?: boolean
  /** Sent with its preset value instead of being asked for. */
  hidden?: boolean
  value?: string
  prefix?: string
  /** The client's specialist sees it too. */
  showInCustomerInfo?: boolean
}

export interface PartnerCompany {
  name: string
  /** The first label of the sub-site's host. */
  code: string
  /** The small one first, then the large one. */
  logos?: PartnerLogo[]
  url?: () => string
  /** Sign-in and sign-up open beside the page instead of on their own pages. */
  loginSignupSidebar?: boolean
  hideSignupForPartner?: boolean
  hideSignupInvite?: boolean
  noSubdomain?: boolean

  /** The home page's variant. */
  hasNewLayout?: boolean
  isInsurer?: boolean
  isClinic?: boolean

  /** The help store is browsed by categories, the partner's own or the main site's. */
  hasCategories?: boolean
  hasOwnCategories?: boolean
  showDomainsWithoutPagination?: boolean
  sorting?: { orderBy: string; order: 'asc' | 'desc' }

  /** The only sections of the default home page that the partner wants. */
  hasCustomSections?: string[]
  /** The ids of the tests on the home page, in the partner's order. */
  scaleOrder?: (number | string)[]
  /** The home page's banner reaches from edge to edge, on the background of this class. */
  logoAsBanner?: boolean
  bannerBackground?: string

  /** What members say when they call the helpline. */
  helpLineCode?: string
  /** Members claim their benefits in the app, with these fields. */
  clinicSignup?: boolean
  extraSignupFields?: ExtraSignupField[]
  expectCodeVerification?: boolean

  /** Takes the place of the second paragraph that welcomes the partner's employees. */
  onboardingEmployeeNote?: SlideParagraph
  /** The message that holds the address part of the administrator's news. */
  hrAdminNewsCategorySlug?: string
}
