/*
 * Mounts the search at a URL with four filters, presses the button of the empty result three
 * times, and compares the URL after each press.
 */
import { flushPromises } from '@vue/test-utils'
import { QLayout } from 'quasar'
import { expect, it } from 'vitest'
import { h } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import SpecialistSearch from './SpecialistSearch.vue'

it('"Clear filters" removes the benefit only after the other filters, and the domain last', async () => {
  // jsdom can't load fonts.
  Object.assign(document, { fonts: { load: async () => [] } })
  // Without specialists in the reply, the page shows `.no-results` with the button that the test
  // presses.
  answerRequests({ 'GET /api/helpstore/v1/specialists': { content: [], totalElements: 0 }, '*': [] })
  const page = { render: () => h(QLayout, () => h(SpecialistSearch)) }
  const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component: page }] })
  await router.push('/?domain=COACH&benefit=GIFT&specialities=SLEEP&rating=5')
  const wrapper = await mountApp(page, { router })

  const left: string[] = []
  for (let press = 0; press < 3; press++) {
    await wrapper.get('.no-results button').trigger('click')
    // The router changes its route asynchronously, so `fullPath` would still be the previous one
    // without this wait.
    await flushPromises()
    left.push(router.currentRoute.value.fullPath)
  }
  // The first press drops `specialities` and `rating` together.
  expect(left).toEqual(['/?domain=COACH&benefit=GIFT', '/?domain=COACH', '/'])
})
