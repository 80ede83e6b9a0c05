/*
 * Mounts the header in various session states and checks that it stays usable when requests or
 * pictures fail, that it shows unread messages, and that it shrinks to the essentials on the
 * sign-in pages. The replies have to be set before `mountHeader`, because the header may send its
 * requests as soon as it is mounted.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { defaultUserIcon } from '@/core/pictures'
import { getStore } from '@/core/sharedInstances'
import { createStore } from '@/store'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import TransitoryPageHeader from './TransitoryPageHeader.vue'

vi.mock('@/core/afterFirstPaint', () => ({ afterFirstPaint: (work: () => void) => work() }))

// The menus show only on a screen as wide as a desktop's.
window.innerWidth = 1440

const islogged = 'GET /rest/v2/public/islogged'
/**
 * This is a function because the body of a `Response` can be read only once, so each request needs
 * a new one.
 */
const failed = () => Response.json({}, { status: 500 })

/**
 * `null` stands for a session that hasn't been checked yet. The role and the name are set in every
 * case, even for visitors.
 */
function mountHeader(isLoggedIn: boolean | null, props = {}) {
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  store.commit('userInfo/updateUserRole', { isCustomer: true })
  store.commit('userInfo/updateUserName', 'Maya Lindqvist')
  return mountApp(TransitoryPageHeader, { store, props, plugins: [pemixRoute] })
}

test.each([
  ['the session', null, { [islogged]: failed }],
  ['the user’s details', true, { '*': failed }],
])('the placeholders disappear even after a failure to load %s', async (_, isLoggedIn, replies) => {
  answerRequests(replies)
  const header = await mountHeader(isLoggedIn)
  await flushPromises()
  expect(header.find('.q-skeleton').exists()).toBe(false)
  expect(header.find('.page-header__menu').text()).toContain('Find Specialists')
})

test('the messages icon has a dot while there are unread messages', async () => {
  let unread = 0
  // The reply is a function, so it reads `unread` at the time of the request. The second header
  // thus gets 2 where the first got 0.
  answerRequests({ 'GET /rest/v2/account/cust/unreadMessagesCount': () => unread, '*': {} })
  const dot = '.menu__anchor--badged'
  expect((await mountHeader(true)).find(dot).exists()).toBe(false)

  unread = 2
  const header = await mountHeader(true)
  expect(header.get(dot).text()).toBe('Messages 2')
})

test('a photo that can’t be shown gives way to the default picture', async () => {
  answerRequests({ '*': failed })
  const header = await mountHeader(true)
  // The address is set after mounting, so the header also has to react to a picture that arrives
  // late.
  getStore().commit('userInfo/updateUserImg', 'https://uploads.example/gone.jpg')
  await flushPromises()
  const photo = header.get('#user-menu img')
  expect(photo.attributes('src')).toContain('gone.jpg')
  // The error event is sent by hand, so the test doesn't depend on loading a real picture.
  await photo.trigger('error')
  expect(photo.attributes('src')).toBe(defaultUserIcon)
})

test('on the sign-in pages, the header has only the logo and the language switch', async () => {
  answerRequests({ '*': [] })
  const header = await mountHeader(false, { auth: true })
  // The logo has no text, so its HTML is compared instead. Since the whole list is compared, any
  // further link or button would make the test fail.
  expect(header.findAll('a, button').map((control) => control.text() || control.html())).toEqual([
    expect.stringContaining('alt="Orvia"'),
    'EN',
  ])
})
