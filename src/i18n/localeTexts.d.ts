declare module 'virtual:locale-texts' {
  type Locale = 'en' | 'ro' | 'fr' | 'es' | 'bg' | 'hr' | 'el' | 'de' | 'pl' | 'uk'
  /** One JSON text a locale. */
  const texts: Record<Locale, string>
  export default texts
}
