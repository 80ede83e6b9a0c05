/**
 * The texts on the partners' home pages: each table maps a partner's code to the namespace of its messages. If a
 * partner is missing in a table, its page doesn't have these texts. They aren't in `registry.ts`, because that file is
 * loaded at every start.
 */

/** The partner whose home page only describes the partner's programme, without offers or articles. */
export const programmeOnlyPartner = 'veradom'

/** The partners whose home page shows the categories of help as cards. */
export const categoryCardPartners = ['kelvoris', 'ostrevo']

export const insurerNamespace = 'pelka'

interface Heading {
  namespace: string
  hasSubtitle?: boolean
}

export interface StepSet {
  namespace: string
  steps: string[]
  /** In the section "How it works": whether the description of the first step contains HTML. */
  hasMarkup?: boolean
}

/** The namespace of the texts for the partner Ostrevo. Some other partners use the same texts. */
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

/** The translation key for the label of the banner's button. Partners that aren't listed get a common label. */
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
