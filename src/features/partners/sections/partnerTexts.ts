import { partnerTextSets } from '@/core/partners/partnerTextSets'
import type { Translator } from '@/core/sharedInstances'
import { settings } from '@/core/settings'
import type { StepItem } from '@/design-system/marketing/howItWorks'

type Translate = Translator['t']

/** Returns a function that translates the keys of a namespace. Without a namespace, all texts are empty. */
const translateIn = (t: Translate, namespace?: string) => (key: string) =>
  namespace ? t(`${namespace}.${key}`) : ''

/** The heading and the description may contain markup. */
export function bannerTexts(t: Translate, company: string) {
  const text = translateIn(t, partnerTextSets.banner[company])
  return {
    heading: text('clickForHelp'),
    description: text('clickForHelpDesc'),
    button: t(partnerTextSets.bannerButtons[company] ?? 'corporate.viewAllSubjects'),
  }
}

export function programmeTexts(t: Translate, company: string) {
  const text = translateIn(t, partnerTextSets.programme[company])
  return {
    title: text('aboutTheProgram'),
    paragraphs: [text('aboutTheProgramDesc1'), text('aboutTheProgramDesc2')],
  }
}

export function howItWorksTexts(t: Translate, company: string) {
  const { namespace, hasSubtitle } = partnerTextSets.headings[company] ?? {}
  const text = translateIn(t, namespace)
  const subtitle = hasSubtitle ? text('howItWorks.howItWorksDesc') : ''
  return {
    title: text('howItWorks.howItWorks'),
    // The campaign's subtitle ends with "you can write to us at", so the e-mail address is added here.
    subtitle: company === 'blackfriday' ? subtitle + settings.supportEmail : subtitle,
  }
}

export function stepsOf(t: Translate, company: string): StepItem[] {
  const { namespace, steps = [], hasMarkup } = partnerTextSets.steps[company] ?? {}
  const text = translateIn(t, namespace)
  return steps.map((step, place) => ({
    title: text(`howItWorks.steps.${step}`),
    description: text(`howItWorks.steps.${step}Desc`),
    renderHtml: hasMarkup && place === 0,
  }))
}
