/**
 * Where the partners' home pages take their texts from: message namespaces, by the partner's code. A partner
 * without an entry in a table has none of its texts. It stands apart from the registry, which every start loads.
 */

/** The partner whose home page is its programme alone. */
export const programmeOnlyPartner = 'veradom'

/** The partners whose home page shows their categories as cards. */
export const categoryCardPartners = ['kelvoris', 'ostrevo']

/** The insurer's own texts. */
export const insurerNamespace = 'pelka'

interface Heading {
  namespace: string
  hasSubtitle?: boolean
}

export interface StepSet {
  namespace: string
  steps: string[]
  /** The first step's description holds markup. */
  hasMarkup?: boolean
}

/** Partners without a programme of their own offer this one. */
const common = 'ostrevo'

const namespaces: Record<string, string> = {
  ostrevo: common,
  kelvoris: common,
  corvane: common,
  brasenta: 'brasenta',
  veradom: 'veradom',
  medarova: 'medarova',
  salvenor: 'salvenor',
  dasolin: 'dasolin',
  dasolinbg: 'dasolinBg',
}

const steps = ['loginToPemix', 'pickSubject', 'selectSpec', 'bookSession', 'enterSession', 'reviewSession']
const stepsWithoutTopic = steps.filter((step) => step !== 'pickSubject')
const stepsWithFreeMeeting = [...stepsWithoutTopic.slice(0, -1), 'freeMeeting', 'reviewSession']

const headings: Record<string, Heading> = {
  ostrevo: { namespace: common, hasSubtitle: true },
  kelvoris: { namespace: common, hasSubtitle: true },
  corvane: { namespace: common, hasSubtitle: true },
  brasenta: { namespace: 'brasenta', hasSubtitle: true },
  veradom: { namespace: 'veradom', hasSubtitle: true },
  blackfriday: { namespace: 'blackfriday', hasSubtitle: true },
  medarova: { namespace: 'medarova' },
  salvenor: { namespace: 'salvenor' },
  dasolin: { namespace: 'dasolin' },
  dasolinbg: { namespace: 'dasolinBg' },
}

const stepSets: Record<string, StepSet> = {
  ostrevo: { namespace: common, steps },
  kelvoris: { namespace: common, steps },
  corvane: { namespace: 'corvane', steps },
  brasenta: { namespace: 'brasenta', steps },
  veradom: { namespace: 'veradom', steps: stepsWithFreeMeeting },
  blackfriday: { namespace: 'blackfriday', steps },
  medarova: { namespace: 'medarova', steps, hasMarkup: true },
  salvenor: { namespace: 'salvenor', steps, hasMarkup: true },
  dasolin: { namespace: 'dasolin', steps: stepsWithoutTopic },
  dasolinbg: { namespace: 'dasolinBg', steps },
}

/** Whole message keys. */
const bannerButtons: Record<string, string> = {
  medarova: 'medarova.viewAllSpecs',
  dasolin: 'dasolin.bookDomain',
  dasolinbg: 'dasolinBg.bookDomain',
}

export const partnerTextSets = {
  banner: namespaces,
  programme: namespaces,
  headings,
  steps: stepSets,
  bannerButtons,
}
