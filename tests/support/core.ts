import { vi } from 'vitest'
import { createI18n } from 'vue-i18n'
import { setI18n, type Translator } from '@/core/sharedInstances'

/** Registers a translator with the given texts, for code that runs outside screens. */
export function useTexts(texts: Record<string, unknown> = {}, locale = 'en') {
  const i18n = createI18n({
    legacy: false,
    locale,
    fallbackLocale: 'en',
    missingWarn: false,
    fallbackWarn: false,
  })
  i18n.global.setLocaleMessage('en', texts)
  i18n.global.setLocaleMessage(locale, texts)
  setI18n(i18n.global as unknown as Translator)
  return i18n
}

/** Stops page loads and lists where they would have led. */
export function watchPageLoads(): string[] {
  const loads: string[] = []
  vi.spyOn(window.location, 'assign').mockImplementation((address) => void loads.push(String(address)))
  vi.spyOn(window.location, 'replace').mockImplementation((address) => void loads.push(String(address)))
  return loads
}
