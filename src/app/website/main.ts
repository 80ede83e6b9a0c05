import { areaAt } from '@/core/navigation/page'
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { showWebsite } from './showWebsite'

/** The website's entry file: it opens a public page, or one of the areas for signed-in users. */
const { i18n } = createAppI18n()
setI18n(i18n.global)

if (areaAt()) void import('../start').then(({ start }) => start(i18n))
else void showWebsite(i18n)
