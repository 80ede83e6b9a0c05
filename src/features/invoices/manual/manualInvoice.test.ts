/*
 * Checks the two dialogs for manual invoices, one for the invoice and one for a client without an
 * account, mostly by what they send when saved. `open` signs in, sets up the replies and mounts a
 * dialog, and its `saved` returns the bodies of the save requests so far. Given replies replace
 * single answers of the local back end, which handles the rest. Tests wait with `shows` before
 * they act, because the dialogs load their data after mounting and `tap` doesn't wait for a
 * button.
 */
import { DOMWrapper, flushPromises, type VueWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { personById } from '../../../../backend/people/records'
import { askAs } from '../../../../tests/support/askBackend'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { notify } from '@/core/notices/notify'
import QPemixSelectLegacy from '@/design-system/controls/QPemixSelectLegacy.vue'
import TypeaheadSelect from '@/design-system/controls/TypeaheadSelect.vue'
import { DialCodeSelect } from '@/features/phoneValidation'
import { invoiceOf, newDraft } from './invoiceDraft'
import ModalAddInstantClient from './ModalAddInstantClient.vue'
import ModalAddInvoice from './ModalAddInvoice.vue'

const backend = useLocalBackend()
const page = new DOMWrapper(document.body)
/**
 * Ids of two clients in the local back end who have no account, so their summaries come from the
 * path below.
 */
const [person, company] = [700_001, 700_002]
const summaryPath = (id: number) => `GET /rest/v2/client/billingInfo/instantUserDetails/${id}`
/**
 * Details of both kinds let the user choose between the person and her company. A new invoice
 * starts with the company.
 */
const bothDetails = { personDetails: ['Ana Pop'], companyDetails: ['Pop SRL'] }

const shows = (text: string) => vi.waitFor(() => expect(page.text()).toContain(text))
const field = (label: string) => page.get<HTMLInputElement>(`input[aria-label="${label}"]`)
/**
 * `place` counts the selects from the top of the dialog: in the invoice dialog, 0 is the client
 * and 1 the currency.
 */
const select = (dialog: VueWrapper, place: number, value: unknown) =>
  dialog.findAllComponents(QPemixSelectLegacy)[place]!.setValue(value)
/**
 * Matches the whole text or `aria-label`. The last match is taken, so while the client dialog is
 * open above the invoice, "Save" means the client's. It throws if there is no such button.
 */
const tap = (label: string) =>
  page
    .findAll('button')
    .findLast((button) => [button.text(), button.attributes('aria-label')].includes(label))!
    .trigger('click')

/**
 * Answers requests like the back end, but the reply to the first save of an invoice is lost. `meanwhile` handles that
 * save.
 */
function lostReply(meanwhile: (save: Request) => unknown) {
  let isLost = false
  return async (request: Request) => {
    if (isLost || !request.url.includes('createInstant')) return backend.answer(request)
    // Set before the wait, so that only one save is lost even if another arrives while `meanwhile`
    // runs.
    isLost = true
    await meanwhile(request)
    // `fetch` rejects with a `TypeError` when the network fails, so the dialog can't tell whether
    // the invoice was stored.
    throw new TypeError('offline')
  }
}

/**
 * Stores the invoice and reverses it at once. `findIssued` ignores reversed invoices, so it must
 * not take this one for the lost save.
 */
async function issueAndReverse(save: Request) {
  const id = await (await backend.answer(save)).json()
  await askAs(backend, 'specialist')(`/rest/v2/appointment/${id}/refundInstantOffline`)
}

/** Stores four invoices that each differ in one field from the invoice that was sent. That invoice isn't stored. */
async function storeSimilar(save: Request) {
  const { url } = save
  const sent = await save.json()
  // None of these changes the start. `findIssued` first picks invoices by their start, so all four
  // get as far as the comparison of values.
  const differences = [
    { description: 'By phone' },
    { paymentTypeCode: 'Card' },
    { price: 150 },
    { endDate: sent.endDate + 60_000 },
  ]
  for (const difference of differences)
    await askAs(backend, 'specialist')(new URL(url).pathname, { ...sent, ...difference })
}

async function open(
  component: typeof ModalAddInvoice | typeof ModalAddInstantClient,
  props = {},
  replies = {},
  answer = backend.answer,
) {
  // Signing in comes before `answerRequests`, so its request isn't recorded.
  await backend.signIn('specialist')
  const asked = answerRequests(replies, answer)
  const dialog = await mountApp(component, { props })
  // Filters the record at each call, so it can be polled. It covers saves of invoices and of
  // clients, in the order they were sent.
  const saved = () =>
    asked.filter(({ request }) => /createInstant|addOrUpdate/.test(request)).map(({ body }) => body)
  return { dialog, saved }
}

it('a new invoice starts at the full hour one day ago, and takes its duration from the settings', () => {
  // Months count from 0, so this is 6 May, 14:40. A day earlier, cut to the hour, is 5 May, 14:00,
  // and 75 minutes later it is 15:15.
  vi.setSystemTime(new Date(2031, 4, 6, 14, 40))
  const draft = newDraft({ defaultPrice: 200, appDuration: 75 })
  expect(invoiceOf(draft, false)).toMatchObject({
    price: '200.00',
    startDate: new Date(2031, 4, 5, 14).getTime(),
    endDate: new Date(2031, 4, 5, 15, 15).getTime(),
  })
})

it("saves once, made out to the client's company, with the minimum price in the chosen currency", async () => {
  const { dialog, saved } = await open(ModalAddInvoice)
  await shows('Customer paid with')
  expect(field('Price').element.value).toBe('320.00')
  await select(dialog, 0, company)
  await shows('Bulevardul Teilor 3')
  await select(dialog, 1, 'RON')

  // Both taps come before the first save can finish, so the dialog itself must stop the second
  // one.
  await Promise.all([tap('Save'), tap('Save')])
  await vi.waitFor(() => expect(dialog.emitted('invoiceAdded')).toHaveLength(1))
  // The price was 320.00 before "RON" was chosen. "LGL" means that the invoice is for the company.
  expect(saved()).toMatchObject([{ clientID: company, instant: true, billingType: 'LGL', price: 50 }])
})

it('stays made out to the person, not to her company, after a correction of the client’s details', async () => {
  const { dialog, saved } = await open(ModalAddInvoice, {}, { [summaryPath(person)]: bothDetails })
  await shows('Customer paid with')
  await select(dialog, 0, person)
  await shows('Pop SRL')
  // The first radio button stands for the person. The company was preselected, so this is the
  // choice that must survive the edit.
  await page.get('.q-radio').trigger('click')
  await tap('Edit')
  // The address of a saved client can't be changed, so a disabled field shows that the client's
  // details have loaded.
  await vi.waitFor(() => expect(field('New Client email address *').element.disabled).toBe(true))
  await tap('Save')
  // The client dialog must be gone before the next "Save", which would otherwise press its button
  // again.
  await vi.waitFor(() => expect(dialog.findComponent(ModalAddInstantClient).exists()).toBe(false))
  await shows('Pop SRL')
  await tap('Save')
  // Only the last save is the invoice. The one before it is the client.
  await vi.waitFor(() => expect(saved().at(-1)).toMatchObject({ clientID: person, billingType: 'PRSN' }))
})

it('saves a new invoice only once the client’s billing details have arrived or failed to load', async () => {
  const replies = {
    [summaryPath(company)]: laterReply().reply,
    [summaryPath(person)]: new TypeError('offline'),
  }
  const { dialog, saved } = await open(ModalAddInvoice, {}, replies)
  await shows('Customer paid with')
  await select(dialog, 0, company)
  await tap('Save')
  await select(dialog, 0, person)
  await shows('Retry')
  await tap('Save')
  // `toMatchObject` also compares the length of an array, so the tap made during loading sent
  // nothing.
  await vi.waitFor(() => expect(saved()).toMatchObject([{ clientID: person }]))
})

it('saves an edited invoice while the client’s billing details are loading', async () => {
  // An edited invoice keeps its stored billing type, so saving needn't wait for the summary, which
  // never arrives here.
  const stored = { id: 7, clientID: company, billingType: 'LGL', startDate: 0, endDate: 60_000 }
  const replies = {
    [summaryPath(company)]: laterReply().reply,
    'GET /rest/v2/customerInvoice/byAppUuid/a1': stored,
  }
  const { saved } = await open(ModalAddInvoice, { appId: 'a1' }, replies)
  await shows('Customer paid with')
  await tap('Save')
  await vi.waitFor(() => expect(saved()).toMatchObject([stored]))
})

// The last column lists the `id` in each save request. New invoices have none, so only the number
// of entries matters: one entry means that the second tap sent no save.
it.each([
  ["doesn't save again if the invoice was stored", backend.answer, [undefined]],
  ['saves again if only similar invoices are stored', storeSimilar, [undefined, undefined]],
  ['saves again if the stored invoice was reversed', issueAndReverse, [undefined, undefined]],
])('after a save without a reply, %s', async (_, meanwhile, ids) => {
  const { dialog, saved } = await open(ModalAddInvoice, {}, {}, lostReply(meanwhile))
  await shows('Customer paid with')
  await select(dialog, 0, person)
  await shows('Strada Școlii 14')
  await tap('Save')
  // The event is expected after both taps in all three cases, so it can't show whether an invoice
  // was sent twice.
  await vi.waitFor(() => expect(dialog.emitted('invoiceAdded')).toHaveLength(1))
  await tap('Save')
  await vi.waitFor(() => expect(dialog.emitted('invoiceAdded')).toHaveLength(2))
  expect(saved().map((body) => (body as { id?: number }).id)).toEqual(ids)
})

it('saves an edited invoice only after it has loaded, and keeps its price and billing type', async () => {
  // The start is at 01:47 UTC and the session lasts 50 minutes. Rounding to the full hour, or a
  // default duration, would therefore show up in the saved invoice.
  const session = { startDate: 1_000_000_020_000, endDate: 1_000_003_020_000, title: 'Talk', price: 275 }
  const stored = {
    ...session,
    clientID: person,
    billingType: 'PRSN',
    currency: 'RON',
    paymentTypeCode: 'Card',
  }
  // Stored before `open` begins to record, so it isn't among the saves counted below.
  const reply = await askAs(backend, 'specialist')(
    '/rest/v2/appointment/action/createInstantOfflineInvoice',
    {
      ...stored,
      instant: true,
    },
  )
  const appId = await reply.json()
  // Only the first load fails. After that the mock returns nothing, and the test relies on the
  // back end to answer the retry.
  const details = vi.fn().mockReturnValueOnce(new TypeError('offline'))
  const { saved } = await open(
    ModalAddInvoice,
    { appId },
    { [`GET /rest/v2/customerInvoice/byAppUuid/${appId}`]: details, [summaryPath(person)]: bothDetails },
  )
  await shows('Retry')
  // The invoice hasn't loaded yet, so this tap must send nothing. Otherwise there would be two
  // saves at the end.
  await tap('Save')
  await tap('Retry')
  await shows('Pop SRL')
  await tap('Save')
  // "PRSN" must stay although the client has a company too, which would decide the type of a new
  // invoice.
  await vi.waitFor(() => expect(saved()).toMatchObject([{ ...stored, id: expect.any(Number) }]))
})

it('ignores late billing details of the previously selected client, and offers "Retry" after a failure', async () => {
  const late = laterReply()
  const failing = vi.fn().mockReturnValueOnce(new TypeError('offline'))
  const { dialog } = await open(
    ModalAddInvoice,
    {},
    { [summaryPath(company)]: late.reply, [summaryPath(person)]: failing },
  )
  await shows('Customer paid with')
  await select(dialog, 0, company)
  await select(dialog, 0, person)
  await shows('Retry')
  await tap('Retry')
  await shows('Strada Școlii 14')
  late.arrive(bothDetails)
  // Gives the late reply time to reach the page. Without this, the next check could pass too
  // early.
  await flushPromises()
  expect(page.text()).not.toContain('Pop SRL')

  // Without a client there are no billing details to choose from, so that part must disappear.
  await select(dialog, 0, null)
  expect(page.text()).not.toContain('Choose billing details')
})

it("doesn't let the specialist edit the billing details of a client who has an account", async () => {
  const { dialog } = await open(ModalAddInvoice)
  await shows('Customer paid with')
  await select(dialog, 0, backend.state.accounts.find((account) => account.case === 'client')!.id)
  const notice = vi.spyOn(notify, 'notice')
  await tap('Edit')
  expect(notice.mock.lastCall?.[0].text).toContain('You cannot edit the billing info')
  expect(dialog.findComponent(ModalAddInstantClient).exists()).toBe(false)
})

it('refuses a new client with an invalid email address', async () => {
  const { saved } = await open(ModalAddInstantClient)
  await field('New Client email address *').setValue('ana@')
  const error = vi.spyOn(notify, 'error')
  await tap('Save')
  expect(error.mock.lastCall?.[0].text).toContain('The email provided seems invalid')
  expect(saved()).toEqual([])
})

it('saves a new company’s phone number only after a dial code was chosen', async () => {
  const { dialog, saved } = await open(ModalAddInstantClient)
  await shows('Legal entity')
  await field('New Client email address *').setValue('office@example.com')
  await page.findAll('.q-tab')[1]!.trigger('click')
  for (const label of ['Company', 'Tax ID', 'Address']) {
    // Matches the start of the label, because a label can go on, as "Company *" does.
    await page.get(`input[aria-label^="${label}"]`).setValue('Alba 1')
  }
  await dialog.findAllComponents(TypeaheadSelect)[0]!.setValue('RO')
  await field('Phone number').setValue('0722123123')
  // Everything but the dial code is filled in, so the number is incomplete and nothing may be
  // sent.
  await tap('Save')
  expect(saved()).toEqual([])

  await dialog.getComponent(DialCodeSelect).setValue('Romania (+40)')
  await tap('Save')
  const legal = { phoneCountryCode: 'Romania (+40)', phoneNumber: '0722123123' }
  // The `id` is null because the client is new. The single entry shows that only the second tap
  // saved.
  await vi.waitFor(() => expect(saved()).toMatchObject([{ id: null, legal }]))
})

it('saves a client without an account only once, and only after the client’s details have loaded', async () => {
  // The first reply has no `id`. `withId` refuses such a record, since saving it would create a
  // second client, so the dialog offers "Retry".
  const details = vi.fn().mockReturnValueOnce({})
  const { dialog, saved } = await open(
    ModalAddInstantClient,
    { selectedClientId: company },
    { [`GET /rest/v2/client/billingInfo/instantUser/${company}`]: details },
  )
  await shows('Retry')
  await tap('Save')
  await tap('Retry')
  await shows('Company details')
  expect(field('New Client email address *').element.disabled).toBe(true)

  await field('Company *').setValue('Atelier Nou SRL')
  await Promise.all([tap('Save'), tap('Save')])
  await vi.waitFor(() => expect(dialog.emitted('instantClientAdded')).toEqual([[company]]))
  expect(saved()).toMatchObject([{ id: company, person: null }])
  // Reads the stored record itself. For a company, the back end keeps the company's name in
  // `firstName`.
  expect(personById(backend, company).firstName).toBe('Atelier Nou SRL')
})
