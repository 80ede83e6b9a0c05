/*
 * Turns a table of ways to find help into the tabs that explain them. Each entry supplies the
 * parts of its translation keys, and an entry with a `route` also gets a button that leads there.
 */
import type { Translator } from '@/core/sharedInstances'
import type { HowItWorksTab } from '@/design-system/marketing/howItWorks'

const texts = 'corporate.sections.howItWorks'

/**
 * The four ways to find a specialist. `route` is the page where a way starts. The first way has no button, so it has no
 * `route`.
 */
const ways = [
  {
    name: 'specialist',
    group: 'pickSpec',
    steps: ['createAccount', 'chooseSubject', 'chooseSpec', 'scheduleMeeting', 'accesMeeting', 'leaveReview'],
  },
  {
    name: 'matching',
    group: 'specialistRecommendation',
    steps: ['startProcess', 'goToAcc', 'chooseHowToInteract', 'startMeeting'],
    route: 'automated-matching',
  },
  {
    name: 'getHelp',
    group: 'askTheSpecialists',
    steps: ['describeYourNeed', 'goToAcc', 'chooseAnswer'],
    route: 'get-help',
  },
  {
    name: 'freeMeeting',
    group: 'guidanceSession',
    steps: ['chooseDate', 'tellUs', 'chooseSpec', 'talkToPemix'],
    route: 'free-meeting',
  },
]

/**
 * For `matching` and the locale `en`, the label's key is
 * `corporate.sections.howItWorks.specialistRecommendation.label`, and the button leads to
 * `/en/automated-matching`. Texts and addresses are fixed at the call, so the tabs have to be
 * built again when the language changes.
 */
export const waysToHelp = (t: Translator['t'], locale: string): HowItWorksTab[] =>
  ways.map(({ name, group, steps, route }) => ({
    name,
    label: t(`${texts}.${group}.label`),
    steps: steps.map((step) => ({
      title: t(`${texts}.${group}.steps.${step}.label`),
      description: t(`${texts}.${group}.steps.${step}.description`),
    })),
    stepButton: route
      ? {
          buttonDetails: {
            label: t(`${texts}.${group}.buttonLabel`),
            routeName: route,
            routesTo: `/${locale}/${route}`,
            color: 'primary',
          },
        }
      : undefined,
  }))
