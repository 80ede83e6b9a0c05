/*
 * Tests the two reply dialogs against scripted network answers, with a new store before each test.
 * `open` puts the requests into the store before it mounts a dialog, and `tap` then works the
 * dialog by its button labels. Buttons and text are looked up in the whole document body instead
 * of the mounted wrapper. The tests compare what was sent, what is left in the store, and whether
 * the modal is still open.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { messageSocket } from '@/core/messageSocket'
import { notify } from '@/core/notices/notify'
import { createStore, type AppStore } from '@/store'
import type { HelpRequest } from '@/types/helpRequest'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../tests/support/replies'
import QDlgNotifications from './QDlgNotifications.vue'
import QDlgReply from './QDlgReply.vue'

const page = new DOMWrapper(document.body)
/**
 * The tags in the message matter: the first test looks for them in the page's text, so the dialog
 * must show a client's message as plain text and not as HTML.
 */
const ana = { proSearchID: 1, clientName: 'Ana', message: 'I feel <b>alone</b>' }
const dan = { proSearchID: 2, clientName: 'Dan' }
const eva = { proSearchID: 3, clientName: 'Eva' }
const bodies = (asked: Asked[]) => asked.map(({ body }) => body)

let store: AppStore
beforeEach(() => void (store = createStore()))

async function open(dialog: Component, questions: HelpRequest[]) {
  store.commit('proactiveSearch/updateProNotifications', questions)
  const props = dialog === QDlgReply ? { notification: questions[0] } : {}
  const wrapper = await mountApp(dialog, { store, props, plugins: [messageSocket] })
  const isOpen = () => wrapper.getComponent({ name: 'QPemixModal' }).props('modelValue')
  return { isOpen }
}

async function tap(label: string, times = 1) {
  // The whole label must match, so "Reject" doesn't find "Reject all". If several requests have
  // the same button, the first one is tapped.
  const button = page.findAll('button').find((one) => one.text() === label)!
  // The clicks aren't awaited, so a second one comes before Vue has rendered the result of the
  // first, like a quick double tap.
  for (let count = 0; count < times; count++) void button.trigger('click')
  await flushPromises()
}

it('shows the request, refuses an empty answer, keeps the text after a failure, and sends it only once', async () => {
  const replies = [new TypeError('No network'), true]
  const path = 'POST /rest/v2/specialist/respondToProactiveSearch'
  const asked = answerRequests({ [path]: () => replies.shift(), '*': [ana] })
  const { isOpen } = await open(QDlgReply, [ana])
  expect(page.text()).toContain(ana.message)
  await page.get('textarea').setValue('  ')
  await tap('Reply')
  expect(page.text()).toContain('Message cannot be empty!')

  await page.get('textarea').setValue(' I can help ')
  await tap('Reply', 2)
  // Two taps used up only one of the two replies, the failure, and the dialog is still open.
  expect([replies.length, isOpen()]).toEqual([1, true])
  // The text isn't entered again, so this succeeds only if the dialog has kept it. Four taps make
  // two requests in all, both with the trimmed text.
  await tap('Reply', 2)
  const sent = asked.filter(({ request }) => request === path)
  expect(bodies(sent)).toEqual(Array(2).fill({ id: 1, data: 'I can help' }))
  expect(isOpen()).toBe(false)
})

it('rejects one request, then all others, and closes when none is left', async () => {
  const asked = answerRequests({ '*': true })
  const told = vi.spyOn(notify, 'info')
  const { isOpen } = await open(QDlgNotifications, [ana, dan, eva])
  await tap('Reject', 2)
  expect(isOpen()).toBe(true)
  await tap('Reject all')
  // The double tap rejects Ana's request once and doesn't reach Dan's. "Reject all" then sends the
  // two remaining ids in one request.
  expect(bodies(asked)).toEqual([{ id: 1, data: '' }, [2, 3]])
  expect(told.mock.calls).toMatchObject([[{ text: expect.stringContaining('expired') }]])
  expect(isOpen()).toBe(false)
})

it('"Reject all" keeps a request that arrives meanwhile', async () => {
  // The reply is held back so that Eva's request reaches the store while the rejection of the
  // other two is still pending. Clearing the whole list on success would lose hers.
  const late = laterReply()
  answerRequests({ '*': late.reply })
  await open(QDlgNotifications, [ana, dan])
  await tap('Reject all')
  store.commit('proactiveSearch/updateProNotifications', [ana, dan, eva])
  late.arrive(true)
  await flushPromises()
  expect(store.getters['proactiveSearch/proNotifications']).toEqual([eva])
})

it.each([
  ['one request', [ana], 'Ana'],
  ['no request', [], 'Help Center'],
])('stays open with %s if a reload fails, and doesn\'t offer "Reject all"', async (_, questions, shown) => {
  answerRequests({ '*': new TypeError('No network') })
  const { isOpen } = await open(QDlgNotifications, questions)
  // The reload is meant to fail here, so a rejection must not end the test before the dialog is
  // checked.
  await store.dispatch('proactiveSearch/getProNotifications', true).catch(() => {})
  await flushPromises()
  expect(isOpen()).toBe(true)
  expect(page.text()).toContain(shown)
  expect(page.text()).not.toContain('Reject all')
})
