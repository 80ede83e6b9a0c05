/*
 * Checks the assembled store and the two pieces it relies on, `defineModule` and the promise
 * cache. The tests build their own stores and caches, so a commit in one test can't change what
 * another expects. Part of the checking happens in the types: annotated results and deliberate
 * mistakes matter to the TypeScript compiler, while the `expect` calls cover behaviour at run
 * time.
 */
import { beforeEach, expect, it } from 'vitest'
import { answerRequests } from '../../tests/support/replies'
import { useTexts } from '../../tests/support/core'
import type { Language } from '@/types/domain'
import { createStore } from '.'
import { createPromiseCache } from './promiseCache'
import { defineModule } from './typedStore'

beforeEach(() => void useTexts())

it('has each module once, and an extra module replaces the module with the same name', () => {
  expect(Object.keys(createStore().state)).toHaveLength(23)

  const nps = defineModule({ state: { own: 1 }, getters: {}, mutations: {} }, {})
  const store = createStore({ nps })
  // An unchanged count shows that `nps` took an existing place. The next check shows that its
  // state is replaced whole, not merged with the former fields.
  expect(Object.keys(store.state)).toHaveLength(23)
  expect(store.state.nps).toEqual({ own: 1 })
})

it('two stores don’t share their state', () => {
  const [one, other] = [createStore(), createStore()]
  // If modules handed the same state object to both stores, this commit would also show up in
  // `other`.
  one.commit('userInfo/updateUserAvailableStores', [{ code: 'pelka' }])
  expect(other.state.userInfo.userAvailableStores).toEqual([])
})

it('the compiler knows all names, payloads and results', async () => {
  answerRequests({ '*': true })
  const store = createStore()
  // The annotations are part of the test: a result typed `unknown` wouldn't compile here. The
  // getter is read after the `await`, because it should reflect what the action has stored.
  const isLoggedIn: boolean = await store.dispatch('userInfo/getIsLoggedIn', true)
  const getter: boolean | null = store.getters['userInfo/isLoggedIn']
  expect([isLoggedIn, getter]).toEqual([true, true])

  // This function is never called. The compiler checks that each line after `@ts-expect-error` has an error.
  const mistakes = () => {
    // @ts-expect-error a misspelt action
    void store.dispatch('userInfo/getIsLogedIn')
    // @ts-expect-error a wrong payload
    void store.dispatch('userInfo/getIsLoggedIn', 'yes')
    // @ts-expect-error a payload is missing
    void store.dispatch('userCredits/addVoucher')
    // @ts-expect-error a wrong value
    store.commit('userInfo/updateUserName', 7)
    // @ts-expect-error a wrong field of a shared record
    store.commit('userInfo/updateLanguages', [{ code: 'EN', title: 'English' }] satisfies Language[])
    // @ts-expect-error a wrong field of a module
    return store.state.userInfo.username
  }
  // Vitest strips types without checking them, so this line passes even if an expected error
  // disappears. Only a type check reveals that.
  expect(mistakes).toBeTypeOf('function')
})

it('the promise cache shares a promise until it fails, is renewed or gets another key', async () => {
  const cache = createPromiseCache<number>()
  // Counts the loads across both caches, so each expected number tells whether `load` ran again.
  let asked = 0
  const load = async () => {
    asked++
    if (asked === 1) throw new Error('lost connection')
    return asked
  }
  await expect(cache(load)).rejects.toThrow('lost connection')
  // The failed first promise isn't kept, so `load` runs again. Both calls come before it settles
  // and share that run: `asked` goes from 1 to 2, not to 3.
  expect(await Promise.all([cache(load), cache(load)])).toEqual([2, 2])
  expect(await cache(load, { renew: true })).toBe(3)
  // Still 3, since the renewed promise has replaced the older one.
  expect(await cache(load)).toBe(3)
  expect(await cache(load, { key: 'other' })).toBe(4)

  const running = createPromiseCache<number>({ onlyWhileRunning: true })
  expect(await Promise.all([running(load), running(load)])).toEqual([5, 5])
  // The shared run that gave 5 has settled, so this cache loads again, whereas the first cache
  // would have kept returning 5.
  expect(await running(load)).toBe(6)
})
