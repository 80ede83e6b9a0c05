import { areaAt } from '@/core/navigation/page'
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { showWebsite } from './showWebsite'

/** The website's entry file: it opens a public page, or one of the areas for signed-in users. */
const { i18n } = createAppI18n()
setI18n(i18n.global)

// The browsers inside Instagram and other Android apps are web views, which refuse to write to this clipboard. Without
// it, Quasar copies in an older way, which works.
if (navigator.userAgent.includes('; wv)')) Object.defineProperty(navigator, 'clipboard', { value: undefined })

if (areaAt()) void import('../start').then(({ start }) => start(i18n))
else void showWebsite(i18n)
