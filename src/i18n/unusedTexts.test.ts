/*
 * Pins a few texts by their exact wording, looked up through a new vue-i18n instance for each row
 * after all languages have loaded.
 */
import { beforeAll, expect, it } from 'vitest'
import { createAppI18n, loadTexts } from '.'

// No page shows these texts yet, so no other test would fail if they were lost.
beforeAll(() => loadTexts())

// A row checks what `t` returns, which may also be the English fallback if the language itself
// lacks the key.
it.each([
  ['en', 'servicesLp.psichotherapy.title', 'Psihoterapie online sau la cabinet'],
  ['ro', 'servicesLp.psichotherapy.title', 'Psihoterapie online sau la cabinet'],
  ['de', 'servicesLp.fastTherapy.url', 'servicii/psihoterapie/terapie-rapida'],
  ['en', 'violence.categorySlug', 'violence'],
  ['ro', 'violence.categorySlug', 'violenta'],
  ['de', 'violence.categorySlug', 'violence'],
  ['ro', 'violence.stats.sixt.title', '51.100'],
  ['en', 'violence.banner.phone', '0800 000 000'],
])('in the language "%s", the key %s has the text "%s"', (locale, key, text) => {
  const { global } = createAppI18n().i18n
  // The cast only satisfies the type checker, as the table's locales are plain strings.
  global.locale.value = locale as 'en'
  expect(global.t(key)).toBe(text)
})
