import type { PartnerLogo } from './partnerLogo'
import type { SlideParagraph } from './slideParagraph'

/** A field that members of a partner company fill in to claim their benefits. */
export interface ExtraSignupField {
  /** The field's name in requests to the back end. */
  code: 'qrCode' | 'pin' | 'phoneNumber' | 'countryCode'
  labelI18nKey?: string
  type?: 'number' | 'text' | 'tel'
  required?: boolean
  /** The form doesn't show this field, but sends its preset `value`. */
  hidden?: boolean
  value?: string
  prefix?: string
  /** Whether specialists see this field in a client's details. */
  showInCustomerInfo?: boolean
}

export interface PartnerCompany {
  name: string
  /** The company's code, which is also the subdomain of its own website. */
  code: string
  /** The banner on the company's home page shows the second logo. Most other places show the first one. */
  logos?: PartnerLogo[]
  url?: () => string
  /** Login and sign-up open in a panel beside the page, instead of on pages of their own. */
  loginSignupSidebar?: boolean
  hideSignupForPartner?: boolean
  hideSignupInvite?: boolean
  noSubdomain?: boolean

  /** These flags choose the layout of the partner's home page. */
  hasNewLayout?: boolean
  isInsurer?: boolean
  isClinic?: boolean

  /**
   * The company's site lists products by category. The categories are those of the main website, unless
   * `hasOwnCategories` is set.
   */
  hasCategories?: boolean
  hasOwnCategories?: boolean
  showDomainsWithoutPagination?: boolean
  sorting?: { orderBy: string; order: 'asc' | 'desc' }

  /** If this isn't empty, the default home page shows only these sections. Ignored if `hasCategories` is set. */
  hasCustomSections?: string[]
  /** If this isn't empty, the home page shows only the self-assessment tests with these ids, in this order. */
  scaleOrder?: (number | string)[]
  /** Makes the banner on the home page as wide as the page. The logo in the banner doesn't change. */
  logoAsBanner?: boolean
  /** CSS class of the banner's background. */
  bannerBackground?: string

  /** Access code that members give when they call the helpline. */
  helpLineCode?: string
  /** Members can claim their benefits in the app, by filling in `extraSignupFields`. */
  clinicSignup?: boolean
  extraSignupFields?: ExtraSignupField[]
  expectCodeVerification?: boolean

  /** Replaces the second paragraph on the first onboarding slide for the partner's employees. */
  onboardingEmployeeNote?: SlideParagraph
  /** Translation key of a blog category's slug, which is different in each language. Not used yet. */
  hrAdminNewsCategorySlug?: string
}
