/*
 * Checks when a stored answer replaces a request: a credits reply is shared until a call renews
 * it, while an empty referral code is asked for again.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('shares one reply until a caller asks for a new request', async () => {
  let credit = 0
  answerRequests({ 'GET /rest/v2/user/details/credits': () => ({ credit: ++credit }) })
  const ask = async (ignorePromise?: boolean) =>
    (await store.dispatch('userCredits/getUserCredits', { ignorePromise })).credit
  // The third call renews, so the counter behind the reply reaches 2. The fourth shares that newer
  // reply, not the first one.
  expect([await ask(), await ask(), await ask(true), await ask()]).toEqual([1, 1, 2, 2])
})

it('asks for the referral code until there is one', async () => {
  const codes = ['', 'ANA1']
  const asked = answerRequests({ 'GET /rest/v2/account/createReferralForUser': () => codes.shift() })
  for (let count = 0; count < 3; count++) await store.dispatch('userCredits/getReferralCode')
  expect(store.getters['userCredits/referralCode']).toBe('ANA1')
  expect(asked).toHaveLength(2)
})
