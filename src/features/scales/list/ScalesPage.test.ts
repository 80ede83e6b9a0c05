/*
 * Runs the page around the tests in a router with two child routes, and checks what visitors and
 * signed-in users see. The list is the real component, while the history is an empty one, since
 * only its route matters here. `open` returns the store and the router too, so that the tests can
 * follow the metadata and change the route.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { scales } from '../../../../backend/scales/scales'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore } from '@/store'
import ScaleList from './ScaleList.vue'
import ScalesPage from './ScalesPage.vue'

const backend = useLocalBackend()

async function open(isLoggedIn: boolean) {
  const store = createStore()
  // This flag in the store is all that makes the user signed in here; the back end isn't told.
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  const children = [
    { path: 'list', name: 'scaleList', component: ScaleList },
    { path: 'history', name: 'scaleHistory', component: { render: () => null } },
  ]
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/tests', component: ScalesPage, children }],
  })
  await router.push('/tests/list')
  const page = await mountApp({ template: '<RouterView />' }, { store, router, plugins: [pemixRoute] })
  await flushPromises()
  return { page, store, router }
}

it('shows tabs to signed-in users, and an invitation to visitors', async () => {
  const visitors = await open(false)
  expect([visitors.page.findAll('[role=tab]').length, visitors.page.text()]).toEqual([
    0,
    expect.stringContaining('Create a free account'),
  ])

  const { page, store, router } = await open(true)
  expect([page.findAll('[role=tab]').length, page.text()]).toEqual([
    2,
    expect.not.stringContaining('Create a free account'),
  ])
  // The expected URL differs from the path in this router, "/tests/list", so it can't simply be
  // copied from the route.
  expect(store.state.pageMeta.canonicalData.en).toBe('/tests/tests-list')
  await router.push({ name: 'scaleHistory' })
  // The page stays mounted when the child route changes, so the metadata has to be updated without
  // a new setup.
  expect(store.state.pageMeta.canonicalData.en).toBe('/tests/history')
})

it('lists the tests when a retry succeeds', async () => {
  let isDown = true
  // While `isDown` is true, the request gets an error. Afterwards the function returns undefined,
  // and the local back end answers.
  const refused = () =>
    isDown ? Response.json({ errorMessage: 'Out of order' }, { status: 500 }) : undefined
  answerRequests({ 'GET /api/assessment/scale/all': refused }, backend.answer)
  const { page } = await open(true)
  isDown = false
  await page.get('[role=alert] button').trigger('click')
  await flushPromises()
  // The number comes from the back end's own list, so it stays right when a test is added there.
  expect(page.findAll('.content-card')).toHaveLength(scales.length)
  expect(page.get('[data-tst=PHQ9]').text()).toContain('6 questions • 3 min')
})
