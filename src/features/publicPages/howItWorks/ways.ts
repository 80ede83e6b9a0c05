import type { HowItWorksTab, StepItem } from '@/design-system/marketing/howItWorks'

interface Way {
  name: string
  label: string
  /** The name of the route that the tab's button opens. */
  route: string
  /** The translation keys of the steps, without the prefix "index". */
  steps: string[]
}

/** The three ways to find a specialist. */
const ways: Way[] = [
  {
    name: 'matching',
    label: 'index.automatedMatching',
    route: 'automated-matching',
    steps: ['tellUsMore', 'getMatchWithSpecialist', 'chooseHowToInteract', 'startYourFirstSession'],
  },
  {
    name: 'getHelp',
    label: 'index.askSpecialists',
    route: 'get-help',
    steps: ['tellUsMoreGetHelp', 'accessAccountGetHelp', 'chooseAnswerGetHelp'],
  },
  {
    name: 'freeMeeting',
    label: 'index.freeGuidance',
    route: 'free-meeting',
    steps: [
      'chooseMomentFreeMeeting',
      'tellUsMoreFreeMeeting',
      'accessAccountFreeMeeting',
      'talkWithPemixFreeMeeting',
    ],
  },
]

const features = [
  'verifiedSpecialists',
  'confidentiality',
  'meetingsRightOnPemix',
  'sendMessagesAnytime',
  'multilingualSpecialists',
  'moneyBackGuarantee',
  'billingInvoicing',
]

type Translate = (key: string) => string

const stepOf = (t: Translate, key: string): StepItem => ({
  title: t(`index.${key}.label`),
  description: t(`index.${key}.content`),
})

export const platformFeatures = (t: Translate): StepItem[] => features.map((key) => stepOf(t, key))

/** Returns a tab for each way to find a specialist. Each tab lists steps, the first with a "Get started" button. */
export const howItWorksModel = (t: Translate, locale: string): HowItWorksTab[] =>
  ways.map(({ name, label, route, steps: [first = '', ...others] }) => ({
    name,
    label: t(label),
    steps: [
      {
        ...stepOf(t, first),
        buttonDetails: {
          label: t('givePlatformATry.getStarted'),
          routesTo: `/${locale}/${route}`,
          routeName: route,
        },
      },
      ...others.map((key) => stepOf(t, key)),
    ],
  }))
