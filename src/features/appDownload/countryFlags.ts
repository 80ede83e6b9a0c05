const files = import.meta.glob<string>('/node_modules/flag-icons/flags/4x3/??.svg', {
  eager: true,
  import: 'default',
  query: '?no-inline',
})

/** Returns the URL of a country's flag. `code` is the country's ISO code. */
export const countryFlag = (code: string) =>
  files[`/node_modules/flag-icons/flags/4x3/${code.toLowerCase()}.svg`]
