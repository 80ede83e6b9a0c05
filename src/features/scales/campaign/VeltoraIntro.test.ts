/*
 * Checks who sees the start buttons of the campaign's landing page, and that a failed request for
 * the campaigns can be repeated. Login state and campaigns are put into the store before mounting,
 * and the replies to requests are set to match.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { createStore } from '@/store'
import VeltoraIntro from './VeltoraIntro.vue'

const campaign = { name: 'How are you?', url: 'wellbeing', slug: 'veltora' }

// The number is that of the buttons, and also of the events after one click on each. Visitors get
// 2 buttons without any campaign, but signed-in users need one in their list.
it.each([
  ['a visitor', false, [], 2],
  ['somebody whose company runs the campaign', true, [campaign], 2],
  ['somebody whose company runs no campaign', true, [], 0],
])('shows start buttons only to those who may start: %s', async (_, isLoggedIn, campaigns, count) => {
  answerRequests({ 'GET /api/assessment/campaign/user': campaigns })
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  store.commit('assessment/setCampaignDetails', campaigns)
  const page = await mountApp(VeltoraIntro, { store })
  // Line breaks and repeated spaces in the heading don't matter.
  expect(page.get('h2').text().replace(/\s+/g, ' ')).toBe(
    'Take a few minutes and assess your well-being state',
  )

  const buttons = page.findAll('button')
  for (const button of buttons) await button.trigger('click')
  expect([buttons.length, page.emitted('startCampaign')?.length ?? 0]).toEqual([count, count])
})

it('offers to retry when the campaigns could not be loaded', async () => {
  answerRequests({ 'GET /api/assessment/campaign/user': new Error('offline') })
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', true)
  const page = await mountApp(VeltoraIntro, { store })
  await flushPromises()
  // The new reply must be in place before the click, because the click sends the request again.
  answerRequests({ 'GET /api/assessment/campaign/user': [campaign] })
  await page.get('[role=alert] button').trigger('click')
  await flushPromises()
  expect([page.find('[role=alert]').exists(), page.findAll('button').length]).toEqual([false, 2])
})
