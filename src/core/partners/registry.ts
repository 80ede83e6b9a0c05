import { corvaneLogo, pemixMicroLogo } from '../pictures'
import type { PartnerCompany } from '@/types/partnerCompany'
import type { PartnerLogo } from '@/types/partnerLogo'
import { companyWebsiteUrl } from './websiteUrl'

const pictures = import.meta.glob<string>('./logos/*.svg', {
  eager: true,
  import: 'default',
  query: '?no-inline',
})

const picture = (name: string) => pictures[`./logos/${name}.svg`] ?? ''

const logo = (src: string, size: PartnerLogo['size'], more?: Partial<PartnerLogo>): PartnerLogo => ({
  src,
  size,
  style: 'default',
  ...more,
})
const logos = (src: string) => [logo(src, 'small'), logo(src, 'large')]
const storeLogo = (src: string) => logo(src, 'small', { type: 'store-logo' })
const dasolinLogos = [
  logo(picture('dasolin'), 'small', { style: 'smaller-logo' }),
  logo(picture('dasolin'), 'large'),
]

// Settings that many partners have in common.
const signIn = { loginSignupSidebar: true, hideSignupForPartner: true }
const helpStore = { ...signIn, hasCategories: true, hasOwnCategories: true }
const newHelpStore = { ...helpStore, hasNewLayout: true }
const clinic = { ...signIn, isClinic: true, showDomainsWithoutPagination: true }

/**
 * The partner companies. Each has its own sub-site, or benefits for its members. By default, a row's key is the
 * company's name and code, its logo is `logos/<key>.svg`, and its URL is that of its sub-site.
 *
 * To add a partner:
 * 1. Add its row here, and its logo.
 * 2. Add the texts of its home page, unless the row has `hasNewLayout`: copy `src/i18n/catalogs/corporate_brasenta`,
 *    replace "brasenta" in the copy, and add the partner to each table in `partnerTextSets.ts` that has "brasenta". If
 *    the row has `hasCategories`, also add it to `categoryCardPartners` there.
 * 3. In the local back end, add its members' benefits to `benefits/sponsors.ts`, the categories on its site to
 *    `shop/partnerStores.ts`, and a link to the site to `website/partnerPanel.ts`.
 */
const rows: Record<string, Partial<PartnerCompany>> = {
  pemix: {
    logos: [logo(picture('pemix'), 'small'), logo(pemixMicroLogo, 'micro'), logo(picture('pemix'), 'large')],
    loginSignupSidebar: false,
    hasCategories: true,
  },

  // Partners whose members claim their benefits in the app
  dasolin: {
    name: 'Dasolin',
    logos: dasolinLogos,
    ...clinic,
    hideSignupForPartner: false,
    clinicSignup: true,
    extraSignupFields: [
      {
        code: 'qrCode',
        type: 'number',
        labelI18nKey: 'dasolin.signup.barCode',
        required: true,
        showInCustomerInfo: true,
      },
    ],
  },
  corvane: {
    name: 'Corvane',
    logos: [...logos(corvaneLogo), storeLogo(corvaneLogo)],
    loginSignupSidebar: true,
    hideSignupForPartner: false,
    clinicSignup: true,
    expectCodeVerification: true,
    extraSignupFields: [
      { code: 'countryCode', hidden: true, required: true, value: 'Moldova (+373)' },
      {
        code: 'phoneNumber',
        type: 'tel',
        labelI18nKey: 'customer.clientProfile.phoneNumber.label',
        prefix: '+373',
        required: true,
        showInCustomerInfo: true,
      },
    ],
  },
  pelka: {
    name: 'Pelka',
    ...signIn,
    hasCategories: true,
    isInsurer: true,
    isClinic: true,
    clinicSignup: true,
    extraSignupFields: [
      {
        code: 'pin',
        type: 'number',
        labelI18nKey: 'customer.clientProfile.personalIdentificationNumber',
        required: true,
        showInCustomerInfo: true,
      },
    ],
  },
  pradelis: {
    name: 'Pradelis',
    ...newHelpStore,
    helpLineCode: '0316',
    clinicSignup: true,
    extraSignupFields: [
      {
        code: 'pin',
        type: 'text',
        labelI18nKey: 'customer.dashboard.pemixBenefitsModal.benefitsCode',
        required: true,
        showInCustomerInfo: true,
      },
    ],
  },
  // This partner only offers benefits, and has no sub-site.
  lumerta: {
    name: 'Lumerta',
    logos: undefined,
    url: undefined,
    clinicSignup: true,
    extraSignupFields: [
      {
        code: 'pin',
        type: 'text',
        labelI18nKey: 'customer.dashboard.pemixBenefitsModal.benefitsCode',
        required: true,
      },
    ],
  },

  // The retailer Quillo, and its Black Friday campaign
  quillo: {
    logos: [...logos(picture('quillo')), storeLogo(picture('quillo'))],
    ...newHelpStore,
    helpLineCode: '725',
  },
  blackfriday: { ...helpStore },
  'quillo-friday': { logos: logos(picture('quillo')), url: () => companyWebsiteUrl('blackfriday') },

  // Employers
  norvela: { ...newHelpStore, helpLineCode: '0417' },
  tilmara: { ...newHelpStore },
  kelvoris: { ...helpStore, helpLineCode: '2080' },
  ostrevo: { ...helpStore },
  brasenta: { ...signIn },
  'elmora-care': {
    logos: [...logos(picture('elmora-care')), logo(picture('elmora-care'), 'micro')],
    ...newHelpStore,
    helpLineCode: '0952',
    hrAdminNewsCategorySlug: 'corporateDashboard.categorySlug.humanCapital',
  },
  serenova: {
    logos: logos(picture('serenova')).map((tall) => ({ ...tall, style: 'fix-tall-image' })),
    ...signIn,
    hasNewLayout: true,
    helpLineCode: '364',
    hideSignupInvite: true,
    sorting: { orderBy: 'title', order: 'asc' },
  },
  vistolan: { ...newHelpStore, loginSignupSidebar: false, helpLineCode: '1508' },
  dasolincompany: {
    logos: logos(picture('dasolin')),
    ...newHelpStore,
    onboardingEmployeeNote: {
      text: 'dasolinCompany.employeeNote.description',
      substrings: [
        {
          textKey: 'dasolinCompany.employeeNote.descriptionSubstring',
          class: 'bold text-pemix-pink',
          anchorKey: 'dasolinCompany.employeeNote.noteUrl',
          target: '_blank',
        },
      ],
      class: 'q-pt-md',
    },
  },
  // This partner has no website of its own. Because of the empty name, the app behaves as on the main website.
  arvendo: {
    name: '',
    logos: logos(picture('pemix')),
    url: () => companyWebsiteUrl('pemix'),
    noSubdomain: true,
  },

  // A second name for the partner "brasenta"
  brasentagroup: {
    code: 'brasenta',
    logos: logos(picture('brasenta')),
    url: () => companyWebsiteUrl('brasenta'),
  },

  // Clinics
  dasolinbg: { logos: dasolinLogos, ...clinic },
  medarova: { ...clinic },
  salvenor: { ...clinic },

  // A support programme for families
  veradom: { ...signIn },
}

export const companyRegistry: Record<string, PartnerCompany> = Object.fromEntries(
  Object.entries(rows).map(([key, row]) => [
    key,
    { name: key, code: key, logos: logos(picture(key)), url: () => companyWebsiteUrl(key), ...row },
  ]),
)
