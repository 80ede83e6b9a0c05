/*
 * Holds the content of the onboarding pages as two ordered lists, one for clients and one for
 * specialists. The entries contain translation keys and icon names, not finished texts, so whoever
 * shows a page has to translate it. `first` builds the opening page for both lists, because their
 * keys differ just in the prefix.
 */
import type { SceneIcons } from './IconScene.vue'

export interface OnboardingPage {
  /** Translation keys. The translated paragraphs contain HTML. */
  title: string
  /**
   * May be empty, as on the last client page.
   */
  paragraphs: string[]
  /** Translation key of the last paragraph, which is bold. */
  closing?: string
  icons: SceneIcons
}

/**
 * For "customer.dashboard", the paragraphs run from "customer.dashboard.onboardingFirstSlide1-4"
 * to "customer.dashboard.onboardingFirstSlide3-4", and the closing is
 * "customer.dashboard.onboardingFirstSlide4-4". The result has no icons, so each list adds its own
 * after spreading it.
 */
const first = (area: string) => ({
  title: `${area}.welcome`,
  paragraphs: [1, 2, 3].map((part) => `${area}.onboardingFirstSlide${part}-4`),
  closing: `${area}.onboardingFirstSlide4-4`,
})

const client = 'customer.dashboard'
const specialist = 'specialist.dashboard'

/**
 * The order is the order of display. `onboarding.test.ts` expects clients to see five pages and
 * reports the end on the last one, so adding or removing a page changes the number there too.
 */
export const clientPages: OnboardingPage[] = [
  { ...first(client), icons: ['fi-rr-smile', 'fi-rr-heart', 'fi-rr-lock'] },
  {
    title: `${client}.describeChallenge`,
    paragraphs: [`${client}.onboardingSecondSlide`],
    icons: ['fi-rr-comment-alt', 'fi-rr-interrogation', 'fi-rr-bolt'],
  },
  {
    title: `${client}.recommendSpecialist`,
    paragraphs: [`${client}.onboardingThirdSlide`],
    icons: ['fi-rr-search', 'fi-rr-star', 'fi-rr-badge-check'],
  },
  {
    title: `${client}.chatWithSpecialist`,
    paragraphs: [`${client}.onboardingFourthSlide`],
    icons: ['fi-rr-comments', 'fi-rr-heart', 'fi-rr-video-camera-alt'],
  },
  // This page's paragraph contains links, so it is written out in `Onboarding.vue`.
  {
    title: `${client}.explorePemix`,
    paragraphs: [],
    closing: `${client}.onboardingFifthSlide6`,
    icons: ['fi-rr-book-open-cover', 'fi-rr-leaf', 'fi-rr-headphones'],
  },
]

/**
 * Seven pages, a number that `onboarding.test.ts` also expects for a role that is neither client
 * nor specialist.
 */
export const specialistPages: OnboardingPage[] = [
  { ...first(specialist), icons: ['fi-rr-smile', 'fi-rr-users', 'fi-rr-heart'] },
  {
    title: `${specialist}.getPaid`,
    paragraphs: [`${specialist}.onboardingSecondSlide`],
    icons: ['fi-rr-credit-card', 'fi-rr-coins', 'fi-rr-calendar-check'],
  },
  {
    title: `${specialist}.fullControl`,
    paragraphs: [`${specialist}.onboardingThirdSlide`],
    icons: ['fi-rr-settings-sliders', 'fi-rr-calendar-clock', 'fi-rr-coins'],
  },
  {
    title: `${specialist}.growYourPool`,
    paragraphs: [`${specialist}.onboardingFourthSlide`],
    icons: ['fi-rr-users-alt', 'fi-rr-share', 'fi-rr-chart-line-up'],
  },
  {
    title: `${specialist}.chatSubs`,
    paragraphs: [`${specialist}.onboardingFifthSlide`],
    icons: ['fi-rr-comments', 'fi-rr-heart', 'fi-rr-coins'],
  },
  {
    title: `${specialist}.automatedInvoice`,
    paragraphs: [`${specialist}.onboardingSixthSlide`],
    icons: ['fi-rr-file-invoice-dollar', 'fi-rr-badge-check', 'fi-rr-envelope'],
  },
  {
    title: `${specialist}.ecosystem`,
    paragraphs: [`${specialist}.onboardingSeventhSlide`],
    icons: ['fi-rr-apps', 'fi-rr-calendar-check', 'fi-rr-comment-alt'],
  },
]
