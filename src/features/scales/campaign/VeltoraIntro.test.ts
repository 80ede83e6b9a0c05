import { expect, it } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { createStore } from '@/store'
import VeltoraIntro from './VeltoraIntro.vue'

const campaign = { name: 'How are you?', url: 'wellbeing', slug: 'veltora' }

it.each([
  ['a visitor', false, [], 2],
  ['somebody whose company runs the campaign', true, [campaign], 2],
  ['somebody whose company runs none', true, [], 0],
])('%s can start it from so many buttons', async (_, isLoggedIn, campaigns, count) => {
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  store.commit('assessment/setCampaignDetails', campaigns)
  const page = await mountApp(VeltoraIntro, { store })
  expect(page.get('h2').text().replace(/\s+/g, ' ')).toBe(
    'Take a few minutes and assess your well-being state',
  )

  const buttons = page.findAll('button')
  for (const button of buttons) await button.trigger('click')
  expect([buttons.length, page.emitted('startCampaign')?.length ?? 0]).toEqual([count, count])
})
