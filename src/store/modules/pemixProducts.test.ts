/*
 * Checks how the products module stores replies: the order and visibility of categories, what
 * remains after a failed request, and the three outcomes of loading one product. The store is
 * registered as the shared instance because `getProductDetails` commits the product's paths to
 * `pageMeta` through it.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
  setStore(store)
})

it('shows categories in a fixed order, with pictures, and hides some', async () => {
  const categories = ['HOME_HEALTH', 'OTHER', 'PSIH_HEALTH', 'JOB_HEALTH'].map((code) => ({
    code,
    visibleHelpstore: code !== 'JOB_HEALTH',
    image: { uploadedSrc: `/${code}.png` },
  }))
  answerRequests({ '*': { categories, total: 4 } })
  await store.dispatch('pemixProducts/getCategoriesForData', { company: 'pemix' })
  const { items, total } = store.getters['pemixProducts/categories']
  // "OTHER" isn't in the module's fixed order, so it comes after the known codes. "JOB_HEALTH" is
  // hidden.
  expect(items.map(({ code }) => code)).toEqual(['PSIH_HEALTH', 'HOME_HEALTH', 'OTHER'])
  expect(items[0]?.image?.src).toMatch(/\/rest\/pemix-products\/PSIH_HEALTH\.png$/)
  // The getter counts the visible categories, so this is 3 although the reply said 4.
  expect(total).toBe(3)
})

it('empties the list that fails to load', async () => {
  // The replies are used up in order: the first request succeeds and the second one fails.
  const replies: unknown[] = [{ products: [{ id: 1 }], total: 30 }, new Error('offline')]
  answerRequests({ '*': () => replies.shift() })
  await store.dispatch('pemixProducts/getProducts', { page: 3, count: 9 })
  expect(store.state.pemixProducts).toMatchObject({ products: { total: 30 }, currentPageProducts: 3 })
  await store.dispatch('pemixProducts/getProducts', { page: 4, count: 9 })
  // The page number stays at 3, since it is committed only when a reply has arrived.
  expect(store.state.pemixProducts).toMatchObject({
    products: { items: [], total: 0 },
    currentPageProducts: 3,
  })
})

it.each([
  [
    { id: 1, canonical: { ro: 'somn' } },
    { id: 1, specialists: [], canonical: { ro: 'help-store/somn' } },
  ],
  ['', { status: 404 }],
  [new Error('offline'), null],
])('stores a product, status 404 if there is none, or null after a failure', async (reply, held) => {
  // An empty reply means that there is no such product.
  answerRequests({ 'GET /rest/v2/public/products/category/mind/sleep': reply })
  await store.dispatch('pemixProducts/getProductDetails', { categorySlug: 'mind', slug: 'sleep' })
  expect(store.state.pemixProducts.productDetails).toEqual(held)
  // Status 404 and a failure bring no paths, so the links in `pageMeta` stay empty as in a new
  // store.
  const canonical = held && 'canonical' in held ? held.canonical : {}
  expect(store.state.pageMeta.canonicalData).toEqual(canonical)
})
