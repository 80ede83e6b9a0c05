import type { Translator } from '@/core/sharedInstances'
import helpStore from './images/helpStore.scene.svg'
import type { ServiceCard } from './serviceCard'

/** Leads to what the partner's help store offers on the same page. */
export const exploreCard = (t: Translator['t'], href: string): ServiceCard => ({
  src: helpStore,
  alt: t('takeActionSection.exploreTitle'),
  title: t('takeActionSection.exploreTitle'),
  text: { path: 'takeActionSection.exploreText' },
  samePageRoute: true,
  href,
  dataTst: 'PEMIX_HELP_STORE',
})
