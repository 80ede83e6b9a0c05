/*
 * Builds the service cards of the new layout: explore, matching and help line.
 */
import type { Translator } from '@/core/sharedInstances'
import type { PartnerCompany } from '@/types/partnerCompany'
import { exploreCard } from '../sections/exploreCard'
import type { ServiceCard } from '../sections/serviceCard'
import helpLine from './images/helpLine.scene.svg'
import matching from './images/matching.scene.svg'

/**
 * The first card's `href` has to be the id of the section that the page shows, so it depends on
 * `hasCategories`. With a `helpLineCode`, the help line's card gets another title and a text with
 * the code. That card has no `href`, so it can't be clicked.
 */
export const servicesOf = (
  t: Translator['t'],
  { hasCategories, helpLineCode }: PartnerCompany,
): ServiceCard[] => [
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
