/*
 * Checks where a navigation request ends up: on a route of the app's own router, on a newly loaded
 * page, or on the old page after an error. Each test mounts a small app with an in-memory router,
 * sends requests through the injected function, and then reads the router's path or the recorded
 * page loads. The window's URL decides which area counts as open, so it is set separately from the
 * router's path.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, defineComponent, h } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { config } from '@/core/config'
import { pemixRoute, usePemixRoute, type PemixRoute } from './pemixRoute'

const component = { render: () => null }
const names = ['index', 'prov-index', 'appointments', 'prov-appointments']

function install() {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/', component },
      ...names.map((name) => ({ path: `/${name}`, name, component })),
      { path: '/:lang/store/:company', name: 'store', component },
    ],
  })
  let navigate!: PemixRoute
  const Screen = defineComponent(() => {
    navigate = usePemixRoute()
    return () => h('div')
  })
  createApp(Screen).use(router).use(pemixRoute).mount(document.createElement('div'))
  const target = vi.spyOn(router, 'push')
  // `navigate` returns nothing, so the promise of the spied `push` tells when the route has
  // changed. If there was no push, the wait ends at once.
  const arrive = async (request: Parameters<PemixRoute>[0]) => {
    navigate(request)
    await target.mock.results.at(-1)?.value
    return router.currentRoute.value.fullPath
  }
  return { router, arrive }
}

let pageLoads: string[]
beforeEach(() => {
  pageLoads = watchPageLoads()
  useTexts({}, 'ro')
  window.history.replaceState(null, '', '/customer')
})

it.each([
  ['/customer', { name: 'index', query: { a: '1' } }, '/index?a=1'],
  ['/provider', { name: 'index' }, '/prov-index'],
  ['/provider', { name: 'prov-index' }, '/prov-index'],
  ['/provider', { toPath: '/appointments?x=1' }, '/appointments?x=1'],
  ['/customer', { name: 'store', location: 'mobile' as const }, '/ro/store/pemix'],
  ['/customer', { name: 'store', params: { lang: 'en', company: 'dasolin' } }, '/en/store/dasolin'],
])('from %s, %j leads to %s', async (page, request, path) => {
  window.history.replaceState(null, '', page)
  expect(await install().arrive(request)).toBe(path)
})

it('loads a target outside the app as a page, but never from a foreign host', async () => {
  const { arrive } = install()
  await arrive({ location: 'website', toPath: 'ro/help', name: 'index' })
  // A browser would take "//evil.example" for another host. The leading slashes are reduced to
  // one, which makes it a path on the own host.
  await arrive({ location: 'app', fullPath: '//evil.example' })
  expect(pageLoads).toEqual([`${config.WEBSITE_BASE_PATH}/ro/help`, '/evil.example'])
})

it('stays on the page if the route is unknown', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { router, arrive } = install()
  await router.push('/index')
  // `push` throws for an unknown name. The error is caught and logged, so the router keeps its
  // path.
  await expect(arrive({ name: 'gone' })).resolves.toBe('/index')
  expect(error).toHaveBeenCalled()
})
