/*
 * Tests the dialog for a medical record: saving notes and prescription, closing, drafts that
 * outlive the app, and reading without editing. A save posts the notes first and the prescription
 * second, and many tests break or delay one of the requests in between to see that nothing is
 * lost, doubled or emptied. `open` mounts the dialog, `write`, `typeDiagnosis` and `addDiagnosis`
 * change it, and `save`, `leave` and `throwAway` end the work in different ways. Drafts live in
 * `localStorage`, so a second `open` in the same test finds those of the first.
 */
import { DOMWrapper, flushPromises, type VueWrapper } from '@vue/test-utils'
import { Dialog } from 'quasar'
import { expect, it, vi } from 'vitest'
import { hint } from '@/core/notices/hint'
import { getStore } from '@/core/sharedInstances'
import QPemixModal from '@/design-system/controls/QPemixModal.vue'
import { consultationsIn } from '../../../backend/medical/records'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../tests/support/replies'
import MedicalInfo from './MedicalInfo.vue'

const backend = useLocalBackend()
const page = new DOMWrapper(document.body)
/**
 * Looks the record up again on each call, so it shows what the backend holds at that moment.
 */
const stored = () => consultationsIn(backend).get('sleep-review')!
const [record, prescription] = ['medicalInfo', 'prescription'].map(
  (name) => `/api/medical-service/${name}/sleep-review`,
)
const noNetwork = new TypeError('No network')
const posts = (asked: Asked[]) => asked.filter(({ request }) => request.startsWith('POST'))

// Quasar's editor calls `execCommand`, which the DOM of the tests lacks.
document.execCommand = () => true

async function open(appUUID = 'sleep-review', userRole = 'prov') {
  await backend.signIn(userRole === 'prov' ? 'specialist' : 'client')
  const dialog = await mountApp(MedicalInfo, { props: { appUUID, userRole, partnerId: 1001 } })
  // The notes are shown from here on, but the drugs may still be loading; several tests depend on
  // that gap.
  await vi.waitFor(() => page.get('.report-sections'))
  return dialog
}

const openTab = (label: string) =>
  page
    .findAll('[role=tab]')
    .find((tab) => tab.text() === label)!
    .trigger('click')

/**
 * Leaves the text in the field, not yet in the list. `addDiagnosis` also leaves the field, which
 * adds it.
 */
async function typeDiagnosis(text: string) {
  await openTab('Diagnoses')
  await page.get('input[aria-label="Other diagnoses"]').setValue(text)
}

async function addDiagnosis(text: string) {
  await typeDiagnosis(text)
  await page.get('input[aria-label="Other diagnoses"]').trigger('blur')
}

const saveButton = () => page.get('[data-tst-field=SAVE]')
async function save() {
  // Each save is a double click, so the counts of requests in the tests also prove that the second
  // click sends nothing.
  await Promise.all([saveButton().trigger('click'), saveButton().trigger('click')])
  await vi.waitFor(() => expect(page.find('[data-tst-field=SAVE][disabled]').exists()).toBe(false))
}

/**
 * Emits the modal's own event instead of pressing a key or clicking, and returns true if the
 * dialog has closed.
 */
async function leave(dialog: VueWrapper, how: string) {
  dialog.findComponent(QPemixModal).vm.$emit('action', { simple: 'hide', detailed: `action_${how}` })
  await flushPromises()
  return !dialog.findComponent(QPemixModal).props('modelValue')
}

it('saves nothing before the prescription has loaded, and then keeps its drugs', async () => {
  // A copy, so that the final comparison is with the drugs as they were before the save.
  const { lines } = structuredClone(stored())
  // The first failure hits the load on opening, the second the new attempt made by the first save.
  // The second save then gets the drugs and can post.
  const failures = [noNetwork, noNetwork]
  const asked = answerRequests({ [`GET ${prescription}`]: () => failures.shift() }, backend.answer)
  const dialog = await open()
  await save()
  expect(posts(asked)).toEqual([])

  await save()
  expect(posts(asked).map(({ request }) => request)).toEqual([`POST ${record}`, `POST ${prescription}`])
  expect(stored().lines).toMatchObject(lines)
  expect(dialog.emitted('onMedicalFileAdded')).toHaveLength(1)
})

// An undefined reply lets the backend answer. So in the first case the record opens normally, and
// only the reload after the notes were posted fails.
it.each([
  ['reloading the record', `GET ${record}`, [undefined, noNetwork]],
  ['saving the prescription', `POST ${prescription}`, [noNetwork]],
])('stores added and typed diagnoses only once if %s fails at first', async (_, request, replies) => {
  const asked = answerRequests({ [request]: () => replies.shift() }, backend.answer)
  const dialog = await open()
  await addDiagnosis('Jet lag')
  // The same text is added once and left in the field once, so two equal diagnoses must each get
  // their own id.
  await typeDiagnosis('Jet lag')
  await save()
  expect(dialog.emitted('onMedicalFileAdded')).toBeUndefined()

  await save()
  // Only the last two posts belong to the second save. The new diagnoses carry the ids 1001 and
  // 1002 from the first save, so they aren't stored again. Diagnosis 2 is missing from the ticks
  // because it is stored without one.
  const [notes, ticks] = posts(asked).slice(-2)
  expect(notes?.body).toMatchObject({ diagnoses: [1, 2, 3, 1001, 1002].map((id) => ({ id })) })
  expect(ticks?.body).toMatchObject({ diagnosisIds: [1, 3, 1001, 1002] })
})

it('can’t be closed during a save, which completes, with all drugs, after the page was left', async () => {
  // Holds back the answer to the notes, which keeps the save running until `arrive` is called.
  const slow = laterReply()
  const asked = answerRequests({ [`POST ${record}`]: slow.reply }, backend.answer)
  const dialog = await open()
  await saveButton().trigger('click')
  await vi.waitFor(() => expect(posts(asked)).toHaveLength(1))
  expect(await leave(dialog, 'close')).toBe(false)
  dialog.unmount()
  slow.arrive(true)
  // The second post is sent after the dialog is gone, so the save can't depend on state that is
  // cleared when it unmounts.
  await vi.waitFor(() => expect(posts(asked)).toHaveLength(2))
  expect(posts(asked)[1]?.body).toMatchObject({ diagnosisIds: [1, 3], drugs: [{}, { drug: 'Valerian tea' }] })
})

it('saves no empty prescription if the page is left while the drugs are still loading', async () => {
  const slow = laterReply()
  const asked = answerRequests({ [`GET ${prescription}`]: slow.reply }, backend.answer)
  const dialog = await open()
  await saveButton().trigger('click')
  dialog.unmount()
  // The drugs arrive only after the dialog has gone. A save that went on now could overwrite the
  // stored prescription with an empty one.
  slow.arrive({ drugs: [{ drug: 'Valerian tea' }] })
  await flushPromises()
  expect(posts(asked)).toEqual([])
})

it('counts a ticked diagnosis as a change, and keeps the ticks when another diagnosis is added', async () => {
  const dialog = await open()
  const question = vi.spyOn(Dialog, 'create')
  await openTab('Prescription')
  const canDownload = () => page.find('[data-tst-field=DLDPRESCRIPTION]:not([disabled])').exists()
  await vi.waitFor(() => expect(canDownload()).toBe(true))
  await page.get('[role=checkbox]').trigger('click')
  // The download is blocked while there are unsaved changes, as the PDF wouldn't contain them.
  expect(canDownload()).toBe(false)
  // Both attempts leave the dialog open, but only one question is asked.
  expect([await leave(dialog, 'esc'), await leave(dialog, 'backdrop')]).toEqual([false, false])
  expect(question).toHaveBeenCalledOnce()

  await addDiagnosis('Jet lag')
  const ticks = page.findAll('[role=checkbox]').map((box) => box.attributes('aria-checked'))
  // The stored ticks are true, false, true. The click clears the first, and the new diagnosis is
  // added with a tick, which gives false, false, true, true.
  expect(ticks).toEqual(['false', 'false', 'true', 'true'])
  // Unlike Escape or a click outside, the close action shuts the dialog in spite of the changes.
  expect(await leave(dialog, 'close')).toBe(true)
})

const signIn = () => getStore().commit('userInfo/updateUserUUID', 'andrei')

/** Removes the dialog as a phone does that closes the app: nothing of the dialog runs any more. */
function throwAway(dialog: VueWrapper) {
  // Unmounting runs cleanup that a killed app never reaches, so the drafts are put back as they
  // were before it.
  const drafts = localStorage.drafts
  dialog.unmount()
  localStorage.drafts = drafts
}

async function write(section: string, text: string) {
  await openTab(section)
  const editor = page.get(`[contenteditable=true][aria-label=${section}]`)
  // The text is set directly, so the input event that typing would cause has to be triggered by
  // hand.
  editor.element.textContent = text
  await editor.trigger('input')
}

it('brings back all changes of a record together after the phone has closed the app', async () => {
  // While this list is empty, the backend answers. Each pushed reply holds back the drugs for one
  // opening of the dialog.
  const replies: unknown[] = []
  const asked = answerRequests({ [`GET ${prescription}`]: () => replies.shift() }, backend.answer)
  const first = await open()
  signIn()
  await write('History', 'Valerian tea stopped')
  await write('Clinic', 'Calm')
  // Undoing in one text would also change others on the page.
  expect(page.findAll('[contenteditable=true]')).toHaveLength(1)
  await addDiagnosis('Allergy')
  await openTab('Prescription')
  expect(page.findAll('[contenteditable=true]')).toHaveLength(0)
  // Removes one of the two stored drugs. The deletion has to survive both restarts along with the
  // texts.
  getStore().commit('appointments/setSelectedTreatment', 1)
  getStore().commit('appointments/removeTreatment')
  await flushPromises()
  throwAway(first)

  const notice = vi.spyOn(hint, 'notice')
  const slow = laterReply()
  replies.push(slow.reply())
  const second = await open()
  signIn()
  await flushPromises()
  expect(notice.mock.lastCall?.[0].text).toContain('Your unsaved changes are back')
  // The app is closed again before the drugs have loaded, so the draft must still hold the
  // deletion without them.
  throwAway(second)

  replies.push(slow.reply())
  await open()
  signIn()
  // The save starts while the drugs are still on their way and has to wait for them.
  const saved = save()
  slow.arrive(undefined)
  await saved
  const [notes, drugs] = posts(asked).map(({ body }) => body)
  expect(notes).toMatchObject({
    medicalHistory: 'Valerian tea stopped',
    clinic: 'Calm',
    diagnoses: [{}, {}, {}, { diagnosis: 'Allergy' }],
  })
  // One drug is left of two: the deletion was applied to the drugs that arrived late, and the
  // prescription wasn't sent empty.
  expect(drugs).toHaveProperty('drugs.length', 1)
})

it('brings a deletion back even if the drugs never load before the record is opened and closed again', async () => {
  const slow = laterReply()
  const replies: unknown[] = []
  answerRequests({ [`GET ${prescription}`]: () => replies.shift() }, backend.answer)
  const first = await open()
  signIn()
  getStore().commit('appointments/setSelectedTreatment', 1)
  getStore().commit('appointments/removeTreatment')
  await flushPromises()
  throwAway(first)

  // This reply never arrives, so the second dialog closes without having seen the drugs.
  replies.push(slow.reply())
  const second = await open()
  signIn()
  await flushPromises()
  // An ordinary close, with its cleanup, unlike `throwAway`. Even this must not drop the deletion
  // that couldn't be applied yet.
  second.unmount()

  await open()
  signIn()
  await openTab('Prescription')
  await vi.waitFor(() => expect(page.findAll('.treatment-card')).toHaveLength(1))
})

it('brings back the ticks, and what was written after a save that stored only the notes', async () => {
  // The notes are stored but the prescription always fails, so after the save only the ticks are
  // still unsaved.
  answerRequests({ [`POST ${prescription}`]: noNetwork }, backend.answer)
  const dialog = await open()
  signIn()
  await write('History', 'Stored')
  await typeDiagnosis('Jet lag')
  await openTab('Prescription')
  await page.get('[role=checkbox]').trigger('click')
  await save()
  await openTab('Medical Report')
  await write('History', 'Written later')
  throwAway(dialog)

  await open()
  signIn()
  await flushPromises()
  // The draft is newer than the stored text "Stored" and must win over it.
  expect(page.get('[contenteditable=true]').text()).toBe('Written later')
  await openTab('Prescription')
  const ticks = page.findAll('[role=checkbox]').map((box) => box.attributes('aria-checked'))
  // The first tick was cleared before the failed save, and "Jet lag" became the fourth diagnosis
  // during it. Both come back.
  expect(ticks).toEqual(['false', 'false', 'true', 'true'])
})

it('closes on a click outside if nothing has changed', async () => {
  const dialog = await open()
  await openTab('Prescription')
  // Waits for the drugs, so the test also shows that loading them doesn't count as a change.
  await vi.waitFor(() => page.get('.treatment-card'))
  expect(await leave(dialog, 'backdrop')).toBe(true)
})

it.each([
  ['the client', 'sleep-review', 'cust'],
  ['the doctor of a locked record', 'check-up-1', 'prov'],
])('lets %s only read', async (_, appUUID, userRole) => {
  await open(appUUID, userRole)
  expect(page.findAll('[contenteditable=true]')).toEqual([])
  await openTab('Prescription')
  // A click on a drug must not open a second dialog for editing it, so the count of modals stays
  // at one.
  await (await vi.waitFor(() => page.get('.treatment-card'))).trigger('click')
  await flushPromises()
  expect(page.findAll('.pemix-modal')).toHaveLength(1)
  expect(page.findAll('.medical-prescription button, [role=checkbox]:not(.disabled)')).toEqual([])
  expect(page.findAll('[data-tst-field]').map((action) => action.text())).toEqual(['Download prescription'])
})

it('shows an old prescription as a text that can be edited, and sends unknown fields back unchanged', async () => {
  const old = {
    canBeEdited: true,
    prescription: 'Tea',
    clinic: null,
    ward: 7,
  }
  // Replaces the record with one that has its prescription as a text and a field, `ward`, that the
  // dialog doesn't know.
  const asked = answerRequests({ [`GET ${record}`]: old }, backend.answer)
  await open()
  await openTab('Prescription')
  const editor = page.get('[aria-label=Prescription]')
  editor.element.textContent = 'Tea, twice'
  await editor.trigger('input')

  await addDiagnosis('Jet lag')
  await save()
  // `customerId` isn't in the loaded record; it equals the `partnerId` that `open` passes. The
  // null in `clinic` is sent as an empty text.
  expect(posts(asked)[0]?.body).toMatchObject({
    customerId: 1001,
    ward: 7,
    clinic: '',
    prescription: 'Tea, twice',
    diagnoses: [{ diagnosis: 'Jet lag' }],
  })
})
