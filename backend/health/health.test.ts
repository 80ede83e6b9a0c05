/*
 * Sends requests as different demo accounts and checks who may open, change or delete documents
 * and notes, and how saved settings take effect. The tests share one backend, which is reset
 * before each of them, so none depends on what another has stored. `askAs` picks the account that
 * asks, while `idOf` reads the backend's state directly.
 */
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { demoAccount } from '../people/records'
import { documentsOwnedBy } from './documents'

const backend = createBackend()
beforeEach(() => backend.reset())

/**
 * `place` counts from 0 in the order in which the owner's documents were added, so after a reset
 * it follows `seededDocuments`. The table below holds places instead of ids, because its rows are
 * built before the first reset.
 */
const idOf = (owner: string, place: number) =>
  documentsOwnedBy(backend, demoAccount(backend, owner).id)[place]!.id

it.each([
  ['a shared document', 'client', 0, 'specialist', true],
  ['a shared document', 'client', 0, 'company', false],
  ['an unshared document', 'client', 1, 'client', true],
  ['an unshared document', 'client', 1, 'specialist', false],
  ['a public document', 'specialist', 0, 'company', true],
])('%s of the %s (index %i) can be opened by "%s": %s', async (_, owner, place, reader, opens) => {
  const reply = await askAs(backend, reader)(`/rest/client/fileDownload?fileID=${idOf(owner, place)}`)
  expect(reply.ok).toBe(opens)
})

it.each([
  ['a document in a client’s unpublished specialist profile', '/rest/specWizard/addDocument'],
  ['a document of a client who hasn’t booked anything', '/rest/v2/client/addDocument'],
])('a specialist can’t open %s just by starting a session with the client', async (_, path) => {
  const [client, specialist] = [demoAccount(backend, 'nothing'), demoAccount(backend, 'specialist')]
  const form = new FormData()
  form.set('file', new File(['Private'], 'scan.txt'))
  // The private document is shared with the specialist's own profession, so that only the missing
  // booking keeps it closed. For the public profile, `keep` ignores this field.
  form.set('sharedWith', specialist.practice!.domain)
  const fileId = await (await askAs(backend, 'nothing')(path, form)).json()

  const ask = askAs(backend, 'specialist')
  specialist.practice!.addedClients = [client.id]
  const session = { id: client.id, data: { minutes: 30 } }
  // The session must really start, or else the refusal below would prove nothing.
  expect((await ask('/rest/v2/appointment/info/startInstantSession', session)).ok).toBe(true)
  expect((await ask(`/rest/client/fileDownload?fileID=${fileId}`)).ok).toBe(false)
  // The owner can still open the file, so the specialist wasn't refused merely because the upload
  // had failed.
  expect((await askAs(backend, 'nothing')(`/rest/client/fileDownload?fileID=${fileId}`)).ok).toBe(true)
})

it('lets nobody change somebody else’s note or document', async () => {
  const stranger = askAs(backend, 'company')
  const form = new FormData()
  form.set('id', String(idOf('client', 0)))
  const replies = [
    await stranger('/rest/v2/journalNote/10', { text: 'Mine now' }),
    await stranger('/rest/v2/client/addDocument', form),
    await stranger('/rest/v2/client/saveTabDocuments', [idOf('client', 0)]),
    await stranger(`/rest/v2/client/saveTabDocuments?specialistID=${demoAccount(backend, 'specialist').id}`, [
      idOf('specialist', 0),
    ]),
  ]
  // The first three requests search only the stranger's own entries and find nothing. The last one
  // names another person's profile in the URL, which is refused with a different status.
  expect(replies.map(({ status }) => status)).toEqual([400, 400, 400, 403])
})

it('applies saved settings, and refuses two-factor authentication without a phone number', async () => {
  const ask = askAs(backend, 'nothing')
  const settings = { languageId: 'RO', notificationEmail: 'oskar@example.org', infoNewMessage: false }
  expect(
    (await ask('/rest/v2/client/saveTabSettings', { ...settings, twoFactorAuthentication: true })).ok,
  ).toBe(false)

  await ask('/rest/v2/client/saveTabSettings', settings)
  // `infoNewMessage` is true until the client saves something else, so false shows that the saved
  // value wins.
  expect(await (await ask('/rest/v2/client/showMessageNotification')).json()).toBe(false)
  expect(await (await ask('/rest/v2/user/details')).json()).toMatchObject({ language: 'RO' })
})
