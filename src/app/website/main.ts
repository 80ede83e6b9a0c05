import { areaAt } from '@/core/navigation/page'
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { showWebsite } from './showWebsite'

/** The website's start: the public pages, or the areas of those who are signed in. */
const { i18n } = createAppI18n()
setI18n(i18n.global)

if (areaAt()) void import('../start').then(({ start }) => start(i18n))
else void showWebsite(i18n)
