/*
 * Checks what the app shows while a language is still being fetched, and that a failed fetch is
 * repeated. The tests share one translator and the texts loaded so far, so their order matters:
 * the first needs Romanian unloaded, and the last one loads it. A new test needs a language that
 * no earlier test has fetched.
 */
import { expect, it, vi } from 'vitest'
import { computed } from 'vue'
import { setCanonicalPaths } from '@/core/navigation/navigation'
import { setI18n } from '@/core/sharedInstances'
import { createStore } from '@/store'
import { createAppI18n, loadTexts, setI18nLanguage } from '.'
import { hasTexts } from './texts'

// These tests are about languages that aren't loaded yet, so none is loaded in advance.
const translator = createAppI18n().i18n.global
setI18n(translator)

it('knows the path of a page in languages that are not loaded yet', () => {
  const store = createStore()
  setCanonicalPaths(store, {}, ['urls.tests'])
  expect(store.state.pageMeta.canonicalData).toMatchObject({ en: '/tests', ro: '/teste', uk: '/tests' })
})

it('shows English after a switch to a language that is not loaded yet, until its texts arrive', async () => {
  const label = computed(() => translator.t('generic.close'))
  setI18nLanguage('fr')
  expect(label.value).toBe('Close')
  await vi.waitFor(() => expect(label.value).toBe('Fermer'))
})

it('loads a language again whose texts were lost on their way', async () => {
  vi.useFakeTimers()
  // The mock takes effect because the import runs anew at each attempt to load.
  vi.doMock('virtual:texts/ro', () => Promise.reject(new TypeError('offline')))
  await loadTexts(['ro'])
  // `loadTexts` resolves even after a failure, because the error is caught and a timer set for the
  // next attempt.
  expect(hasTexts('ro')).toBe(false)
  vi.doUnmock('virtual:texts/ro')
  // The second attempt starts after 3000 ms, by which time the mock is gone.
  await vi.advanceTimersByTimeAsync(3000)
  await vi.waitFor(() => expect(hasTexts('ro')).toBe(true))
})
