/*
 * Mounts the invoice lists and checks what they show, and which requests they send, as filters
 * change and requests fail. Each test sets up the replies with `answerRequests` before it mounts a
 * list, because a list asks for its rows as it opens. `choose` and `press` then act as the user
 * would, and `bodies` picks from the recorded requests what was sent to one path. Tests that need
 * realistic records sign in and let the local back end answer, while the others give fixed rows.
 */
import { DOMWrapper, flushPromises, type VueWrapper } from '@vue/test-utils'
import { describe, expect, it, vi } from 'vitest'
import { createRouter, createWebHistory } from 'vue-router'
import { notify } from '@/core/notices/notify'
import QPemixDatepicker from '@/design-system/controls/QPemixDatepicker.vue'
import QPemixSelectLegacy from '@/design-system/controls/QPemixSelectLegacy.vue'
import { createStore } from '@/store'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../tests/support/replies'
import AppointmentInvoices from './appointments/AppointmentInvoices.vue'
import OtherInvoices from './sales/OtherInvoices.vue'
import PlatformInvoices from './platform/PlatformInvoices.vue'
import StorePurchases from './platform/StorePurchases.vue'

const backend = useLocalBackend()

/**
 * Wraps the whole body, because Quasar renders menus and dialogs outside the element of the
 * mounted component.
 */
const page = () => new DOMWrapper(document.body)
const bodies = (asked: Asked[], path: string) =>
  asked.filter(({ request }) => request === path).map(({ body }) => body)

/**
 * Polls until an element matches, since menus and dialogs may appear late. The last match is
 * clicked, which prefers a dialog added at the end of the body. The default empty `text` fits
 * every element.
 */
async function press(selector: string, text = ''): Promise<void> {
  const target = await vi.waitUntil(() =>
    page()
      .findAll(selector)
      .findLast((one) => one.text().includes(text)),
  )
  await target.trigger('click')
  await flushPromises()
}

/**
 * Emits the event from the first control of the given type. For a date picker in the purchases
 * list, that is the start date.
 */
async function choose(
  view: VueWrapper,
  control: typeof QPemixSelectLegacy | typeof QPemixDatepicker,
  value: unknown,
) {
  view.findComponent(control).vm.$emit('update:modelValue', value)
  await flushPromises()
}

describe('the list of invoices for appointments', () => {
  const clientList = 'POST /rest/v2/appointment/info/client/getAppsForAnalytics'
  const specialistList = 'POST /rest/v2/appointment/info/specialist/getAppsWithInvoices'
  const row = { id: 'a', date: 1, status: 'CLOSED', partner: 'Andrei', showInvoices: true }

  it('shows the rows for the latest filter, and keeps them after a failure', async () => {
    const older = laterReply()
    const lost = new TypeError('No network')
    // The four loads take these in order: the first fails, the retry waits for `older.arrive`, the
    // choice of 2001 gets two rows, and the last choice fails.
    const replies = [lost, older.reply(), [row, { id: 'b', partner: 'Unlisted' }], lost]
    const asked = answerRequests({ [clientList]: () => replies.shift(), '*': [] })
    const view = await mountApp(AppointmentInvoices)
    // A failed load mustn't look like an empty list.
    expect(view.text()).not.toContain('No data')

    await press('button', 'Retry')
    await choose(view, QPemixSelectLegacy, 2001)
    // The reply to the retry comes after the rows for 2001, so it is outdated and must be dropped.
    older.arrive([{ ...row, partner: 'Older' }])
    await choose(view, QPemixSelectLegacy, null)
    // The last load has failed, so "Retry" appears together with the row that was loaded for 2001.
    expect(view.text()).toMatch(/Retry.*Andrei/)
    expect(view.text()).not.toMatch(/Older|Unlisted/)
    expect(bodies(asked, clientList).map((body) => Object(body).partner)).toEqual([
      undefined,
      undefined,
      2001,
      null,
    ])
  })

  it('exports only the invoices that fit the filter, so the button waits for them', async () => {
    const late = laterReply()
    const replies = [[row], late.reply(), new TypeError('No network')]
    answerRequests({ [specialistList]: () => replies.shift(), '*': [] })
    const view = await mountApp(AppointmentInvoices, { props: { userRole: 'prov' } })
    // Looks the button up again at each call, so it reads the state after the latest change.
    const canExport = () => !view.findAll('button').find((one) => one.text() === 'Export')!.element.disabled
    expect(canExport()).toBe(true)
    await choose(view, QPemixDatepicker, 1000)
    expect(canExport()).toBe(false)
    late.arrive([row])
    await flushPromises()
    expect(canExport()).toBe(true)
    await choose(view, QPemixDatepicker, 2000)
    // After a failure the earlier rows stay in the list, but they don't belong to the new filter,
    // so exporting stays off.
    expect(canExport()).toBe(false)
  })

  it('adds the e-invoice columns once the licence is loaded', async () => {
    answerRequests({ [specialistList]: [row], '*': [] })
    const store = createStore()
    const view = await mountApp(AppointmentInvoices, { store, props: { userRole: 'prov' } })
    expect(view.text()).not.toContain('E-Invoice')
    // The licence changes after mounting, so the test fails if the columns are worked out just
    // once.
    store.commit('userInfo/updateLicensedInRo', true)
    await flushPromises()
    expect(view.text()).toMatch(/Invoice type.*E-Invoice/)
  })

  it('shows a menu only in rows that have actions', async () => {
    // The rows differ only in `id` and `isFree`, and just one of the two may have a menu.
    answerRequests({ [specialistList]: [row, { ...row, id: 'b', isFree: true }], '*': [] })
    const view = await mountApp(AppointmentInvoices, { props: { userRole: 'prov' } })
    expect(view.findAll('[aria-haspopup=menu]')).toHaveLength(1)
  })

  it('shows a new invoice even if its day is before the first day of the list', async () => {
    await backend.signIn('specialist')
    answerRequests({}, backend.answer)
    const view = await mountApp(AppointmentInvoices, { props: { userRole: 'prov' } })
    // Makes the list start today. A new invoice starts 24 hours ago by default, so its day comes
    // before that.
    for (const field of view.findAllComponents(QPemixDatepicker))
      field.vm.$emit('update:modelValue', Date.now())
    ;(view.vm as unknown as { addInvoice(): void }).addInvoice()
    // The first select is the list's own filter, so the second one belongs to the dialog. It is
    // polled for because the dialog isn't there at once.
    const dialog = await vi.waitUntil(() => view.findAllComponents(QPemixSelectLegacy)[1])
    dialog.vm.$emit('update:modelValue', 700_001)
    // The client's address shows that the billing details have arrived. Until then, a new invoice
    // can't be saved.
    await vi.waitUntil(() => page().text().includes('Strada Școlii 14'))
    await press('button', 'Save')
    await vi.waitFor(() => expect(view.text()).toContain('Instant'))
  })

  it('keeps the typed reason if the refund request fails', async () => {
    const path = 'POST /rest/v2/appointment/info/requestMoneyBack'
    // The first request fails and the second succeeds, which matches the last two presses of "OK".
    const replies = [new TypeError('No network'), true]
    const asked = answerRequests({
      [clientList]: [{ ...row, canGetMoneyBack: true }],
      [path]: () => replies.shift(),
      '*': [],
    })
    const success = vi.spyOn(notify, 'success')
    await mountApp(AppointmentInvoices)
    await press('[aria-haspopup=menu]')
    await press('[role=menuitem]', 'Request Money Back')

    // The reason is still empty, so "OK" must not send a request.
    await press('.confirmation button', 'OK')
    expect(bodies(asked, path)).toEqual([])
    await page().findAll('textarea').at(-1)!.setValue('No sound')
    await press('.confirmation button', 'OK')
    // Nothing is typed again before this press. The same text in both requests shows that the
    // reason was kept.
    await press('.confirmation button', 'OK')
    expect(bodies(asked, path)).toEqual(Array(2).fill({ id: 'a', data: 'No sound' }))
    expect(success).toHaveBeenCalledExactlyOnceWith({ text: 'Your request was sent.' })
  })
})

// The last two columns are the ranges of the second and the first page. Ten rows per page give
// 11–20, and 25 give 26–50.
it.each([
  ['appointments', AppointmentInvoices, '11–20', '1–10'],
  ['other purchases', OtherInvoices, '11–20', '1–10'],
  ['the platform’s invoices', PlatformInvoices, '26–50', '1–25'],
  ['purchases in the platform’s store', StorePurchases, '26–50', '1–25'],
])('the list of %s returns to its first page only when a filter changes', async (_, list, second, first) => {
  // One set of 60 rows answers every request, so each row carries fields that different lists
  // need.
  const rows = Array.from({ length: 60 }, (_, id) => ({ id, date: 1, status: 'CLOSED', showInvoices: true }))
  answerRequests({ '*': rows })
  const view = await mountApp(list)
  await press('[aria-label="Next page"]')
  // A new rendering without a changed filter must leave the user on the second page.
  view.vm.$forceUpdate()
  await flushPromises()
  expect(view.text()).toContain(`${second} of 60`)
  await choose(view, QPemixDatepicker, 1000)
  expect(view.text()).toContain(`${first} of 60`)
})

it('filters the platform’s invoices by number without a request', async () => {
  await backend.signIn('specialist')
  const asked = answerRequests({}, backend.answer)
  const view = await mountApp(PlatformInvoices)
  await vi.waitFor(() => expect(view.text()).toContain('Commission'))
  const options = view.getComponent(QPemixSelectLegacy).props('options')
  expect(options).toHaveLength(3)

  await choose(view, QPemixSelectLegacy, options[0]?.value)
  expect(view.text()).toContain('Credit cashed out')
  expect(view.text()).not.toContain('Commission')
  // Opening the list sent the only request. Signing in doesn't count, because it came before
  // `answerRequests`.
  expect(asked).toHaveLength(1)
})

describe('the list of purchases in the platform’s store', () => {
  const list = 'POST /rest/v2/specialist/paid-pemix-invoices'

  it('sends the default dates of the filter as ISO texts, but a day that the user has picked as a number', async () => {
    const asked = answerRequests({ [list]: [] })
    await choose(await mountApp(StorePurchases), QPemixDatepicker, 1000)
    // A `Date` becomes an ISO text in JSON, while epoch milliseconds stay a number. After the
    // pick, only the start date is a number.
    const text = expect.stringMatching(/^\d{4}-.+Z$/)
    expect(bodies(asked, list)).toEqual([
      { startDate: text, endDate: text },
      { startDate: 1000, endDate: text },
    ])
  })

  // Only the return from "stripe" is expected to ask for the order's verification. After
  // "directtransfer" the purchase stays unpaid and the credit stays 120.
  it.each([
    ['stripe', 'PAID', 85],
    ['directtransfer', 'UNPAID', 120],
  ])('after the user has paid with "%s", shows the purchase as %s', async (provider, shown, credit) => {
    // The replies share this variable: the verification sets it to "PAID", and later requests for
    // the list and the credit then answer differently.
    let status = 'UNPAID'
    answerRequests({
      [list]: () => [{ id: 'o', product: 'Start', date: 1, price: 45, status }],
      'GET /rest/v2/user/details/credits': () => ({ credit: status === 'PAID' ? 85 : 120 }),
      'GET /rest/v2/appointment/info/verifyBookingOrder/o': () => (status = 'PAID'),
      '*': {},
    })
    const router = createRouter({
      history: createWebHistory(),
      routes: [{ path: '/', component: StorePurchases }],
    })
    // The query must be in place before mounting, because the page reads it to learn which payment
    // the user returns from.
    await router.push(`/?rediFrom=${provider}&purchase=PACK&orderId=o`)
    const store = createStore()
    // Loads a credit of 120 before the page opens. A later 85 therefore proves that the credit was
    // loaded again after the verification.
    await store.dispatch('userCredits/getUserCredits')
    const view = await mountApp(StorePurchases, { router, store })
    await flushPromises()
    expect(store.state.userCredits.userCredits.credit).toBe(credit)
    // "UNPAID" contains "PAID", so the optional prefix is needed to tell them apart.
    expect(/(UN)?PAID/.exec(view.text())?.[0]).toBe(shown)
  })
})
