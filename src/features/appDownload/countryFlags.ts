const files = import.meta.glob<string>('/node_modules/flag-icons/flags/4x3/??.svg', {
  eager: true,
  import: 'default',
  query: '?no-inline',
})

/** The address of a country's flag, by its ISO code. */
export const countryFlag = (code: string) =>
  files[`/node_modules/flag-icons/flags/4x3/${code.toLowerCase()}.svg`]
