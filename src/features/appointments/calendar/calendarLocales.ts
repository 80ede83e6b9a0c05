import type { LocaleInput } from '@fullcalendar/vue3'

const packs: Record<string, (() => Promise<{ default: LocaleInput }>) | undefined> = {
  ro: () => import('@fullcalendar/vue3/locales/ro'),
  fr: () => import('@fullcalendar/vue3/locales/fr'),
  es: () => import('@fullcalendar/vue3/locales/es'),
  bg: () => import('@fullcalendar/vue3/locales/bg'),
  hr: () => import('@fullcalendar/vue3/locales/hr'),
  el: () => import('@fullcalendar/vue3/locales/el'),
  de: () => import('@fullcalendar/vue3/locales/de'),
  pl: () => import('@fullcalendar/vue3/locales/pl'),
  uk: () => import('@fullcalendar/vue3/locales/uk'),
}

/**
 * Loads FullCalendar's texts in a language other than English. If that fails, returns the language's code, with which
 * FullCalendar still translates the names of days and months.
 */
export async function loadCalendarLocale(code: string): Promise<LocaleInput | string> {
  const pack = await packs[code]?.().catch(console.error)
  return pack?.default ?? code
}
