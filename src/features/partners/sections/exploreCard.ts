import type { Translator } from '@/core/sharedInstances'
import helpStore from './images/helpStore.scene.svg'
import type { ServiceCard } from './serviceCard'

/** The card that scrolls to the help store's section on the same page. `href` is the id of that section. */
export const exploreCard = (t: Translator['t'], href: string): ServiceCard => ({
  src: helpStore,
  alt: t('takeActionSection.exploreTitle'),
  title: t('takeActionSection.exploreTitle'),
  text: { path: 'takeActionSection.exploreText' },
  samePageRoute: true,
  href,
  dataTst: 'PEMIX_HELP_STORE',
})
