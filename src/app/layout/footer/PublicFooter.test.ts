/*
 * Renders the public footer for visitors, clients and specialists, and compares the texts that
 * each of them gets. Every check works on the plain text that `readFooter` returns from a newly
 * mounted footer.
 */
import { expect, test, vi } from 'vitest'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { getLocalStorage } from '@/core/storage'
import { createStore } from '@/store'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import PublicFooter from './PublicFooter.vue'

vi.mock('@/core/afterFirstPaint', () => ({ afterFirstPaint: (work: () => void) => work() }))

/**
 * Without `roles` the footer is that of a visitor. Any object, even an empty one, counts as signed
 * in, and is also the back end's reply about the user's roles.
 */
async function readFooter(roles?: { isCustomer?: boolean; isProvider?: boolean }) {
  answerRequests({ 'GET /Auth/user/roles': roles, '*': [] })
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', !!roles)
  return (await mountApp(PublicFooter, { store, plugins: [pemixRoute] })).text()
}

const forVisitors = ['Subscribe to our newsletter', 'Cookie settings', 'Google Play']

test('signed-in users don’t see what is meant for visitors', async () => {
  const visitors = await readFooter()
  const clients = await readFooter({ isCustomer: true })
  for (const text of forVisitors) {
    expect(visitors).toContain(text)
    expect(clients).not.toContain(text)
  }
  expect(clients).toContain(`© ${new Date().getUTCFullYear()} Orvia`)
})

test('specialists aren’t invited to become specialists, nor subscribers to subscribe', async () => {
  const invitation = 'Create a Specialist account'
  expect(await readFooter({ isCustomer: true })).toContain(invitation)
  expect(await readFooter({ isProvider: true })).not.toContain(invitation)

  // The entry stays in storage and affects later footers, so it is set only after the other
  // checks. The first of the visitors' texts is the newsletter's.
  getLocalStorage().setItem('newsletterSubscribed', 'true')
  expect(await readFooter()).not.toContain(forVisitors[0])
})
