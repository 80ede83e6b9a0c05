/*
 * Tests the clients table, the reviews and the customer dialog through the page, as a specialist
 * would use them. `open` signs in and mounts a screen, `tap` and `choose` work its buttons and
 * menus, and `failOnce` breaks the first request to a path so that a test can try again. Most
 * expectations look at the text on the page, the request bodies or the notices.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { Screen } from 'quasar'
import { expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { notify } from '@/core/notices/notify'
import { createStore } from '@/store'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import ClientsTable from './clients/ClientsTable.vue'
import DialogCustomerInfo from './clients/DialogCustomerInfo.vue'
import SpecialistReviews from './reviews/SpecialistReviews.vue'

// Confirmations are answered with yes at once, so no test has to press a button for them.
vi.mock('@/core/notices/confirmation', () => ({ askConfirmation: async () => true }))

const backend = useLocalBackend()
/**
 * Quasar renders menus and dialogs outside the mounted component, so the tests search the whole
 * body.
 */
const page = new DOMWrapper(document.body)

/** Makes the first request to the path fail. The returned function gives the bodies of all requests to it. */
function failOnce(path: string) {
  const replies = [new TypeError('No network')]
  // After the first request `replies` is empty and `shift` gives undefined, which leaves the
  // answer to the local backend.
  const asked = answerRequests({ [path]: () => replies.shift() }, backend.answer)
  return () => asked.filter(({ request }) => request === path).map(({ body }) => body)
}

/**
 * The premium state is set in the store before mounting, so the screen sees it from its first
 * render.
 */
async function open(screen: Component, { hasPremium = true, props = {} } = {}) {
  await backend.signIn('many-clients')
  const store = createStore()
  store.commit('userInfo/updateUserHasPremium', hasPremium)
  await mountApp(screen, { store, props })
}

async function tap(selector: string, text = '', times = 1) {
  // Takes the last match, because a menu or dialog that opens later also comes later in the body.
  const control = await vi.waitUntil(() =>
    page.findAll(selector).findLast((one) => one.text().includes(text)),
  )
  // The clicks aren't awaited, so with `times` at 2 the second one comes before the page has been
  // updated after the first, as in a fast double click.
  for (let count = 0; count < times; count++) void control.trigger('click')
  await flushPromises()
}

async function choose(entry: string, name: string) {
  await tap(`[aria-label="Actions: ${name}"]`)
  await tap('[role=menuitem]', entry)
}

it('blocks a client for a reason, which stays in its field after a failure', async () => {
  const sent = failOnce('POST /rest/v2/specialist/manageCustomer')
  const told = vi.spyOn(notify, 'success')
  await open(ClientsTable)
  await choose('Block', 'Emil Kovač')
  await tap('[data-tst-field=MANAGE]')
  // Without a reason nothing is sent.
  expect(sent()).toEqual([])

  await page.get('textarea').setValue('Never came')
  await tap('[data-tst-field=MANAGE]', '', 2)
  // The button can be used again once the failed request has ended; only then can the next clicks
  // count.
  await vi.waitUntil(() => page.find('[data-tst-field=MANAGE]:not([disabled])').exists())
  expect(told).not.toHaveBeenCalled()
  await tap('[data-tst-field=MANAGE]', '', 2)
  await vi.waitFor(() => expect(page.text()).toMatch(/Emil Kovač\s*Blocked/))
  // Four clicks in two pairs give two requests: one that failed and one that succeeded, both with
  // the reason typed once.
  expect(sent()).toEqual(Array(2).fill({ id: 1211, status: 'Block', name: 'Never came' }))
  expect(told.mock.calls).toMatchObject([[{ text: 'Customer successfully Blocked' }]])
})

it('returns to the first page of the clients when a filter changes', async () => {
  await open(ClientsTable)
  await tap('[aria-label="Next page"]')
  expect(page.text()).toMatch(/11–\d+ of/)
  await page.get('[aria-label="Customer"]').setValue('a')
  await flushPromises()
  // Without the return to the first page, the range would still start at 11.
  expect(page.text()).toContain('1–10 of')
})

it('without a premium subscription, specialists can’t block clients, and get a link to the store', async () => {
  const told = vi.spyOn(notify, 'info')
  await open(ClientsTable, { hasPremium: false })
  await choose('Block', 'Emil Kovač')
  expect(told.mock.calls).toMatchObject([[{ learnMore: '/provider/store' }]])
  // The missing text field shows that the dialog for the reason never opened.
  expect(page.find('textarea').exists()).toBe(false)
})

it.each([
  [ClientsTable, 'GET /rest/v2/specialist/clients', 'Emil Kovač'],
  [SpecialistReviews, 'POST /rest/v2/public/provider/getReviews', 'Good questions'],
  [DialogCustomerInfo, 'GET /rest/v2/appointment/family-3/clientClinicDetails', 'Subscription information'],
])('offers "Retry" and doesn’t say "no data" after a failed load (%#)', async (screen, path, shown) => {
  // Only the first load fails, so "Retry" can bring up the text in the last column.
  failOnce(path)
  await open(screen, { props: screen === DialogCustomerInfo ? { appId: 'family-3' } : {} })
  expect(page.text()).not.toMatch(/no data/i)
  await tap('button', 'Retry')
  await vi.waitFor(() => expect(page.text()).toContain(shown))
})

it('opens an empty field for the reply to another review, after a reply that failed', async () => {
  const sent = failOnce('POST /rest/v2/specialist/replyReview')
  await open(SpecialistReviews)
  await choose('Reply', 'Daria')
  await page.get('textarea').setValue('Dear Daria')
  await tap('[data-tst-field=REPLY]')
  expect(sent()).toMatchObject([{ data: 'Dear Daria' }])
  expect(page.get('textarea').element.value).toBe('Dear Daria')

  await choose('Reply', 'Paul')
  // Waits until a single, empty field is left, so neither the old dialog nor its draft for Daria
  // remains.
  await vi.waitFor(() => expect(page.findAll('textarea').map(({ element }) => element.value)).toEqual(['']))
})

it('without a premium subscription, specialists can reply to reviews only on narrow screens', async () => {
  await open(SpecialistReviews, { hasPremium: false })
  await vi.waitUntil(() => page.text().includes('Daria'))
  expect(page.find('[aria-haspopup=menu]').exists()).toBe(false)

  // `Screen` is shared by all tests, so the width is set back at the end.
  Screen.lt.md = true
  await flushPromises()
  expect(page.find('[aria-label="Actions: Daria"]').exists()).toBe(true)
  Screen.lt.md = false
})
