/*
 * Mounts the partner home page under different host names, since the partner is taken from the
 * subdomain. `visit` sets the host before mounting, answers requests from the given replies or the
 * local back end, and waits until nothing is marked as busy. The tests then check which sections,
 * topic cards and links appear.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import type * as Page from '@/core/navigation/page'
import CorporatePage from './CorporatePage.vue'

/**
 * `vi.mock` is moved above the imports, so the object that its factory uses must be hoisted as
 * well. It is an object so that each test can change the name later.
 */
const host = vi.hoisted(() => ({ name: location.host }))
vi.mock('@/core/navigation/page', async (original) => ({
  ...(await original<typeof Page>()),
  pageHost: () => host.name,
}))

const backend = useLocalBackend()

async function visit(partner: string, replies = {}) {
  host.name = `${partner}.pemix.localhost`
  const asked = answerRequests(replies, backend.answer)
  const page = await mountApp(CorporatePage, { plugins: [pemixRoute] })
  await vi.waitFor(() => expect(page.find('[aria-busy]').exists()).toBe(false))
  return { page, asked: asked.map(({ request }) => request) }
}

it('shows a clinic’s specialities and none of the platform’s own offers, even while loading', async () => {
  host.name = 'medarova.pemix.localhost'
  // These promises never settle, which keeps the page in its loading state.
  answerRequests({ '*': () => new Promise(() => {}) })
  const page = await mountApp(CorporatePage, { plugins: [pemixRoute] })
  expect(page.text()).toContain('Available specialities:')
  expect(page.text()).not.toMatch(/Automated matching|Ask the specialists|Latest articles/)
})

it('links to the list of all topics only if there are more than the page shows', async () => {
  const toAll = '#products-grid [data-tst=GO_TO_WEBSTORE]'
  const corvane = await visit('corvane')
  // Six cards fill the page. This partner has no topics beyond them, so the link is absent, while
  // the next one shows six cards and the link.
  expect(corvane.page.findAll('.product-card')).toHaveLength(6)
  expect(corvane.page.find(toAll).exists()).toBe(false)

  const brasenta = await visit('brasenta')
  expect(brasenta.page.findAll('.product-card')).toHaveLength(6)
  expect(brasenta.page.get(toAll).classes()).toContain('gtm_toWebstore_brasenta_001')
})

it('shows a failure instead of an empty list, and loads the topics again after "Retry"', async () => {
  const path = 'GET /rest/pemix-products/v1/brasenta/page/1/count/6/orderBy/id/desc'
  // The first request takes the only error. After that, `shift` returns undefined, and the six
  // cards expected after the retry come from the local back end.
  const failures = [new Error('offline')]
  const { page } = await visit('brasenta', { [path]: () => failures.shift() })
  expect(page.find('.product-card').exists()).toBe(false)
  await page.get('#products-grid [role=alert] button').trigger('click')
  await flushPromises()
  await vi.waitFor(() => expect(page.findAll('.product-card')).toHaveLength(6))
})

it('leaves out sections for which a partner has no logo or texts, and doesn’t show other partners’ topics', async () => {
  const { page } = await visit('lumerta')
  expect(page.find('.top-banner, .how-it-works-panel').exists()).toBe(false)
  expect(page.findAll('.product-card')).toEqual([])
})
