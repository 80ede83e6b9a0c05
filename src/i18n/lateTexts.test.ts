/*
 * Follows a language from the state in which only its URL words are known to the arrival of its
 * texts. Both tests share one translator, and French must not be fetched before the second one.
 */
import { expect, it, vi } from 'vitest'
import { computed } from 'vue'
import { setCanonicalPaths } from '@/core/navigation/navigation'
import { setI18n } from '@/core/sharedInstances'
import { createStore } from '@/store'
import { createAppI18n, setI18nLanguage } from '.'

// No test of this file fetches all languages ahead.
const translator = createAppI18n().i18n.global
// `setI18nLanguage` is called without a translator below, so it takes this shared one.
setI18n(translator)

it('a page knows its path in languages that have not been fetched', () => {
  const store = createStore()
  setCanonicalPaths(store, {}, ['urls.tests'])
  expect(store.state.pageMeta.canonicalData).toMatchObject({ en: '/tests', ro: '/teste', uk: '/tests' })
})

it('a switch to a language that has not been fetched redraws the texts when it comes', async () => {
  const label = computed(() => translator.t('generic.close'))
  setI18nLanguage('fr')
  expect(label.value).toBe('Close')
  // The import may take longer than the one second that `waitFor` allows by default.
  await vi.waitFor(() => expect(label.value).toBe('Fermer'), 10_000)
})
