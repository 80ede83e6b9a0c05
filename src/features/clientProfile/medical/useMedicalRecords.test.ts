/*
 * Checks how medical records are shown, queued, saved and restored when saves succeed, fail or
 * take long. `openRecords` signs in and waits for the first list, and then each test replaces the
 * reply to the save request. `laterReply` holds a reply back, so that a test can look at the state
 * while a save is still running. What the user sees comes from `shown`, which includes unsent
 * changes, while `loads` holds only what has been saved or loaded.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { loadPage } from '@/core/navigation/navigation'
import { askConfirmation } from '@/core/notices/confirmation'
import { useLocalBackend } from '../../../../tests/support/backend'
import { watchPageLoads } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { withWholeDays } from './medicalLists'
import { useMedicalRecords } from './useMedicalRecords'

vi.mock('@/core/notices/confirmation')
// `mockReset` also removes an answer that an earlier test prepared but didn't use.
beforeEach(() => void vi.mocked(askConfirmation).mockReset())

const backend = useLocalBackend()
const save = 'POST /rest/v2/client/saveTabMedicalFile'
const none = { deleted: [], edited: [] }
/**
 * The id -1 marks a new record. `applyChange` appends such a record instead of looking for one to
 * replace.
 */
const migraine = { id: -1, diagnostic: 'Migraine' }

async function openRecords() {
  await backend.signIn('client')
  // The composable must run inside `setup`, so its result is handed out through this variable.
  let medical!: ReturnType<typeof useMedicalRecords>
  const tab = await mountApp({ setup: () => void (medical = useMedicalRecords()), render: () => null })
  await vi.waitFor(() => expect(medical.loads.affections.status).toBe('loaded'))
  const shown = () => medical.recordsOf('affections').map(({ id, diagnostic }) => [id, diagnostic])
  return { ...medical, shown, router: tab.vm.$router }
}

it('shows changes at once, and sends them one after the other', async () => {
  const { store, shown, loads } = await openRecords()
  const turn = laterReply()
  const asked = answerRequests({ [save]: turn.reply }, backend.answer)
  const saves = () => asked.filter(({ request }) => request === save).map(({ body }) => body)

  store({ list: 'affections', record: migraine })
  store({ list: 'affections', record: { id: 1 }, isDeletion: true })
  expect(shown()).toEqual([
    [2, 'Iron deficiency'],
    [-1, 'Migraine'],
  ])
  // The deletion has to wait, since the first save has no reply yet.
  await vi.waitFor(() => expect(saves()).toHaveLength(1))

  turn.arrive(undefined)
  // The reload after the first save replaces the temporary id -1 with the stored id 101. The
  // deletion of record 1 is then applied to that list.
  await vi.waitFor(() => expect(loads.affections.reply?.map(({ id }) => id)).toEqual([2, 101]))
  expect(saves()).toEqual([
    { affections: { deleted: [], edited: [migraine] }, treatments: none },
    { affections: { deleted: [1], edited: [] }, treatments: none },
  ])
})

it('shows the latest of two changes to a record, even after the first one is saved', async () => {
  const { store, shown } = await openRecords()
  const last = laterReply()
  const answer = vi.fn().mockResolvedValueOnce(true).mockImplementation(last.reply)
  answerRequests({ [save]: answer }, backend.answer)
  store({ list: 'affections', record: { id: 1, diagnostic: 'Draft' } })
  store({ list: 'affections', record: { id: 1, diagnostic: 'Final' } })
  expect(shown()[0]).toEqual([1, 'Final'])

  await vi.waitFor(() => expect(answer).toHaveBeenCalledTimes(2))
  // The second request starts only after the first save and its reload. The list now holds a saved
  // version, but the unsent "Final" is still applied on top of it.
  expect(shown()[0]).toEqual([1, 'Final'])
  last.arrive(true)
})

it('undoes failed changes, and offers the typed text again when no other dialog is open', async () => {
  const { store, shown, open, draft, closeDraft } = await openRecords()
  const before = shown()
  answerRequests({ [save]: new TypeError('No network') })

  store({ list: 'affections', record: migraine })
  store({ list: 'affections', record: { id: 1 }, isDeletion: true })
  // This dialog opens after both calls of `store`, so it isn't the one they remembered. The failed
  // record therefore waits behind it, and the failed deletion creates no draft.
  open('treatments')
  await vi.waitFor(() => expect(shown()).toEqual(before))

  expect(draft.value?.list).toBe('treatments')
  closeDraft()
  expect(draft.value?.record).toEqual(migraine)

  // The second save fails while the record's own dialog is still closing.
  const ownDialog = draft.value
  store(ownDialog!)
  // The new draft has the same record but is another object with its own `key`, so the dialog
  // opens afresh.
  await vi.waitFor(() => expect(draft.value).not.toBe(ownDialog))
  expect(draft.value?.record).toEqual(migraine)
  closeDraft()
  // One call was enough, so the failed save replaced the first draft and didn't add a second one.
  expect(draft.value).toBeUndefined()
})

it('stores a record once, although the reply to its first save was lost', async () => {
  const { store, shown, draft, loads } = await openRecords()
  const stored = [{ id: 1, diagnostic: 'Insomnia' }]
  const answers = [new TypeError('No network')]
  // The list is copied, so that a later `push` can't change a list that the app already holds.
  // Otherwise the added record would look like a known one.
  answerRequests({
    'GET /rest/v2/client/loadAffectionsTab': () => [...stored],
    [save]: () => {
      // The record is stored even when the reply is an error, as when a connection breaks after
      // the request has arrived.
      stored.push({ ...migraine, id: 1 + stored.length })
      return answers.pop() ?? true
    },
  })
  // The app must know the list with only record 1 before the save, because it finds the lost
  // record by comparing lists.
  await loads.affections.retry()
  store({ list: 'affections', record: migraine })
  await vi.waitFor(() => expect(draft.value?.record).toEqual(migraine))
  store({ list: 'affections', record: migraine })
  await vi.waitFor(() => expect(shown().at(-1)).toEqual([2, 'Migraine']))
  // The second attempt finds record 2 with the same card text and sends nothing. Another request
  // would have stored a third record.
  expect(stored).toHaveLength(2)
})

it.each([
  ['succeeds', true, '/elsewhere', undefined],
  ['fails', new TypeError('No network'), '/', migraine],
  ['is refused without a text', new Response('', { status: 400 }), '/', migraine],
])('waits for a running save that %s before the route changes', async (_, reply, path, offered) => {
  const { store, router, draft } = await openRecords()
  const turn = laterReply()
  answerRequests({ [save]: turn.reply }, backend.answer)
  store({ list: 'affections', record: migraine })
  // This isn't awaited, because the navigation can't finish before the save has its reply.
  const leaving = router.push('/elsewhere')
  await flushPromises()
  expect(router.currentRoute.value.path).toBe('/')

  turn.arrive(reply)
  await leaving
  expect([router.currentRoute.value.path, draft.value?.record]).toEqual([path, offered])
  await router.push('/elsewhere')
  // The count covers both attempts to leave. After a failed save the user is asked once in all,
  // and after a successful one not at all.
  expect(askConfirmation).toHaveBeenCalledTimes(offered ? 1 : 0)
})

it('waits for a running save before another page loads', async () => {
  const { store } = await openRecords()
  const pageLoads = watchPageLoads()
  const turn = laterReply()
  answerRequests({ [save]: turn.reply }, backend.answer)
  store({ list: 'affections', record: migraine })
  loadPage('/elsewhere')
  await flushPromises()
  expect(pageLoads).toEqual([])

  turn.arrive(true)
  await vi.waitFor(() => expect(pageLoads).toEqual(['/elsewhere']))
})

it('asks the user whether to leave when a save takes long', async () => {
  const { store } = await openRecords()
  const pageLoads = watchPageLoads()
  // This reply never arrives, so only the user's answer can let the page load.
  answerRequests({ [save]: laterReply().reply }, backend.answer)
  vi.useFakeTimers()
  vi.mocked(askConfirmation).mockResolvedValueOnce(true)
  store({ list: 'affections', record: migraine })
  loadPage('/elsewhere')
  // The question comes between 9 and 11 seconds after the page load is requested. The prepared
  // answer `true` then lets it go on.
  await vi.advanceTimersByTimeAsync(9000)
  expect(askConfirmation).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2000)
  expect(pageLoads).toEqual(['/elsewhere'])
})

it('doesn’t open the dialog again when a record is saved and only the reload fails', async () => {
  const { store, loads, draft } = await openRecords()
  answerRequests({ 'GET /rest/v2/client/loadAffectionsTab': new TypeError('No network') }, backend.answer)
  store({ list: 'affections', record: migraine })
  await vi.waitFor(() => expect(loads.affections.status).toBe('failed'))
  // An error that escaped from the reload would reach the `catch` in `store` and offer a record
  // that is already saved.
  expect(draft.value).toBeUndefined()
})

it('sends dates as the start of their day, and no date that wasn’t picked', () => {
  const record = { id: 3, startDate: new Date(2024, 4, 9, 15, 30).getTime(), unknown: 7 }
  // 15:30 on 9 May becomes 0:00 on the same day in local time. `toStrictEqual` would also reject
  // an `endDate` that is present but undefined.
  expect(withWholeDays('treatments', record)).toStrictEqual({
    ...record,
    startDate: new Date(2024, 4, 9).getTime(),
  })
})
