/*
 * Mounts the appointment dialogs with prepared replies to their requests, then clicks their
 * buttons and checks what was sent, shown or kept. Much of it concerns saving twice, saving before
 * a load has finished, and saving again after a reply was lost. Dialogs are looked up in the whole
 * document body instead of in the mounted wrapper. The shared appointment is a finished one of the
 * type "Offline", and single tests override its fields.
 */
import { DOMWrapper, flushPromises, type VueWrapper } from '@vue/test-utils'
import { QFile } from 'quasar'
import { expect, it, vi } from 'vitest'
import { hasUnsavedChanges } from '@/core/navigation/leaving'
import { hint } from '@/core/notices/hint'
import { getUnfinishedStorage } from '@/core/storage'
import { createStore } from '@/store'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../../tests/support/replies'
import DialogDocuments from './DialogDocuments.vue'
import DialogPrivateNotes from './DialogPrivateNotes.vue'
import DialogReason from './DialogReason.vue'
import DialogRequestReview from './DialogRequestReview.vue'
import DialogTeamNotes from './DialogTeamNotes.vue'

const page = new DOMWrapper(document.body)
/**
 * Requests without a body, such as those that load notes or documents, are dropped, so an empty
 * list means that nothing was saved.
 */
const posted = (asked: Asked[]) => asked.filter(({ body }) => body).map(({ body }) => body)
const app = { id: 'a1', status: 'FINISHED', sessionTypeCode: 'Offline', consumerID: 1001 }

async function tap(action: string, times = 1) {
  // The clicks aren't awaited one by one, so with `times` = 2 the second comes before Vue has
  // rendered the effect of the first, like a fast double click.
  for (let count = 0; count < times; count++) void page.get(`[data-tst-field=${action}]`).trigger('click')
  await flushPromises()
}

// Quasar's editor calls `execCommand`, which the DOM of the tests lacks.
document.execCommand = () => true

it('saves a note only after the stored one has loaded, and only once', async () => {
  const failing = laterReply()
  const stored = { id: '7', comments: 'Mine' }
  // The first load gets a reply that stays open until `failing.arrive`, and the retry gets the
  // stored note.
  const replies = [failing.reply(), stored]
  const asked = answerRequests({
    'GET /rest/v2/appointment/a1/personalNotes': () => replies.shift(),
    '*': {},
  })
  await mountApp(DialogPrivateNotes, { props: { app } })
  await tap('SAVE')
  failing.arrive(new TypeError('No network'))
  await flushPromises()
  await tap('SAVE')
  // Neither click may send anything: the first came while the note was loading, the second after
  // the load had failed. An empty text would otherwise have replaced "Mine".
  expect(posted(asked)).toEqual([])

  await page.get('.pemix-modal [role=alert] button').trigger('click')
  await flushPromises()
  expect(page.get('.q-editor__content').text()).toBe('Mine')
  await tap('SAVE', 2)
  // Two clicks lead to one request. The id "7" arrives as the number 7, because `saveNote`
  // converts it.
  expect(posted(asked)).toEqual([{ id: 7, appID: 'a1', comments: stored.comments }])
})

it.each([
  ['private', DialogPrivateNotes],
  ['shared', DialogTeamNotes],
])(
  'after the phone has closed the page, an unfinished %s note returns to its own appointment',
  async (_, dialog) => {
    answerRequests({ '*': {} })
    const store = createStore()
    store.commit('userInfo/updateUserUUID', 'andrei')
    const open = (id: string) => mountApp(dialog, { store, props: { app: { ...app, id }, userRole: 'prov' } })
    const text = () => page.get('.q-editor__content')

    const first = await open('a1')
    text().element.textContent = 'Half a note'
    await text().trigger('input')
    await page.findAll('[role=tab]').at(-1)?.trigger('click')
    // When a phone closes a page, its components aren't unmounted. Here they are, which removes the draft.
    const drafts = getUnfinishedStorage().getItem('drafts')!
    first.unmount()
    getUnfinishedStorage().setItem('drafts', drafts)

    const other = await open('a2')
    // The draft of "a1" must neither appear in the note of "a2" nor count as an unsaved change
    // there.
    expect([text().text(), hasUnsavedChanges()]).toEqual(['', false])
    other.unmount()
    await open('a1')
    expect([text().text(), hasUnsavedChanges()]).toEqual(['Half a note', true])
  },
)

async function choose(dialog: VueWrapper, size?: number) {
  // The size is overridden, so that no file of 9 MB has to be built. Without a size, the dialog
  // gets null, as if no file were chosen.
  const file = size && Object.defineProperty(new File(['x'], 'scan.pdf'), 'size', { value: size })
  dialog.findComponent(QFile).vm.$emit('update:modelValue', file ?? null)
  await flushPromises()
}

it('uploads the chosen file once, if it has at most 9 MB', async () => {
  const asked = answerRequests({ '*': [] })
  const [notice, error] = [vi.spyOn(hint, 'notice'), vi.spyOn(hint, 'error')]
  const dialog = await mountApp(DialogDocuments, { props: { app } })
  await tap('ADD')

  // The limit is 9 × 1024 × 1024 = 9,437,184 bytes, so this file is one byte too long.
  await choose(dialog, 9_437_185)
  await tap('SAVE')
  expect(notice.mock.lastCall?.[0].text).toBe('Your file exceeds the limit of 9MB')
  await choose(dialog)
  await tap('SAVE')
  expect(error.mock.lastCall?.[0].text).toBe('Please select a document to upload')
  expect(posted(asked)).toEqual([])

  // A file of exactly the limit is still accepted.
  await choose(dialog, 9_437_184)
  expect(page.get('.q-file').text()).toContain('scan.pdf')
  await tap('SAVE', 2)
  expect(posted(asked)).toMatchObject([{ id: '', appID: 'a1', name: '', file: { name: 'scan.pdf' } }])
})

it.each([
  ['doesn’t store the same file again', false, 1],
  ['sends a corrected file', true, 2],
])('a second "Save" after a lost reply %s', async (_, isCorrected, count) => {
  const stored: object[] = []
  const replies = [new TypeError('No network')]
  answerRequests({
    'GET /rest/v2/appointment/a1/appDocs': () => [...stored],
    'POST /rest/v2/appointment/action/addDocumentToAppointment': () => {
      // The file is stored before the error is returned, so the server has it although the dialog
      // sees a failure. The comment comes back with `\r\n` where the user typed `\n`, and the
      // dialog must still recognise it as the same.
      stored.push({ id: 1 + stored.length, fileName: 'scan.pdf', comments: 'In two\r\nlines' })
      // The first call takes the error out of the list. Later calls find the list empty and
      // succeed with `{}`.
      return replies.pop() ?? {}
    },
  })
  const dialog = await mountApp(DialogDocuments, { props: { app } })
  await tap('ADD')
  await choose(dialog, 1)
  await page.get('textarea').setValue('In two\nlines')
  await tap('SAVE')
  // This is a new `File` with the same name and size, yet it has to be sent, since the user may
  // have corrected its content.
  if (isCorrected) await choose(dialog, 1)
  await tap('SAVE')
  expect(stored).toHaveLength(count)
  await vi.waitFor(() => expect(page.find('.pemix-modal').exists()).toBe(false))
})

it.each([
  [{ sessionTypeCode: undefined }, true],
  [{ sessionTypeCode: 'Both' }, false],
  [{ status: 'CLOSED' }, false],
])('whether documents can be added to an appointment with %j: %s', async (more, canAdd) => {
  answerRequests({ '*': [] })
  // `more` is spread last, so even its `undefined` replaces the type "Offline" of the shared
  // appointment.
  await mountApp(DialogDocuments, { props: { app: { ...app, ...more } } })
  expect(page.find('[data-tst-field=ADD]').exists()).toBe(canAdd)
})

it('sends a request for a review once, not without a text, and says if it may have arrived', async () => {
  const notice = vi.spyOn(hint, 'notice')
  const asked = answerRequests({ 'POST /rest/v2/user/prov/sendMessage': new TypeError('No network') })
  await mountApp(DialogRequestReview, { props: { app, userRole: 'prov' } })
  for (const text of ['  ', ' How was it? ']) {
    await page.get('textarea').setValue(text)
    await tap('SAVE', 2)
  }
  // Of the four clicks only one sends a request: the two with a blank text are refused, and the
  // last one is a repetition. The text is trimmed, and the numeric `consumerID` is sent as a
  // string.
  expect(posted(asked)).toMatchObject([{ comments: 'How was it?', clientID: '1001', appUUID: 'a1' }])
  expect(notice.mock.lastCall?.[0].text).toContain('may have been sent')
})

it('an appointment can’t be deleted without a reason', async () => {
  const notice = vi.spyOn(hint, 'notice')
  await mountApp(DialogReason, { props: { kind: 'deleteApp', app, userRole: 'prov' } })
  await tap('OK')
  expect(notice).toHaveBeenLastCalledWith({ text: 'The reason for cancelling the appointment, is mandatory' })
  expect(page.find('.confirmation').exists()).toBe(false)
})

it.each([
  ['deleteApp', 'bg-negative'],
  ['cancelApp', 'bg-primary'],
  ['rejectReschedule', 'bg-primary'],
] as const)('the buttons that confirm "%s" have the colour %s', async (kind, color) => {
  await mountApp(DialogReason, { props: { kind, app, userRole: 'prov' } })
  await page.get('textarea').setValue('Ill')
  await tap('OK')
  // While the question is open, the reason has not been sent yet, so leaving the page would still
  // lose it.
  expect(hasUnsavedChanges()).toBe(true)
  const confirm = await vi.waitUntil(() => document.querySelector('.confirmation .q-btn:last-child'))
  expect([page.get('[data-tst-field=OK]').classes(), [...confirm.classList]]).toEqual([
    expect.arrayContaining([color]),
    expect.arrayContaining([color]),
  ])
  // A "Cancel" button would seem to do what the question asks.
  expect(confirm.previousElementSibling?.textContent).toBe('No')
})
