/*
 * Runs the website's real router and screens against a local backend and checks where visits end.
 * `routeTo` prepares the shared store, the texts and a router at a path, which is enough for tests
 * of navigation. `visit` also mounts the whole website on top of that.
 */
import { createHead } from '@unhead/vue/client'
import { DOMWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory } from 'vue-router'
import { askAs } from '../../../tests/support/askBackend'
import { useLocalBackend } from '../../../tests/support/backend'
import { watchPageLoads } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import { messageSocket } from '@/core/messageSocket'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { setI18n, setStore } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { createStore } from '@/store'
import WebsiteRoot from '../website/WebsiteRoot.vue'
import { createWebsiteRouter } from './website'

// The booking page takes long to load, and these tests only need its route.
vi.mock('@/features/booking', () => ({ bookingScreens: { BookingPage: { render: () => null } } }))

const backend = useLocalBackend()
/**
 * Wraps the whole body instead of one component, so text that is rendered outside the component's
 * own element is found too.
 */
const page = new DOMWrapper(document.body)
const shows = (text: string) => vi.waitFor(() => expect(page.text()).toContain(text))
/**
 * Searches anew on each call, because a test that mounts the page twice must not keep the first
 * page's button.
 */
const mainButton = () => page.findAll('button').find((one) => one.text() === 'Autorizeaza Orvia in S.P.V.')!

const askAsSpecialist = async (path: string) =>
  (await askAs(backend, 'specialist')(`/api/e-factura/v1${path}`)).json()

async function routeTo(path: string) {
  // The router below keeps its place in memory, so the browser's own URL has to be set separately
  // for code that reads `location`.
  history.replaceState(null, '', path)
  const store = createStore()
  setStore(store)
  const { i18n } = createAppI18n()
  setI18n(i18n.global)
  const router = createWebsiteRouter(i18n.global, createMemoryHistory())
  await router.push(path)
  return { store, router }
}

async function visit(path: string) {
  const { store, router } = await routeTo(path)
  return mountApp(WebsiteRoot, { store, router, plugins: [createHead(), pemixRoute, messageSocket] })
}

it('lets an accountant authorise e-invoicing without a login, even if the first attempt was refused', async () => {
  const path = `/ro/autorizare-efactura/${await askAsSpecialist('/accountant/get-link')}`
  const loads = watchPageLoads()
  const refused = await visit(`${path}?eFactura=access_denied`)
  await shows('Autorizeaza contul Orvia al Cabinet Andrei Munteanu in S.P.V.')
  expect(page.text()).toMatch(/Possible reasons:.*CIFRO\d+/)
  await vi.waitFor(() => expect(document.title).toBe('E-invoice authorization - Orvia [PEMIX]'))

  // The refusal in the URL doesn't block a second attempt, which is made from here on.
  await mainButton().trigger('click')
  await shows('Waiting for S.P.V. response')
  await vi.waitFor(() => expect(loads).toHaveLength(1))
  // Makes one request and returns where its answer redirects to, so that the test can take each
  // step of the authorization itself.
  const follow = async (address: string, init?: RequestInit) =>
    (await backend.fetch(new Request(new URL(address, location.href), init))).headers.get('Location')!
  // The inner call opens the address that the page wanted to load and gets the consent form's URL.
  // The outer call posts the consent there and gets the way back.
  const back = await follow(await follow(loads[0]!), {
    method: 'POST',
    body: new URLSearchParams({ choice: 'allow' }),
  })
  expect(back).toBe(`${location.origin}${path}?eFactura=success`)
  expect(await askAsSpecialist('/oauth/status/details')).toMatchObject({ status: 'AUTHORIZED' })

  // `mainButton` searches the whole body, so the first page must be gone before the second one is
  // mounted.
  refused.unmount()
  await visit(`${path}?eFactura=success`)
  expect(mainButton().element.disabled).toBe(true)
})

it("leaves the accountant's button usable when the company can't be loaded", async () => {
  await visit('/en/einvoice-authorization/unknown')
  await shows('Retry')
  expect(mainButton().element.disabled).toBe(false)
})

// The route redirects to "/customer", and the router's guard then loads that as a page of its own.
it('leads companies’ administrators to the home page', async () => {
  const loads = watchPageLoads()
  await visit('/corporate/admin/newsfeed')
  expect(loads).toEqual(['/customer'])
})

// No route matches "teste", so the catch-all translates both words. The "de" stays, because the
// first segment is never translated, and so does the query.
it('finds a page whose path has another language’s words', async () => {
  const { vm } = await visit('/de/teste/lista-teste?from=ro')
  expect(vm.$route.fullPath).toBe('/de/tests/tests-list?from=ro')
})

it('if the website is in a frame, opens the signed-in areas and a new booking in a window of their own', async () => {
  // Makes `window` differ from `window.top`, which is how the router recognises a frame.
  vi.stubGlobal('top', null)
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  // The first navigation never opens a window, even for a booking. Going from slot 1 to slot 2
  // stays within the booking, so it doesn't either.
  const { router } = await routeTo('/en/booking/andrei-munteanu/slot/1')
  await router.push('/en/booking/andrei-munteanu/slot/2')
  await router.push('/en/404')
  expect(open).not.toHaveBeenCalled()
  await router.push('/en/booking/andrei-munteanu/slot/1')
  await router.push('/customer/messages')
  expect(open.mock.calls.map(([address]) => address)).toEqual([
    '/en/booking/andrei-munteanu/slot/1',
    '/customer/messages',
  ])
  // Both navigations that opened a window were cancelled in the frame, so it still shows the page
  // before them.
  expect(router.currentRoute.value.name).toBe('404')
})
