/*
 * Builds the six slides for a new client from translation keys, and varies them by who pays and
 * whether a private address is known. Inside `buildSlides`, `say` and `stress` make the
 * paragraphs, and `company` holds the replacements for clients of a partner. The slides are first
 * written with short keys, and the last step adds the common prefix to titles and image texts.
 */
import { settings } from '@/core/settings'
import type { Translator } from '@/core/sharedInstances'
import type { PartnerCompany } from '@/types/partnerCompany'
import type { SlideParagraph, SlideSubstring } from '@/types/slideParagraph'
import type { SceneIcons } from './IconScene.vue'

export interface OnboardingSlide {
  /** Translation keys. */
  title: string
  imageAlt: string
  icons: SceneIcons
  /**
   * Unlike the title, a paragraph may already be translated, depending on whether `say` or
   * `stress` made it.
   */
  description: SlideParagraph[]
}

/** Who the slides are for. */
export interface Newcomer {
  /** True if an employer or another partner pays for the client. */
  corporateCustomer?: boolean
  /**
   * Has no effect on the slides unless `corporateCustomer` is true.
   */
  companyInfo?: PartnerCompany
  /**
   * An empty address counts as none.
   */
  notificationEmail?: string
}

/** If an employer pays, the login e-mail address may be the employer's. So notices need a private one. */
export const needsEmail = ({ corporateCustomer, notificationEmail }: Newcomer) =>
  !!corporateCustomer && !notificationEmail

const texts = 'customer.dashboard.onboarding'

/** Builds the slides that explain the platform to a new client. The last one asks questions. */
export function buildSlides({ t }: Translator, newcomer: Newcomer): OnboardingSlide[] {
  const { corporateCustomer, companyInfo } = newcomer
  // Translates at once, so the text keeps the language in use when the slides were built. `stress`
  // instead passes on the key, since its phrase still has to be set into the text.
  const say = (key: string, more?: Partial<SlideParagraph>) => ({ text: t(`${texts}.${key}`), ...more })
  /** A paragraph with a phrase in bold. The phrase has its own translation key. */
  const stress = (key: string, more?: Partial<SlideParagraph>, phrase: SlideSubstring = ownPhrase(key)) => ({
    text: `${texts}.${key}`,
    substrings: [{ class: 'text-bold', ...phrase }],
    ...more,
  })
  // Both variants of a paragraph share one phrase: "slide1.paragraph2Corporate" and
  // "slide1.paragraph2" both lead to "slide1.paragraph2Substring", after the prefix. `stress`
  // reads this constant when it is called, so it must be defined before `company`, which makes the
  // first call.
  const ownPhrase = (key: string) => ({ textKey: `${texts}.${key.replace('Corporate', '')}Substring` })
  // Makes a whole paragraph bold, where `stress` does so for a phrase.
  const bold = { class: 'text-bold' }

  // Falsy for clients who pay themselves. Spreading it into the second slide then adds nothing. A
  // partner's own note takes precedence over the general paragraph on confidentiality. The title
  // has the short form of the key, because the prefix is still to come.
  const company = corporateCustomer && {
    confidential: companyInfo?.onboardingEmployeeNote ?? stress('slide1.paragraph2Corporate'),
    benefits: {
      title: 'slide2.titleCorporate',
      description: [
        say('slide2.paragraph1Corporate'),
        say('slide2.paragraph2Corporate', { listNumber: '1' }),
        say('slide2.paragraph3Corporate', { listNumber: '2' }),
        say('slide2.paragraph4Corporate', { listNumber: '3' }),
      ],
    },
  }

  // In the second slide, the benefits must be spread last, to replace the title and description
  // while the icons and the image text stay. In the last slide, `needsEmail` decides, not
  // `company`: a corporate client with a private address gets the ordinary paragraph.
  const slides: OnboardingSlide[] = [
    {
      title: 'slide1.title',
      imageAlt: 'slide1.imageAlt',
      icons: ['fi-rr-lock', 'fi-rr-heart', 'fi-rr-comment-alt'],
      description: [
        say('slide1.paragraph1', bold),
        company ? company.confidential : stress('slide1.paragraph2'),
      ],
    },
    {
      title: 'slide2.title',
      imageAlt: 'slide2.imageAlt',
      icons: ['fi-rr-gift', 'fi-rr-badge-check', 'fi-rr-star'],
      description: [stress('slide2.paragraph1'), say('slide2.paragraph2', bold), say('slide2.paragraph3')],
      ...(company && company.benefits),
    },
    {
      title: 'slide3.title',
      imageAlt: 'slide3.imageAlt',
      icons: ['fi-rr-leaf', 'fi-rr-headphones', 'fi-rr-book-open-cover'],
      description: [
        say('slide3.paragraph1'),
        stress('slide3.paragraph2', { listNumber: '1' }),
        say('slide3.paragraph3', { listNumber: '2' }),
        say('slide3.paragraph4', { listNumber: '3' }),
      ],
    },
    {
      title: 'slide4.title',
      imageAlt: 'slide4.imageAlt',
      icons: ['fi-rr-search', 'fi-rr-star', 'fi-rr-calendar-check'],
      description: [
        stress('slide4.paragraph1'),
        stress('slide4.paragraph2', { listNumber: '1' }),
        stress('slide4.paragraph3', { listNumber: '2' }),
        stress('slide4.paragraph4', { listNumber: '3' }),
        say('slide4.paragraph5'),
      ],
    },
    {
      title: 'slide5.title',
      imageAlt: 'slide5.imageAlt',
      icons: ['fi-rr-hand-holding-heart', 'fi-rr-video-camera-alt', 'fi-rr-envelope'],
      description: [
        stress('slide5.paragraph1'),
        stress(
          'slide5.paragraph2',
          {},
          { text: settings.supportEmail, anchor: `mailto:${settings.supportEmail}` },
        ),
        say('slide5.paragraph3', bold),
      ],
    },
    {
      title: 'slide6.title',
      imageAlt: 'slide6.imageAlt',
      icons: ['fi-rr-bell', 'fi-rr-smile', 'fi-rr-envelope'],
      description: needsEmail(newcomer)
        ? [say('slide6.paragraph1Corporate', bold), say('slide6.paragraph2Corporate')]
        : [say('slide6.paragraph')],
    },
  ]
  // Turns "slide1.title" into "customer.dashboard.onboarding.slide1.title". The descriptions are
  // left alone, because `say` and `stress` have already added the prefix. A full key in the list
  // above would get it twice.
  return slides.map((slide) => ({
    ...slide,
    title: `${texts}.${slide.title}`,
    imageAlt: `${texts}.${slide.imageAlt}`,
  }))
}
