import { Lang, type QuasarLanguage } from 'quasar'
import { getI18n } from '@/core/sharedInstances'
import { languagePacks } from '@/design-system/locales'

const packs: Record<string, QuasarLanguage> = {}

/** The control kit's own words in a page's language. */
export const quasarTexts = (locale: string) => packs[locale]

export async function loadQuasarTexts(): Promise<void> {
  const loads = Object.entries(languagePacks).map(async ([locale, load]) => {
    packs[locale] = (await load()).default
  })
  await Promise.all(loads)
  // The kit names days and months in one language for all; here each page has its own. A process may open several
  // sites.
  Object.defineProperty(Lang, 'props', {
    configurable: true,
    get: () => quasarTexts(getI18n().locale.value),
    set() {},
  })
}
