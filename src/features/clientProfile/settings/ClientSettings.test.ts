/*
 * Mounts the settings tab against a local backend and checks what a save sends, emits and changes.
 * Each test goes through `openSettings`, which replaces chosen replies, waits for the load to end,
 * and returns helpers to press save and to watch the message socket. Successful saves come first;
 * the table at the end covers saves that are refused or fail.
 */
import { expect, it, vi } from 'vitest'
import type { App } from 'vue'
import { notify } from '@/core/notices/notify'
import type { ProfileTab } from '@/features/profileTabs'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { loadTexts } from '@/i18n'
import ClientSettings from './ClientSettings.vue'

const backend = useLocalBackend()
const [load, save] = ['GET /rest/v2/client/loadSettingsTab', 'POST /rest/v2/client/saveTabSettings']
/**
 * The extra field `unknown` lets the first test prove that a save returns even fields that
 * `useClientSettings` never reads.
 */
const stored = { languageId: 'EN', notificationEmail: 'me@example.com', infoNewMessage: true, unknown: 7 }

async function openSettings(replies: Record<string, unknown>) {
  await backend.signIn('client')
  // Later keys win in the spread, so a test can replace the stored settings with its own reply for
  // `load`.
  const asked = answerRequests({ [load]: stored, ...replies }, backend.answer)
  const setShowNotification = vi.fn()
  const plugins = [{ install: (app: App) => app.provide('wsObj', { setShowNotification }) }]
  const tab = await mountApp(ClientSettings, { plugins })
  // Until the settings arrive the record is empty and a save would be refused, so the tests wait
  // here first.
  await vi.waitFor(() => expect(tab.find('[aria-busy]').exists()).toBe(false))

  const { isEdited, save: saveTab } = tab.vm as unknown as ProfileTab
  async function pressSave() {
    await saveTab()
    // Gives the bodies of all saves since the tab was opened, not just of the last press.
    return asked.filter(({ request }) => request === save).map(({ body }) => body)
  }
  return { tab, isEdited, pressSave, setShowNotification }
}

it('sends the whole record back, and applies the setting for notices of new messages at once', async () => {
  const { tab, isEdited, pressSave, setShowNotification } = await openSettings({})
  expect(isEdited()).toBe(false)
  await tab.get('[aria-label="Show new message notification"]').trigger('click')
  expect(isEdited()).toBe(true)
  expect(await pressSave()).toEqual([{ ...stored, infoNewMessage: false }])
  expect(isEdited()).toBe(false)
  expect(setShowNotification.mock.calls).toEqual([[false]])
  expect(tab.emitted('saved')).toHaveLength(1)
})

it('confirms the save before it changes the language', async () => {
  await loadTexts(['ro'])
  const told = vi.spyOn(notify, 'success')
  const { tab, pressSave } = await openSettings({ [load]: { ...stored, languageId: 'RO' } })
  await pressSave()
  // The notice is in English although the page ends up in Romanian, so it was made before the
  // language changed.
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ text: 'Information saved successfully!' }))
  expect(tab.text()).toContain('Notificări')
})

// The last column counts the save requests. The first three cases are refused before a request is
// sent; the fourth fails after it. A failed load leaves the settings empty, so it ends like a
// missing language.
it.each([
  ['a failed load', { [load]: new TypeError('No network') }, 'validationError', 0],
  ['no language', { [load]: { ...stored, languageId: '' } }, 'validationError', 0],
  ['an e-mail without an at sign', { [load]: { ...stored, notificationEmail: 'me' } }, 'validationError', 0],
  ['a failed save', { [save]: new TypeError('No network') }, 'saveError', 1],
])('changes nothing with %s', async (_, replies, answer, requests) => {
  const { tab, pressSave, setShowNotification } = await openSettings(replies)
  expect(await pressSave()).toHaveLength(requests)
  expect(Object.keys(tab.emitted())).toEqual([answer])
  expect(setShowNotification).not.toHaveBeenCalled()
})
