/*
 * Checks that a mounted price follows the login state: it starts with a visitor's price and must
 * load the slots again when the user logs in, without being mounted anew.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { createStore } from '@/store'
import AvailabilityPriceDiscount from './AvailabilityPriceDiscount.vue'

it('shows the client’s own price after a login on the same page', async () => {
  // The test replaces the wildcard reply in this same object later, and requests made after that
  // get the new one.
  const replies = { '*': { slots: [{ price: 150 }] } as object }
  answerRequests(replies)
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', false)
  const specialist = { pemixUrl: 'ana', price: 150, currency: 'ron' }
  const price = await mountApp(AvailabilityPriceDiscount, { store, props: { specialist } })
  await flushPromises()
  expect(price.text()).toBe('150 RON')

  // The reply changes before the login, because the login triggers the request.
  replies['*'] = { slots: [{ free: true }] }
  store.commit('userInfo/updateIsLoggedIn', true)
  await flushPromises()
  expect(price.text()).toBe('Free')
})
