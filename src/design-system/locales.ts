import { Lang, type QuasarLanguage } from 'quasar'
import english from 'quasar/lang/en-US.js'

type LoadPack = () => Promise<{ default: QuasarLanguage }>

/** Loads Quasar's own texts and its names of days and months, by language. */
export const languagePacks: Record<string, LoadPack> = {
  // Calendars in English begin the week on Monday, as in all other languages here.
  en: async () => ({ default: { ...english, date: { ...english.date, firstDayOfWeek: 1 } } }),
  ro: () => import('quasar/lang/ro.js'),
  fr: () => import('quasar/lang/fr.js'),
  es: () => import('quasar/lang/es.js'),
  bg: () => import('quasar/lang/bg.js'),
  hr: () => import('quasar/lang/hr.js'),
  el: () => import('quasar/lang/el.js'),
  de: () => import('quasar/lang/de.js'),
  pl: () => import('quasar/lang/pl.js'),
  uk: () => import('quasar/lang/uk.js'),
}

let wanted = ''

/** Switches Quasar to a language's texts. If they can't be loaded, it keeps the current ones. */
export async function loadUiLanguagePack(locale: string): Promise<void> {
  wanted = locale
  try {
    const pack = await languagePacks[locale]?.()
    // Another language may have been chosen in the meantime.
    if (pack && wanted === locale) Lang.set(pack.default as Parameters<typeof Lang.set>[0])
  } catch (error) {
    console.error(error)
  }
}

/** Poppins has no Cyrillic letters; the font that has them loads only where it is needed. */
export async function loadLocaleFonts(locale: string): Promise<void> {
  if (locale === 'bg' || locale === 'uk') await import('./styles/openSans.scss')
}

/**
 * People's names can contain letters of any language, whose fonts are loaded on demand. A font that arrives while the
 * user scrolls redraws the whole page, so long lists of people load these letters in advance.
 */
export function loadFontsForNames(): void {
  if (import.meta.env.SSR) return
  const { fontFamily } = getComputedStyle(document.body)
  for (const weight of [400, 500, 600]) {
    document.fonts.load(`${weight} 1em ${fontFamily}`, 'ț').catch(console.error)
  }
}
