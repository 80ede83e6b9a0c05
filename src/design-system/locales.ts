import { Lang, type QuasarLanguage } from 'quasar'
import english from 'quasar/lang/en-US.js'

type LoadPack = () => Promise<{ default: QuasarLanguage }>

/** The control kit's own texts and date names. */
export const languagePacks: Record<string, LoadPack> = {
  // The kit brings this one along. Its week would begin on Sunday, unlike all the others'.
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

/** Switches the control kit to a locale's texts; when they don't load, it keeps those that it has. */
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
 * People's names take letters of any language. A font that arrives while somebody scrolls redraws the whole page,
 * so a long list of people asks for these letters ahead.
 */
export function loadFontsForNames(): void {
  if (import.meta.env.SSR) return
  const { fontFamily } = getComputedStyle(document.body)
  for (const weight of [400, 500, 600]) {
    document.fonts.load(`${weight} 1em ${fontFamily}`, 'ț').catch(console.error)
  }
}
