/*
 * Runs the messages page inside a real router and store, with prepared replies and a fake socket.
 * `open` builds this setup and returns helpers that read the rows, the path and the selected
 * partner. The tests cover the order of the list, replies that arrive late, the partner named in
 * the URL, and the retry after a failed request.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter, RouterView } from 'vue-router'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore } from '@/store'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { fakeMessageSocket } from '../../../tests/support/fakeMessageSocket'
import MessagesPage from './MessagesPage.vue'

// The fixed role matches the "cust" in the request paths below, and the receiver role CUST of the
// socket messages.
vi.mock('@/core/navigation/roleOfArea', () => ({ roleOfArea: () => 'cust' }))

const LIST = 'POST /rest/v2/user/cust/getPartnersWithMessages'
const partner = (id: number, name: string, date: number, unreadCount = 0) => ({
  id,
  name,
  unreadCount,
  lastMessage: { date, message: 'Old' },
})
/**
 * Cleo has the oldest message but an unread one, so the list starts with her. Bob (20) and Ana
 * (10) follow, newest first.
 */
const partners = [partner(1, 'Ana', 10), partner(2, 'Bob', 20), partner(3, 'Cleo', 5, 1)]

async function open(address: string, replies: Record<string, unknown> = {}) {
  // `replies` is spread last, so a test can replace each of these defaults.
  answerRequests({
    [LIST]: partners,
    'GET /rest/v2/public/islogged': true,
    'GET /rest/messages/userDetails/1': { obj: { name: 'Ana' } },
    '*': {},
    ...replies,
  })
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/', component: { render: () => null } },
      { path: '/messages', name: 'messages', component: MessagesPage },
      { path: '/messages/:partnerId', name: 'chat-page', component: MessagesPage },
    ],
  })
  // The route is set before mounting, so the page starts at this address.
  await router.push(address)
  const store = createStore()
  const socket = fakeMessageSocket()
  // Mounting `RouterView` instead of the page lets a change of route remove the page, as in the
  // app.
  const page = await mountApp(RouterView, { router, store, plugins: [pemixRoute, socket] })

  return {
    page,
    socket,
    go: (path: string) => router.push(path).then(flushPromises),
    path: () => router.currentRoute.value.fullPath,
    selected: () => store.state.messages.selectedUserToMessage.name,
    // Gives each row as one line, such as "Cleo*: Old", where the star marks an unread
    // conversation.
    rows: () =>
      page.findAll('.partner-row').map((row) => {
        const mark = row.classes('partner-row--unread') ? '*' : ''
        return `${row.get('.partner-row__name').text()}${mark}: ${row.get('.partner-row__words').text()}`
      }),
  }
}

it('lists unread conversations first, and marks a row with a new message without moving it', async () => {
  const { socket, rows, selected } = await open('/messages')
  // The id is a string here but a number in the list, and both must match. The row shows plain
  // text: the line break becomes a space, and the escaped sign is decoded.
  await socket.receive('sendMessage', { id: '1', message: 'One<br>&lt;two', receiverRole: 'CUST' })
  await socket.receive('sendMessage', { id: 2, message: 'For his other role', receiverRole: 'PROV' })
  // Ana now has the newest message but stays third, and Bob's row ignores the message for the
  // other role.
  expect(rows()).toEqual(['Cleo*: Old', 'Bob: Old', 'Ana*: One <two'])
  expect(selected()).toBe('')
})

it.each([
  ['', ['Cleo*: Old', 'Ana: Late', 'Bob: Old']],
  ['Hi', ['Cleo*: Old', 'Bob: Old', 'Ana*: Hi']],
])('shows a late message in its partner’s row, unless an answer followed (%j)', async (answer, lines) => {
  // The reply to the sent message is held back until `arrive` is called, after the client has
  // visited another chat.
  const receipt = laterReply()
  const { page, socket, go, path, rows } = await open('/messages', {
    'POST /rest/v2/user/cust/sendMessage': receipt.reply,
  })
  await page.findAll('.partner-row')[2]!.trigger('click').then(flushPromises)
  await page.get('textarea').setValue('Late')
  await page.get('.compose-box__send').trigger('click')
  await go('/messages')
  await page.findAll('.partner-row')[1]!.trigger('click').then(flushPromises)
  await go('/messages')

  // The answer arrives before the receipt of the earlier message, so "Late" must not replace "Hi"
  // in the row.
  if (answer) await socket.receive('sendMessage', { id: 1, message: answer, receiverRole: 'CUST' })
  receipt.arrive({ sentMessage: { id: 9, message: 'Late' } })
  await flushPromises()
  expect(rows()).toEqual(lines)
  expect(path()).toBe('/messages')
})

it('selects the chat partner named in the URL, and nobody when the page is left', async () => {
  const lookup = laterReply()
  const { go, selected } = await open('/messages/1', {
    'GET /rest/messages/userDetails/1': lookup.reply,
    'GET /rest/messages/userDetails/2': { obj: { name: 'Bob' } },
  })
  await go('/messages/2')
  // The reply for Ana arrives after the move to Bob's chat and must not change the selection.
  lookup.arrive({ obj: { name: 'Ana' } })
  await flushPromises()
  expect(selected()).toBe('Bob')
  await go('/')
  expect(selected()).toBe('')
})

// Specialist 2 is in the list of partners, so the chat opens. Specialist 4 isn't, and the address
// stays as it was.
it.each([
  ['2', '/messages/2'],
  ['4', '/messages?matchedSpecialistId=4'],
])('after a match with specialist %s, the URL is %s', async (id, end) => {
  const { path } = await open(`/messages?matchedSpecialistId=${id}`)
  expect(path()).toBe(end)
})

it.each([
  ['/messages', LIST, partners, 'Cleo'],
  ['/messages/1', 'GET /rest/messages/userDetails/1', { obj: { name: 'Ana' } }, 'Ana'],
  ['/messages/1', 'POST /rest/v2/user/cust/getConversation', {}, 'I am here to help'],
])('%s offers to retry when %s fails', async (address, request, reply, content) => {
  // The first request fails as `fetch` does without a network, and the retry gets the proper
  // reply.
  const replies = [new TypeError('No network'), reply]
  const { page } = await open(address, { [request]: () => replies.shift() })
  // A failed request must not look like an empty conversation or list.
  expect(page.text()).not.toContain('No messages yet')
  await page.get('[role=alert] button').trigger('click').then(flushPromises)
  expect(page.text()).toContain(content)
})
