/*
 * Tests the billing form by its fields and by the events it emits to its parent. `open` mounts it
 * and waits until loading has ended, while `command` triggers a save in the way a parent does.
 * Each test signs in first if it needs an account's stored details, and replaces single replies
 * with `answerRequests` while `answer` handles the rest. Several tests hold a reply back to check
 * what happens if the client saves, leaves or chooses something else in the meantime.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import TypeaheadSelect from '@/design-system/controls/TypeaheadSelect.vue'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { BillingInfo } from '.'
import { getUserDefaultPhoneCountryCode } from './billingRules'

const { answer, signIn } = useLocalBackend()
/**
 * Serves both as the key of a canned reply and as the name to look for among the recorded
 * requests.
 */
const saving = 'POST /rest/v2/client/saveTabBillingInfo'
const forBooking = { ownDetails: true, bookingWizardTemplate: true }

let form: VueWrapper
beforeEach(() => {
  // The mocks keep real notices off the page. They return a function, so that a caller can still
  // call the result.
  for (const kind of ['success', 'error'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

const loaded = () => vi.waitFor(() => expect(form.find('.q-skeleton').exists()).toBe(false))
async function open(props: Record<string, unknown>) {
  form = await mountApp(BillingInfo, { props })
  await loaded()
}
/**
 * The label only has to start with the text. `get` throws if no field matches.
 */
const field = (label: string) => form.get<HTMLInputElement>(`input[aria-label^="${label}"]`)
/**
 * Finds tabs as well as buttons, and gives undefined if there is none, so tests can also check
 * that one is absent.
 */
const button = (text: string) => form.findAll('button, .q-tab').find((one) => one.text() === text)
const command = (name: string) => (form.vm.$.exposed as { emit(name: string): void }).emit(name)
/**
 * The payload of the latest event, or undefined if the event was never emitted.
 */
const last = (event: string) => form.emitted(event)?.at(-1)?.[0]

it('has no unsaved changes after loading, and remembers the billing method that was saved', async () => {
  await signIn('client')
  await open(forBooking)
  expect(field('Last Name').element.value).toBe('Lindqvist')
  // Filling the form with loaded details must not count as a change by the client.
  expect([button('Save changes'), form.emitted('validationError')]).toEqual([undefined, undefined])

  await form.get('[data-tst="BILLING_LEGAL"]').trigger('click')
  // Choosing the other method is itself a change, but it marks only the legal tab as unsaved.
  expect(['selectedMethod', 'legalDirty', 'personalDirty'].map(last)).toEqual(['LGL', true, false])
  await form.get('#billing-legal-save-dirty-changes button').trigger('click')
  await vi.waitFor(() => expect(form.emitted('saved')).toEqual([[true]]))

  // The method saved above wins over the `billingMethod` that the parent passes.
  await open({ ...forBooking, billingMethod: 'PRSN' })
  expect(['selectedMethod', 'legalDirty'].map(last)).toEqual(['LGL', false])
  expect(button('Save changes')).toBeUndefined()

  // With a company benefit, neither the saved method nor the passed one counts: both are "LGL",
  // yet the form selects "PRSN" and hides the other tab.
  await open({ ...forBooking, isCompanyBenefit: true, billingMethod: 'LGL' })
  expect(last('selectedMethod')).toBe('PRSN')
  expect(form.text()).not.toContain('Legal entity')
})

it('returns unknown fields unchanged, sends incomplete details as null, and reports a failed save', async () => {
  await signIn('client')
  // The form has to send back `id` unchanged, together with the city typed below.
  const person = { id: 7, name: 'Maya', surename: 'L', countryId: 'SE', address: 'Storgatan 1' }
  const replies = {
    'GET /rest/v2/client/loadBillingInfoPersonTab': person,
    'GET /rest/v2/client/loadBillingInfoLegalTab': { company: 'Half' },
    [saving]: new TypeError('offline'),
  }
  const asked = answerRequests(replies, answer)
  await open(forBooking)
  await field('City').setValue('Lund')
  await button('Save changes')!.trigger('click')

  // A failed save is still announced, with false, so the parent isn't left waiting.
  await vi.waitFor(() => expect(form.emitted('saved')).toEqual([[false]]))
  expect(asked.find(({ request }) => request === saving)?.body).toMatchObject({
    person: { ...person, city: 'Lund', phoneNumber: '', isPreferredBillingMethod: true },
    legal: null,
  })
  // The changes are still unsaved, so the client can try again.
  expect(button('Save changes')).toBeDefined()
})

it('emits "validationError" for missing details, and for details that couldn’t be loaded', async () => {
  await signIn('no-billing')
  await open({ ownDetails: true })
  command('save')
  await vi.waitFor(() => expect(form.emitted('validationError')).toHaveLength(2))
  // Missing details stop the save before it starts, so not even a failure is announced.
  expect(form.emitted('saved')).toBeUndefined()
  await vi.waitFor(() => expect(form.get('.q-field--error').text()).toContain('First Name'))

  await signIn('client')
  // One of the two tabs failing to load is enough for a "validationError".
  answerRequests({ 'GET /rest/v2/client/loadBillingInfoLegalTab': new TypeError('offline') }, answer)
  await open(forBooking)
  expect(form.emitted('validationError')).toHaveLength(1)
  answerRequests({}, answer)
  await button('Retry')!.trigger('click')
  await loaded()
  // The retry adds no further error, and the newly loaded details don't count as changed.
  expect([form.emitted('validationError')?.length, last('personalDirty')]).toEqual([1, false])
  expect(field('First Name').element.value).toBe('Maya')
})

it('copies the profile’s address while the box is ticked', async () => {
  await signIn('client')
  await open({ ownDetails: true })
  await form.get('.q-checkbox').trigger('click')
  await vi.waitFor(() => expect(field('City').element.value).toBe('Sector 2'))
  expect(field('Address').element.disabled).toBe(true)

  await form.get('.q-checkbox').trigger('click')
  // Unticking brings back the client's own address instead of leaving the copied one or empty
  // fields.
  expect(['City', 'Address'].map((label) => field(label).element.value)).toEqual([
    'Cluj-Napoca',
    'Strada Teilor 12',
  ])
})

const profile = { name: 'Nora', surename: 'Lind', countryId: 'SE', city: 'Lund', address: 'Storgatan 1' }

it('saves the profile’s address if it is still being copied, and nothing if the copy fails', async () => {
  await signIn('client')
  let copy = laterReply()
  // The arrow function reads `copy` at each request, so the second half of the test can put a new
  // held reply into the same variable.
  const asked = answerRequests({ 'GET /rest/v2/client/similarPersonDetails': () => copy.reply() }, answer)
  await open({ ownDetails: true })
  await form.get('.q-checkbox').trigger('click')
  expect(last('personalDirty'), 'the details must be saved before a booking').toBe(true)
  // The save is requested before the address has arrived. It has to wait for the copy and then
  // send the copied values.
  command('save')
  copy.arrive(profile)
  await vi.waitFor(() => expect(form.emitted('saved')).toEqual([[true]]))
  expect(asked.find(({ request }) => request === saving)?.body).toMatchObject({ person: profile })

  copy = laterReply()
  // The box is still ticked from the first half. One click unticks it, and the next one starts a
  // new copy.
  await form.get('.q-checkbox').trigger('click')
  await form.get('.q-checkbox').trigger('click')
  command('save')
  copy.arrive(new TypeError('offline'))
  await vi.waitFor(() => expect(notify.error).toHaveBeenCalled())
  // Gives a save that was sent by mistake the chance to appear before the requests are counted.
  await flushPromises()
  // This one is the save from the first half.
  expect(asked.filter(({ request }) => request === saving)).toHaveLength(1)
})

it('saves the profile’s address for a client who leaves while it is still being copied', async () => {
  await signIn('client')
  const copy = laterReply()
  // The save isn't sent to the local back end, which could still be storing it when the next test begins.
  const replies = { 'GET /rest/v2/client/similarPersonDetails': copy.reply, [saving]: true }
  const asked = answerRequests(replies, answer)
  await open({ ownDetails: true })
  await form.get('.q-checkbox').trigger('click')
  command('save')
  // The form is gone before the address arrives, so the pending save has to finish without it.
  form.unmount()
  copy.arrive(profile)
  const saved = () => asked.find(({ request }) => request === saving)?.body
  await vi.waitFor(() => expect(saved()).toMatchObject({ person: profile }))
})

it.each([{}, forBooking])('locks only the fields that were copied from the profile (%o)', async (props) => {
  await signIn('client')
  // The surname and the address are missing here. Those fields must stay open, or the client
  // couldn't complete the details.
  const copied = { name: 'Nora', countryId: 'SE' }
  answerRequests({ 'GET /rest/v2/client/similarPersonDetails': copied }, answer)
  await open({ ownDetails: true, ...props })
  await form.get('.q-checkbox').trigger('click')
  await vi.waitFor(() => expect(field('First Name').element.value).toBe('Nora'))
  const labels = ['First Name', 'Last Name', 'State', 'City', 'Address']
  expect(labels.map((label) => field(label).element.disabled)).toEqual([true, false, false, false, false])
})

it('ignores late counties of a country that is no longer selected', async () => {
  await signIn('no-billing')
  await open(forBooking)
  const [late, asked] = [laterReply(), 'POST /rest/v2/user/details/getFilteredDDL']
  const select = (place: number) => form.findAllComponents(TypeaheadSelect)[place]!
  answerRequests({ [asked]: late.reply })
  await select(0).setValue('FR')
  // Lets the request for the French counties start while the held reply is still in place.
  // Otherwise the local back end would answer it.
  await new Promise((resolve) => setTimeout(resolve))
  answerRequests({}, answer)
  await select(0).setValue('RO')
  await vi.waitFor(() => expect(select(1).props('options')).toHaveLength(42))

  late.arrive([{ code: '75', name: 'Paris' }])
  // A correct form shows no change that could be awaited, so the test gives the late reply a
  // moment to do harm.
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(select(1).props('options')).toHaveLength(42)
})

it('replaces names that the browser filled in by codes once the counties and cities arrive', async () => {
  await signIn('no-billing')
  await open(forBooking)
  // The names are entered while no country is selected, so there is no list yet in which to look
  // up their codes.
  await field('State').setValue('Bucuresti')
  await field('City').setValue('Sector 3')
  await form.getComponent(TypeaheadSelect).setValue('RO')
  const values = () => form.findAllComponents(TypeaheadSelect).map((select) => select.props('modelValue'))
  // "Bucuresti" becomes "B" and "Sector 3" becomes "SECTOR3". Only the first three selects matter
  // here: country, state and city.
  await vi.waitFor(() => expect(values().slice(0, 3)).toEqual(['RO', 'B', 'SECTOR3']))
})

it('keeps a typed state in a country whose states aren’t offered as a list', async () => {
  await signIn('no-billing')
  await open(forBooking)
  await field('State').setValue('Bayern')
  const states = [{ code: 'BY', name: 'Bayern' }]
  const asked = answerRequests({ 'POST /rest/v2/user/details/getFilteredDDL': states }, answer)
  await form.getComponent(TypeaheadSelect).setValue('DE')
  await new Promise((resolve) => setTimeout(resolve, 20))
  // The states were requested, so the reply did offer "BY" for "Bayern". The typed name must
  // survive that.
  expect(asked).toHaveLength(1)
  expect(field('State').element.value).toBe('Bayern')
})

it('gives a new client’s details to the parent component, without verifying or saving them', async () => {
  const asked = answerRequests({}, answer)
  await open({ isInstantClient: true })
  // Nothing has been entered yet, so the command leads to an error that names the tab to complete.
  command('saveInstantClient')
  expect(notify.error).toHaveBeenCalledWith(
    expect.objectContaining({ text: expect.stringContaining('Person tab') }),
  )

  const legal = { company: 'Alba SRL', taxID: 'RO1', clientLegalCountryID: 'DE', address: 'Am Markt 2' }
  await form.setProps({ predefinedClientDetails: { legal } })
  await button('Legal entity')!.trigger('click')
  expect(form.text()).toContain('Bank details')
  await field('Phone number').setValue('0712345678')
  // For a new client, a typed number must not bring up the verification.
  expect(button('Validate phone number')).toBeUndefined()
  await field('Phone number').setValue('')
  command('saveInstantClient')

  // The person tab was left empty and becomes null, while the emptied phone number is sent as an
  // empty string.
  expect(last('saved')).toMatchObject({
    person: null,
    legal: { ...legal, phoneCountryCode: null, phoneNumber: '' },
  })
  expect(asked.filter(({ request }) => request.includes('/client/'))).toEqual([])
})

// The argument is a language, not a country: "uk" is Ukrainian and gets no suggestion, while "en"
// gets the British code.
it.each([
  ['en', 'United Kingdom (+44)'],
  ['el', 'Greece (+30)'],
  ['ro', 'Romania (+40)'],
  ['uk', ''],
])('suggests a dial code for %s', (locale, dialCode) => {
  expect(getUserDefaultPhoneCountryCode(locale)).toBe(dialCode)
})
