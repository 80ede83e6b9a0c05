import { config } from '@/core/config'
import { settings } from '@/core/settings'
import { getI18n } from '@/core/sharedInstances'
import blossom from './images/blossom.svg'
import seedling from './images/seedling.svg'
import sprig from './images/sprig.svg'

export const texts = 'psychotherapySubsriptions'

/** The subscriptions. Without a checkout URL in the settings, they link to a sample page of the local back end. */
export const offers = (
  [
    { sessions: 3, price: '300 lei', tag: '', colour: 'sky-blue', picture: seedling },
    { sessions: 6, price: '500 lei', tag: '100 lei discount', colour: 'magic-mint', picture: sprig },
    { sessions: 10, price: '800 lei', tag: '200 lei discount', colour: 'mustard', picture: blossom },
  ] as const
).map((offer) => ({
  ...offer,
  // This is a getter because the website's server renders pages for several hosts, each with its own `config`.
  get checkout() {
    return (
      settings.subscriptionCheckouts[offer.sessions] ||
      `${config.APP_BASE_PATH}/_local/checkout/${offer.sessions}`
    )
  },
}))

export type SubscriptionOffer = (typeof offers)[number]

export const benefitIcons = {
  financingEconomy: 'fi-rr-piggy-bank',
  dedicatedTherapist: 'fi-rr-hand-holding-heart',
  priorityScheduling: 'fi-rr-calendar-days',
}

export const questions = Array.from({ length: 7 }, (_, place) => `${texts}.question${place + 1}`)

/** The questions and answers as structured data for search engines. */
export function questionsSchema() {
  const { t } = getI18n()
  return {
    '@context': 'https://schema.org',
    '@type': 'FAQPage',
    mainEntity: questions.map((key) => ({
      '@type': 'Question',
      name: t(`${key}.question`),
      acceptedAnswer: { '@type': 'Answer', text: `<p>${t(`${key}.answer`)}</p>` },
    })),
  }
}
