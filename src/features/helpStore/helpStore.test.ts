/*
 * Mounts the help store's pages behind a router that keeps its history in memory, and checks what
 * they show as the URL changes. `open` starts at a path with optional replies for single requests,
 * and its `go` moves on and waits until nothing on the page is busy. The tests cover reuse of
 * loaded products, the way to the 404 page and replies that come too late. The last two test the
 * price search and the specialist grid without a page.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter, RouterView } from 'vue-router'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import CategoryDetails from './CategoryDetails.vue'
import HelpStoreProducts from './HelpStoreProducts.vue'
import { lowestPrice } from './product/lowestPrice'
import ProductDetails from './product/ProductDetails.vue'
import { specialistGrid } from './product/specialistGrid'

const backend = useLocalBackend()
const categories = 'GET /rest/pemix-products/v1/categories/company/Pemix'
const product = 'GET /rest/v2/public/products/category/mental-health/nothing'

async function open(path: string, replies: Record<string, unknown> = {}) {
  const asked = answerRequests(replies, backend.answer)
  // A path such as /brasenta/page/1 fits the product route as well. Vue Router prefers the route
  // with the fixed segment `page`, whatever their order here.
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/404', name: '404', component: { render: () => 'No such page' } },
      { path: '/elsewhere', component: { render: () => 'Elsewhere' } },
      { path: '/:company/page/:page', component: HelpStoreProducts, props: true },
      { path: '/:company/:categorySlug', component: CategoryDetails, props: true },
      { path: '/:company/:categorySlug/:slug', component: ProductDetails, props: true },
    ],
  })
  await router.push(path)
  const page = await mountApp(RouterView, { router, plugins: [pemixRoute] })
  const settled = () => vi.waitFor(() => expect(page.find('[aria-busy]').exists()).toBe(false))
  // Pending promises are flushed first, so that the new page can render its busy state before
  // `settled` looks for it.
  const go = (to: string) => router.push(to).then(flushPromises).then(settled)
  return { page, router, asked, go, settled }
}

it('shows loaded products again without a request, but only for the same partner and page', async () => {
  const { page, asked, go, settled } = await open('/brasenta/page/1')
  const cards = () => page.findAll('.product-card').length
  await settled()
  expect([cards(), asked.length]).toEqual([9, 1])
  await go('/elsewhere')
  await go('/brasenta/page/1')
  expect([cards(), asked.length]).toEqual([9, 1])

  // A category page puts its own products into the store's list, so the nine cards must be
  // restored afterwards and not simply be left over.
  await go('/pemix/mental-health')
  await go('/brasenta/page/1')
  expect(cards()).toBe(9)
  await go('/lumerta/page/1')
  // No cards here means that the previous partner's nine aren't shown under another partner's URL.
  expect(cards()).toBe(0)
  await go('/brasenta/page/2')
  expect(cards()).toBe(2)
})

it("shows another category when the URL changes, even one that the help store doesn't list", async () => {
  const { page, go } = await open('/pemix/mental-health')
  // Both URLs match the same route, so Vue Router keeps the component and only changes its props.
  // The page has to notice the new slug by itself.
  await go('/pemix/winter-days')
  expect(page.find('h1').text()).toBe('Winter days')
  expect(page.findAll('.product-card h4').map((title) => title.text())).toEqual(['The winter blues'])
})

it.each([
  ['/pemix/nothing', categories],
  ['/pemix/mental-health/nothing', product],
])('shows the 404 page for %s only after the back end has answered', async (path, request) => {
  // Only the first request fails, which must show an alert with a button and not the 404 page. The
  // button then repeats the request.
  const failures = [new Error('offline')]
  const { page, router } = await open(path, { [request]: () => failures.shift() })
  // The spy is set after `open` has made its own `push`, so it sees only what the redirect does.
  const push = vi.spyOn(router, 'push')
  await page.get('[role=alert] button').trigger('click')
  await vi.waitFor(() => expect(page.text()).toBe('No such page'))
  expect(push).not.toHaveBeenCalled()
})

it.each([
  ['/pemix/nothing', categories, { categories: [] }],
  ['/pemix/mental-health/nothing', product, ''],
])("doesn't open the 404 page if the user has left %s before the reply", async (path, request, reply) => {
  const late = laterReply()
  const { page, go } = await open(path, { [request]: late.reply })
  // The page is left while its request is pending. The empty reply that follows would otherwise
  // lead to the 404 page.
  await go('/elsewhere')
  late.arrive(reply)
  await flushPromises()
  expect(page.text()).toBe('Elsewhere')
})

it.each([
  [[{ price: 120 }, {}, { price: 90, currency: 'EUR' }, { price: 90, currency: 'RON' }], 'EUR'],
  [[{ currency: 'RON' }], undefined],
])('finds the first specialist with the lowest price', async (content, currency) => {
  answerRequests({ '*': { content } })
  // In the first case the lowest price is 90, and the entry in EUR comes before the one in RON.
  // Without any price, `Math.min` gets no numbers and returns Infinity, which matches nobody, so
  // the result is undefined.
  expect((await lowestPrice('sleep'))?.currency).toBe(currency)
})

// The counts from 0 to 12 use each of the thirteen layouts once, and 14 checks that specialists
// after the twelfth are left out.
it.each([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 14])(
  'shows %d specialists in order on a grid of twelve cards',
  (count) => {
    const names = Array.from({ length: count }, (_, place) => `Specialist ${place}`)
    const grid = specialistGrid(names.map((name) => ({ name })))
    expect(grid.filter(({ card }) => card.name)).toHaveLength(12)
    expect(grid.filter(({ isFiller }) => !isFiller).map(({ card }) => card.name)).toEqual(names.slice(0, 12))
  },
)
