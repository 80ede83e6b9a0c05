/*
 * Runs the campaign tracker inside a real Vue app with an in-memory router, and the analytics
 * event function against a small hand-made store. The tracker keeps its campaigns in
 * `localStorage`, so that is emptied before each test. Requests get prepared replies, and the list
 * `asked` shows what was sent.
 */
import { beforeEach, expect, it } from 'vitest'
import { createApp } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { pushDataLayerEvent } from './dataLayer'
import { pemixAnalytics, type TrackingOccasion } from './pemixAnalytics'
import { setStore, type SharedStore } from '@/core/sharedInstances'

const component = { render: () => null }

function install() {
  const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component }] })
  return createApp(component).use(router).use(pemixAnalytics).config.globalProperties.$pemixAnalytics
}

beforeEach(() => {
  localStorage.clear()
  useTexts()
})

it('stores each campaign only once', () => {
  const tracker = install()
  tracker.saveUtmData({ utm_campaign: 'spring', utm_source: 'mail' })
  // The name `spring` is already stored, so the first source, `mail`, stays.
  tracker.saveUtmData({ utm_campaign: 'spring', utm_source: 'radio' })
  tracker.saveUtmData({ utm_source: 'radio' })
  // Without an argument, the tracker reads the query of the router's current route, which names no
  // campaign here.
  tracker.saveUtmData()
  expect(tracker.getUtmValues()).toEqual([{ s: 'mail', c: 'spring' }])
})

// Only a booking with a successful reply deletes the campaigns. With status 400 they stay, and
// `saveTracking` still resolves because it catches the error.
it.each<[TrackingOccasion, number, boolean]>([
  ['signup', 200, true],
  ['booking', 200, false],
  ['booking', 400, true],
])('after a %s with the reply %i, the campaigns are still stored: %s', async (occasion, status, stay) => {
  const asked = answerRequests({ '*': () => new Response('', { status }) })
  const tracker = install()
  await tracker.saveTracking(occasion)
  // With nothing stored, `saveTracking` returns before it sends a request.
  expect(asked).toEqual([])

  tracker.saveUtmData({ utm_campaign: 'spring', utm_source: 'mail' })
  await tracker.saveTracking(occasion)
  const referralPath = window.location.pathname
  expect(asked.at(-1)?.body).toEqual([{ source: 'mail', campaign: 'spring', type: occasion, referralPath }])
  expect(tracker.getUtmValues()).toHaveLength(stay ? 1 : 0)
})

it('adds the user and the company to analytics events if the page has a tag manager', () => {
  const userInfo = { userUuid: '' }
  setStore({ state: { userInfo } } as unknown as SharedStore)
  const record = { event: 'thankYouPage' }
  pushDataLayerEvent('bookingSuccess', record)
  expect(record).toEqual({ event: 'thankYouPage' })

  window.dataLayer = []
  pushDataLayerEvent('bookingSuccess', record)
  userInfo.userUuid = 'u1'
  pushDataLayerEvent(undefined, { event: 'share' })
  // `companyCode` depends on the function's first argument, not on the record's own `event`. The
  // first record has no user fields, because the id was still empty when it was pushed.
  expect(window.dataLayer).toEqual([
    { event: 'thankYouPage', company: 'pemix', companyCode: 'pemix' },
    { event: 'share', company: 'pemix', userId: 'u1', user_id: 'u1' },
  ])
  delete window.dataLayer
})
