import { Lang, type QuasarLanguage } from 'quasar'
import { getI18n } from '@/core/sharedInstances'
import { languagePacks } from '@/design-system/locales'

const packs: Record<string, QuasarLanguage> = {}

/** The texts of Quasar's own components in a language, with the names of days and months. */
export const quasarTexts = (locale: string) => packs[locale]

export async function loadQuasarTexts(): Promise<void> {
  const loads = Object.entries(languagePacks).map(async ([locale, load]) => {
    packs[locale] = (await load()).default
  })
  await Promise.all(loads)
  // Quasar formats dates with `Lang.props`, which all pages share. This getter answers with the texts of the page that
  // is being rendered. It is configurable because tests create several sites in one process.
  Object.defineProperty(Lang, 'props', {
    configurable: true,
    get: () => quasarTexts(getI18n().locale.value),
    set() {},
  })
}
