import type { Translator } from '@/core/sharedInstances'
import type { PartnerCompany } from '@/types/partnerCompany'
import helpStore from '../sections/images/helpStore.scene.svg'
import type { ServiceCard } from '../sections/serviceCard'
import helpLine from './images/helpLine.scene.svg'
import matching from './images/matching.scene.svg'

type Translate = Translator['t']

/** Leads to what the partner's help store offers on the same page. */
export const exploreCard = (t: Translate, href: string): ServiceCard => ({
  src: helpStore,
  alt: t('takeActionSection.exploreTitle'),
  title: t('takeActionSection.exploreTitle'),
  text: { path: 'takeActionSection.exploreText' },
  samePageRoute: true,
  href,
  dataTst: 'PEMIX_HELP_STORE',
})

export const servicesOf = (t: Translate, { hasCategories, helpLineCode }: PartnerCompany): ServiceCard[] => [
  exploreCard(t, hasCategories ? 'categories' : 'products-grid'),
  {
    src: matching,
    alt: t('takeActionSection.amTitle'),
    title: t('takeActionSection.amTitle'),
    text: { path: 'takeActionSection.amText' },
    onWebsite: true,
    href: 'automated-matching',
    dataTst: 'AUTOMATED_MATCHING',
  },
  {
    src: helpLine,
    alt: t('takeActionSection.helpLineExtraText'),
    title: t(helpLineCode ? 'takeActionSection.helpLineTitle' : 'takeActionSection.helpLine'),
    text: helpLineCode
      ? { path: 'takeActionSection.helpLineText', values: { code: helpLineCode } }
      : undefined,
    extraText: t('takeActionSection.helpLineExtraText'),
    samePageRoute: true,
    dataTst: 'HELP_LINE',
  },
]
