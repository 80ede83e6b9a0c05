import { partnerTextSets } from '@/core/partners/partnerTextSets'
import type { Translator } from '@/core/sharedInstances'
import { settings } from '@/core/settings'
import type { StepItem } from '@/design-system/marketing/howItWorks'

type Translate = Translator['t']

/** Says the texts of a namespace; without one there are none. */
const sayer = (t: Translate, namespace?: string) => (key: string) =>
  namespace ? t(`${namespace}.${key}`) : ''

/** All texts but the button's may hold markup. */
export function bannerTexts(t: Translate, company: string) {
  const say = sayer(t, partnerTextSets.banner[company])
  return {
    heading: say('clickForHelp'),
    description: say('clickForHelpDesc'),
    button: t(partnerTextSets.bannerButtons[company] ?? 'corporate.viewAllSubjects'),
  }
}

export function programmeTexts(t: Translate, company: string) {
  const say = sayer(t, partnerTextSets.programme[company])
  return {
    title: say('aboutTheProgram'),
    paragraphs: [say('aboutTheProgramDesc1'), say('aboutTheProgramDesc2')],
  }
}

export function howItWorksTexts(t: Translate, company: string) {
  const { namespace, hasSubtitle } = partnerTextSets.headings[company] ?? {}
  const say = sayer(t, namespace)
  const subtitle = hasSubtitle ? say('howItWorks.howItWorksDesc') : ''
  return {
    title: say('howItWorks.howItWorks'),
    // The campaign's sentence ends where the address belongs.
    subtitle: company === 'blackfriday' ? subtitle + settings.supportEmail : subtitle,
  }
}

export function stepsOf(t: Translate, company: string): StepItem[] {
  const { namespace, steps = [], hasMarkup } = partnerTextSets.steps[company] ?? {}
  const say = sayer(t, namespace)
  return steps.map((step, place) => ({
    title: say(`howItWorks.steps.${step}`),
    description: say(`howItWorks.steps.${step}Desc`),
    renderHtml: hasMarkup && place === 0,
  }))
}
