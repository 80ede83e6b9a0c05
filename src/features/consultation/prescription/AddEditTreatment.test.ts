/*
 * Types into the mounted drug form, searches with Enter, and checks what the fields show and what
 * reaches the store. A choice in one field unlocks or narrows the next, so the tests work
 * downwards: `search` sends the text, then `chosen` waits until an option is displayed. A local
 * backend with a signed-in specialist answers the requests, except those that a test answers
 * itself to fix the results, delay a reply or make it fail.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { hint } from '@/core/notices/hint'
import { createStore } from '@/store'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import AddEditTreatment from './AddEditTreatment.vue'

const backend = useLocalBackend()
/**
 * Queries start at the body, so they also reach what is rendered outside the mounted component's
 * own element.
 */
const page = new DOMWrapper(document.body)
/**
 * Looks the field up anew on each call, because a search can turn a text field into a select, and
 * a kept wrapper would point to the old element.
 */
const field = (place: number) => page.findAll('.q-field')[place]!
const [dci, form, concentration] = [0, 1, 2]
const save = () => page.get('[data-tst-field=SAVE]').trigger('click')
const dciSearch = 'GET /api/medical-service/catalog/drug/dci'

async function search(place: number, text: string) {
  field(place).get('input').element.focus()
  await field(place).get('input').setValue(text)
  await field(place).get('input').trigger('keydown.enter')
  await flushPromises()
}
/**
 * `get` throws while no option is displayed, so `waitFor` tries again until there is one.
 */
const chosen = (place: number) => vi.waitFor(() => field(place).get('.q-field__native > span').text())

beforeEach(() => backend.signIn('specialist'))

it('adds a new drug if none is selected, and chooses a single search result automatically', async () => {
  const store = createStore()
  const notice = vi.spyOn(hint, 'notice')
  await mountApp(AddEditTreatment, { store })
  expect(field(form).classes()).toContain('q-field--disabled')

  await search(dci, 'melat')
  expect(await chosen(dci)).toBe('Melatonin')
  await vi.waitFor(() => expect(field(dci).element.contains(document.activeElement)).toBe(true))
  // Nothing is found for "syrup", and `notifyNoResult` empties this field. In the other fields, a
  // text without results stays.
  await search(form, 'syrup')
  await vi.waitFor(() => expect(notice.mock.lastCall?.[0].text).toContain('did not provide any result'))
  expect(field(form).get('input').element.value).toBe('')

  await search(form, '')
  await chosen(form)
  // The concentration is still empty, and `isComplete` needs all three fields, so this click only
  // brings a notice.
  await save()
  expect(notice.mock.lastCall?.[0].text).toContain('mandatory')

  await search(concentration, '')
  await chosen(concentration)
  // Both clicks are dispatched before Vue renders again, so disabling the button in the page can't
  // stop the second one. The array below must match in length, so a drug that was added twice
  // would fail.
  await Promise.all([save(), save()])
  expect(store.state.appointments.treatment).toMatchObject([
    { dciCode: 'Melatonin', concentration: { label: '2 mg', id: expect.any(Number) }, fromList: true },
  ])
})

it('clears the pharmaceutical form when the user searches for another substance', async () => {
  await mountApp(AddEditTreatment)
  await search(dci, 'melat')
  await chosen(dci)
  await search(form, '')
  await chosen(form)
  await field(dci).get('[aria-label="Try another search"]').trigger('click')
  // The searched field goes back to a text field, and `set` resets those below it, so no select is
  // left.
  expect(page.findAll('.q-select')).toEqual([])
  expect(field(form).get('input').element.value).toBe('')
})

it('ignores a search’s reply once the user types something else, and hides the spinner after a failure', async () => {
  const late = laterReply()
  const replies = [late.reply(), new TypeError('No network')]
  answerRequests({ [dciSearch]: () => replies.shift() })
  await mountApp(AddEditTreatment)
  await search(dci, 'sert')
  expect(field(dci).find('.q-spinner').exists()).toBe(true)
  // Typing makes `latest` forget the running search. If its reply still counted, "Sertraline"
  // wouldn't fit "melat", and `offer` would empty the field.
  await field(dci).get('input').setValue('melat')
  late.arrive({ dciCodes: [{ code: 'Sertraline', name: 'Sertraline' }] })
  await flushPromises()
  expect(field(dci).get('input').element.value).toBe('melat')
  await search(dci, 'melat')
  expect(field(dci).find('.q-spinner').exists()).toBe(false)
})

// Each row has the typed text, the only option found and the displayed choice. "Escitalopram"
// doesn't begin with "citalopram", so it isn't chosen. "N06AB06" fits by its code, and an empty
// text fits any option.
it.each([
  ['sertralina', 'Sertralină', 'Sertralină'],
  ['citalopram', 'Escitalopram', ''],
  ['N06AB06', 'Sertraline', 'Sertraline'],
  ['', 'Escitalopram', 'Escitalopram'],
])('looks up "%s", finds only %s, and chooses "%s"', async (typed, name, expected) => {
  answerRequests({ [dciSearch]: { dciCodes: [{ code: 'N06AB06', name }] } })
  await mountApp(AddEditTreatment)
  await search(dci, typed)
  await vi.waitFor(() => expect(field(dci).classes()).toContain('q-select'))
  expect(field(dci).get('.q-field__native > span').text()).toBe(expected)
})

const dose = (name: string, id: number) => ({ code: name, name, id })

// The last column lists the concentration expected in the store after each click on Save, with
// undefined for no drug. A single dose that fits is chosen by the first click, but saved only by
// the second, once the user could check it. "5" stays unchosen beside "5 mg" and "5 mg/ml", so
// neither click saves. "75" is found nowhere, so the first click saves it as typed.
it.each([
  ['one dose', '20', [dose('20 mg/ml', 7)], [undefined, { label: '20 mg/ml', id: 7 }]],
  ['the same dose with a comma', '0,5', [dose('0.5 mg', 7)], [undefined, { id: 7 }]],
  ['only a dose that contains the typed one', '5', [dose('15 mg', 7)], [undefined, undefined]],
  ['only another dose with a comma', '0,5', [dose('0,25 mg', 7)], [undefined, undefined]],
  ['only a dose in another unit', '50 mcg', [dose('50 mg', 7)], [undefined, undefined]],
  ['several doses', '5', [dose('5 mg', 7), dose('5 mg/ml', 8)], [undefined, undefined]],
  ['the typed dose among several', '5 mg', [dose('5 mg', 7), dose('5 mg/ml', 8)], [undefined, { id: 7 }]],
  [
    'two products with the typed dose',
    '5 mg',
    [7, 8].map((id) => ({ code: `N06-${id}`, name: '5 mg', id })),
    [undefined, undefined],
  ],
  ['nothing', '75', [], ['75']],
])('looks up a typed dose in the drug catalogue, and finds %s', async (_, typed, found, stored) => {
  answerRequests(
    { 'GET /api/medical-service/catalog/drug/concentration': { concentration: found } },
    backend.answer,
  )
  const store = createStore()
  await mountApp(AddEditTreatment, { store })
  await search(dci, 'sertraline')
  await chosen(dci)
  await search(form, 'solution')
  await chosen(form)
  // Enter isn't pressed here, so the text is still new and Save has to search for it.
  await field(concentration).get('input').setValue(typed)

  for (const concentration of stored) {
    await save()
    await vi.waitFor(() => expect(page.find('[data-tst-field=SAVE][disabled]').exists()).toBe(false))
    expect(store.state.appointments.treatment).toMatchObject(concentration ? [{ concentration }] : [])
  }
})

// A dose typed during the search for a form counts as new, so `offer` puts it back after the
// changed form has cleared the fields below.
it.each([
  ['one', { pharmaForm: [dose('Oral drops', 1)] }],
  ['one and its only dose', { pharmaForm: [dose('Oral drops', 1)], concentration: [dose('5 mg', 7)] }],
  ['none', {}],
])('keeps the dose that is being typed when the search for a form ends with %s', async (_, found) => {
  const late = laterReply()
  // The first search for a form is left to the backend, and the second waits for `late`.
  const replies = [undefined, late.reply()]
  answerRequests(
    { 'GET /api/medical-service/catalog/drug/pharmaForm': () => replies.shift() },
    backend.answer,
  )
  await mountApp(AddEditTreatment)
  await search(dci, 'sertraline')
  await chosen(dci)
  await search(form, 'solution')
  await chosen(form)
  await field(form).get('[aria-label="Try another search"]').trigger('click')

  await search(form, 'drops')
  await field(concentration).get('input').setValue('15 m')
  late.arrive(found)
  await flushPromises()
  expect(field(concentration).get('input').element.value).toBe('15 m')
})

it('tells which field must be filled first while another one is disabled', async () => {
  await mountApp(AddEditTreatment)
  // Typing alone gives the substance a value but no options, and the form field needs both.
  await field(dci).get('input').setValue('sert')
  expect(field(form).text()).toContain('Select a DCI name first')
})
