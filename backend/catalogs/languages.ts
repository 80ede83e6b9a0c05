/**
 * Lists the app's languages, each named in its own language so that no translation is needed;
 * `spokenLanguages` spreads this list, so an addition here appears in both.
 */
export const languages = [
  { code: 'EN', name: 'English' },
  { code: 'RO', name: 'Română' },
  { code: 'FR', name: 'Français' },
  { code: 'ES', name: 'Español' },
  { code: 'BG', name: 'Български' },
  { code: 'HR', name: 'Hrvatski' },
  { code: 'EL', name: 'Ελληνικά' },
  { code: 'DE', name: 'Deutsch' },
  { code: 'PL', name: 'Polski' },
  { code: 'UK', name: 'Українська' },
]

/** The languages that specialists speak. */
export const spokenLanguages = [
  ...languages,
  { code: 'HU', name: 'Magyar' },
  { code: 'RU', name: 'Русский' },
  { code: 'IT', name: 'Italiano' },
]
