/*
 * Mounts the home tiles with stubbed replies and drives them from outside, through events on the
 * bus and commits to the store. The tile for joining a session has two sources, a notification and
 * the store's next appointment, and the first two tests settle how these combine. The rest covers
 * counters, reloading and the credit.
 */
import { expect, test, vi } from 'vitest'
import { eventBus } from '@/core/eventBus'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { getStore } from '@/core/sharedInstances'
import { watchPageLoads } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import SpecialistHomeTiles from './SpecialistHomeTiles.vue'

const notice = (code: string, handler: () => void) =>
  eventBus.emit('newUserNotification', { code, actions: [{ label: 'Join', handler }] })

test('a notice that a session can start adds a tile, which joins the latest session', async () => {
  answerRequests({ '*': {} })
  const home = await mountApp(SpecialistHomeTiles, { plugins: [pemixRoute] })
  const tile = () => home.find('[data-tst=JOIN_CONF]')
  const [other, first, latest] = [vi.fn(), vi.fn(), vi.fn()]

  notice('BOOK_NOTIFICATION', other)
  // A notice without actions brings no handler to call, so it must not add a tile even though its
  // code is the right one.
  eventBus.emit('newUserNotification', { code: 'JOIN_NOTIFICATION' })
  await home.vm.$nextTick()
  expect(tile().exists()).toBe(false)

  notice('JOIN_NOTIFICATION', first)
  notice('JOIN_NOTIFICATION', latest)
  await home.vm.$nextTick()
  await tile().trigger('click')
  expect([other, first, latest].map((join) => join.mock.calls.length)).toEqual([0, 0, 1])
})

test('the "Join now" tile is shown until the session is over, even without a notification about it', async () => {
  answerRequests({ '*': {} })
  const home = await mountApp(SpecialistHomeTiles, { plugins: [pemixRoute] })
  const tile = () => home.find('[data-tst=JOIN_CONF]')
  // A null `appUuid` stands for no session that can start, because `isStartable` is derived from
  // it.
  const next = async (appUuid: string | null) => {
    getStore().commit('userInfo/updateNewAppsDetails', { count: 1, isStartable: !!appUuid, appUuid })
    await home.vm.$nextTick()
  }
  const pageLoads = watchPageLoads()

  notice('JOIN_NOTIFICATION', vi.fn())
  // No session was startable in the store before, so this null doesn't count as the end of one,
  // and the tile from the notice stays.
  await next(null)
  expect(tile().exists()).toBe(true)
  await next('a1')
  notice('JOIN_NOTIFICATION', vi.fn())
  await next('a2')
  await tile().trigger('click')
  // The store's session wins over the notice's handler: the click opens a2, although the last
  // notice came while a1 was current.
  expect(pageLoads).toEqual(['/provider-videoconference?idApp=a2'])
  notice('JOIN_NOTIFICATION', vi.fn())
  // Going from a2 to null means that the session is over, which also discards the notice that came
  // just before.
  await next(null)
  expect(tile().exists()).toBe(false)
})

test('a tile has a counter only if there is something new', async () => {
  answerRequests({ '*': {} })
  const home = await mountApp(SpecialistHomeTiles, { plugins: [pemixRoute] })
  const counters = () => home.findAll('.home-tile__count').map((counter) => counter.text())
  expect(counters()).toEqual([])
  getStore().commit('userInfo/updateNewMessages', 3)
  await home.vm.$nextTick()
  expect(counters()).toEqual(['3'])
})

test('the number of appointments is loaded again on the event "reload"', async () => {
  answerRequests({ '*': { count: 2 } })
  const home = await mountApp(SpecialistHomeTiles, { plugins: [pemixRoute] })
  eventBus.emit('reload')
  // The reply arrives some time after the event, so the counter is polled instead of being read
  // after one tick.
  await vi.waitFor(() => expect(home.findAll('.home-tile__count').map((one) => one.text())).toEqual(['2']))
})

// A credit of zero is a real amount and must be shown, while a failed request leaves the text
// empty instead of showing a wrong sum.
test.each([
  [{ credit: 0 }, '0 RON'],
  [new Error('offline'), ''],
])('after the reply %o, the credit is shown as "%s"', async (reply, text) => {
  answerRequests({ 'GET /rest/v2/user/details/credits': reply, '*': {} })
  const home = await mountApp(SpecialistHomeTiles, { plugins: [pemixRoute] })
  await getStore()
    .dispatch('userCredits/getUserCredits', {})
    .catch(() => {})
  await home.vm.$nextTick()
  expect(home.get('strong').text()).toBe(text)
})
