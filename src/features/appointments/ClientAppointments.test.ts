/*
 * Checks that a `review` query opens the dialog on a page that is already mounted, and that
 * closing it removes only this query from the address.
 */
import { DOMWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import ClientAppointments from './ClientAppointments.vue'

it('opens the review dialog once when a link asks for a review while the page is open', async () => {
  answerRequests({ '*': [] })
  // The page is mounted directly, so the routes only have to resolve and need no content.
  const component = { render: () => null }
  const names = ['appointmentList', 'appointmentCalendar']
  const routes = names.map((name) => ({ path: `/${name}`, name, component }))
  const router = createRouter({ history: createMemoryHistory(), routes })
  await router.push('/appointmentList')
  await mountApp(ClientAppointments, { router })

  await router.push('/appointmentList?review=a1&from=mail')
  // The dialog is looked up in the whole document, not just inside the mounted component.
  const page = new DOMWrapper(document.body)
  const close = await vi.waitFor(() => page.get('.pemix-modal [aria-label=Close]'))
  await close.trigger('click')
  // `from=mail` must survive, since other queries don't belong to the review.
  await vi.waitFor(() => expect(router.currentRoute.value.fullPath).toBe('/appointmentList?from=mail'))
  expect(page.find('.pemix-modal').exists()).toBe(false)
})
