declare module 'virtual:locale-texts' {
  const texts: Record<import('./locales').Locale, string>
  export default texts
}
