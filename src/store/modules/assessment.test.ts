/*
 * Runs the assessment module inside a whole store, with prepared replies in place of the back end.
 * Actions are dispatched, and the tests then read the state they fill, the page's head data and
 * the requests that were sent. A fresh store is made before each test and also registered as the
 * shared one, because the module reaches the page's head data and its own follow-up action through
 * that shared store.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
  setStore(store)
})

it('lists the scales in a fixed order, each with a picture', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  // The scales arrive as PHQ9, VELTORA, NEW, INSOMNIA, so the expected order below can't come from
  // the reply itself.
  const photos = { PHQ9: 'PHQ9', VELTORA: 'Veltora', NEW: 'https://a.example/new.jpg', INSOMNIA: '' }
  answerRequests({
    'GET /api/assessment/scale/all': Object.entries(photos).map(([code, photo]) => ({
      code,
      photo,
      id: code,
    })),
  })
  const cards = await store.dispatch('assessment/requestScales')
  expect(cards.map(({ code, image }) => [code, image.src])).toEqual([
    ['VELTORA', expect.stringMatching(/veltora\.png/)],
    ['PHQ9', expect.stringMatching(/phq9\.jpg/)],
    ['INSOMNIA', ''],
    ['NEW', photos.NEW],
  ])
  expect(warn).toHaveBeenCalledOnce()
})

it.each([
  ['dass', /dass\.jpg/],
  ['veltora', /veltora\.png/],
])('sets the page’s title and picture for the psychological test "%s"', async (photo, picture) => {
  answerRequests({ 'GET /api/assessment/scale/one': { name: 'One', photo, imageAlt: 'Waves' } })
  // Must come before the request, whose path is built from the selected scale: "one" gives
  // /scale/one.
  store.commit('assessment/setSelectedScale', 'one')
  await store.dispatch('assessment/requestScaleInfo')
  expect(store.state.assessment.scaleInfo).toMatchObject({ photo: expect.stringMatching(picture) })
  expect(store.state.pageMeta.pageTitle).toBe('One - Orvia [PEMIX]')
  // Other websites, which show this picture for a shared link, need its whole address.
  expect(store.state.pageMeta.pageImage).toMatch(/^https:\/\/[^/]+\/.*\w+\.(jpg|png)/)
})

it('says what a score means, and loads the recommendations for it', async () => {
  const articles = laterReply()
  const band = { action: '', message: '' }
  // A score of 4 fits both ranges, 0 to 4 and 4 to 9. The last match counts, so the message is
  // "High" and the first range's specialist is never requested.
  const thresholds = [
    { ...band, min: 0, max: 4, message: 'Low', articles: [1], specialists: ['ana'] },
    { ...band, min: 4, max: 9, message: 'High', articles: [2], products: [3] },
  ]
  const asked = answerRequests({
    'GET /api/assessment/respondent/7/result': [{ name: 'Mood', scoring: 4, thresholds }],
    'POST /api/v1/posts/canonical': articles.reply,
    'POST /rest/pemix-products/v1/products/filtered': new Error('offline'),
  })
  const meaning = () => store.state.assessment.scaleResultsActions[0]
  await store.dispatch('assessment/requestResult', { userId: 7 })
  expect(meaning()).toMatchObject({ resultMessage: 'High', icon: 'anxiety', resultArticles: [] })
  // The first request, for the result itself, is skipped. The action doesn't wait for the
  // recommendations, but their requests are already sent when it resolves.
  expect(asked.slice(1).map(({ body }) => body)).toEqual([[2], [3]])

  articles.arrive({ data: { items: [{ slug: 'sleep' }] } })
  await expect.poll(meaning).toMatchObject({
    resultArticles: [{ slug: 'sleep' }],
    resultSpecialists: [],
    resultProducts: [],
  })
})
