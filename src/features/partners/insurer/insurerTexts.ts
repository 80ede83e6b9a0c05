/*
 * Builds the steps and the service cards of the insurers' home page from translated texts. Most
 * texts come from the namespace `texts`, which is also exported again, while the tab's label and
 * the explore card use general texts.
 */
import { insurerNamespace as texts } from '@/core/partners/partnerTextSets'
import { settings } from '@/core/settings'
import type { Translator } from '@/core/sharedInstances'
import type { HowItWorksTab } from '@/design-system/marketing/howItWorks'
import { exploreCard } from '../sections/exploreCard'
import type { ServiceCard } from '../sections/serviceCard'
import help from './images/help.scene.svg'
import symptoms from './images/symptoms.scene.svg'

type Translate = Translator['t']

export { texts }

/**
 * These names are parts of translation keys, so their spelling, including `accesMeeting`, has to
 * match the texts. Their order is the order of the steps.
 */
const steps = [
  'createAccount',
  'chooseSubject',
  'chooseSpec',
  'scheduleMeeting',
  'accesMeeting',
  'leaveReview',
]

export const insurerSteps = (t: Translate): HowItWorksTab[] => [
  {
    name: 'specialist',
    label: t('corporate.sections.howItWorks.pickSpec.label'),
    steps: steps.map((step) => ({
      title: t(`${texts}.howItWorks.steps.${step}.label`),
      description: t(`${texts}.howItWorks.steps.${step}.description`),
    })),
  },
]

export function insurerServices(t: Translate): ServiceCard[] {
  const own = (card: string, src: string) => {
    const title = t(`${texts}.takeActionSection.${card}.title`)
    return { src, alt: title, title, text: { path: `${texts}.takeActionSection.${card}.text` } }
  }
  // Kept in a constant because the card below extends its text: the path stays, and the e-mail
  // address fills the placeholder `count`.
  const helpCard = own('help', help)
  return [
    {
      ...own('symptomMatching', symptoms),
      onWebsite: true,
      href: 'symptom-matching',
      dataTst: 'SYMPTOM_CHECKER',
    },
    exploreCard(t, 'categories'),
    {
      ...helpCard,
      text: { ...helpCard.text, values: { count: settings.insurerEmail } },
      samePageRoute: true,
      dataTst: 'HELP',
    },
  ]
}
