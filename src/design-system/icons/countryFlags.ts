const files = import.meta.glob<string>('../images/flags/*.svg', { eager: true, import: 'default' })

/** The URLs of the flag images, by language code in upper case, such as "EN". */
export const countryFlagImages: Partial<Record<string, string>> = Object.fromEntries(
  Object.entries(files).map(([file, address]) => [file.slice(-6, -4).toUpperCase(), address]),
)
