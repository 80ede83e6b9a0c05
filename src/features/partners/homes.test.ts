/*
 * Mounts partners' home pages against a local backend, and checks which data they request, which
 * texts they show and where their buttons scroll. `visit` sets the mocked host, which decides the
 * partner, and then mounts the component that `CorporateHome` picks for it. `targetOf` clicks a
 * control on that page and reports the section to which it scrolls.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { eventBus } from '@/core/eventBus'
import type * as Page from '@/core/navigation/page'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore } from '@/store'
import { partnerScreens } from '.'

/**
 * `vi.mock` is hoisted above the imports, so the object that its factory uses has to be created by
 * `vi.hoisted`. `pageHost` reads the name at each call, so a test can change partners between
 * visits.
 */
const host = vi.hoisted(() => ({ name: location.host }))
vi.mock('@/core/navigation/page', async (original) => ({
  ...(await original<typeof Page>()),
  pageHost: () => host.name,
}))

const backend = useLocalBackend()

async function visit(partner: string, { isLoggedIn = false, replies = {} } = {}) {
  // This has to come before `CorporateHome()`, which looks up the current company at the moment of
  // the call.
  host.name = `${partner}.pemix.localhost`
  const asked = answerRequests(replies, backend.answer)
  const { default: home } = (await partnerScreens.CorporateHome()) as { default: object }
  const store = createStore()
  store.state.userInfo.isLoggedIn = isLoggedIn
  const page = await mountApp(home, { plugins: [pemixRoute], store })
  await vi.waitFor(() => expect(page.find('[aria-busy]').exists()).toBe(false))
  // The list is built at each call, so it can also contain requests sent after the visit.
  return { page, store, requests: () => asked.map(({ request }) => request).join('\n') }
}
type Home = Awaited<ReturnType<typeof visit>>['page']

/** The id of the section to which a click scrolls. */
async function targetOf(page: Home, control: string) {
  vi.useFakeTimers()
  const lookedFor = vi.spyOn(document, 'getElementById')
  const scroll = vi.spyOn(window, 'scrollTo').mockImplementation(() => {})
  await page.get(control).trigger('click')
  vi.advanceTimersByTime(200)
  // An id that was looked up without a scroll doesn't count, so the result is then undefined.
  return scroll.mock.calls.length ? lookedFor.mock.lastCall?.[0] : undefined
}

const explore = '[data-tst=PEMIX_HELP_STORE]'
const getStarted = '.top-banner-new__on'

it.each([
  ['norvela', 'categories', '/categories/company/norvela', '/norvela/page/'],
  ['serenova', 'products-grid', '/serenova/page/1/count/6/orderBy/title/asc', '/categories/'],
])(
  'the home page of %s loads only the data for its section "%s", and a click on the first card scrolls to it',
  async (partner, section, wanted, unwanted) => {
    const { page, requests } = await visit(partner)
    expect(requests()).toContain(wanted)
    expect(requests()).not.toContain(unwanted)
    expect(page.findAll(`#${section} a`).length).toBeGreaterThan(1)
    expect(await targetOf(page, explore)).toBe(section)
  },
)

it('shows the helpline’s number and access code if the partner has a code', async () => {
  // With a code, the title is the number and the text holds the code. Without one, the card has no
  // text, so the extra text follows the title directly.
  const card = async (partner: string) => (await visit(partner)).page.get('[data-tst=HELP_LINE]').text()
  expect(await card('norvela')).toMatch(/^0800 000 000Access code: 0417\./)
  expect(await card('tilmara')).toMatch(/^Orvia Help LineOrvia specialists are here/)
})

it('loads the categories again after a failure', async () => {
  // Only the first request takes the error. The list is then empty, so the request after the click
  // on the button doesn't fail.
  const failures = [new Error('offline')]
  const { page } = await visit('norvela', {
    replies: { 'GET /rest/pemix-products/v1/categories/company/norvela': () => failures.shift() },
  })
  await page.get('#categories [role=alert] button').trigger('click')
  await vi.waitFor(() => expect(page.find('#categories [data-tst=CATEGORY0]').exists()).toBe(true))
})

it('shows an insurer’s own texts, and replaces the login button with a link once the user is logged in', async () => {
  const { page, store, requests } = await visit('pelka')
  expect(page.get('h1').text()).toBe('Your health is our priority!')
  expect(page.get('[data-tst=HELP] b').text()).toBe('pelka@orvia.example')
  expect(requests()).toContain('/categories/company/Pemix')
  expect(requests()).not.toContain('/page/1/count/6')
  expect(page.find('[data-tst=SWITCH_TO_SIGNUP]').exists()).toBe(false)
  expect(page.find(getStarted).exists()).toBe(false)

  // Changes the store of the mounted page, so the login button has to go without a new visit.
  store.state.userInfo.isLoggedIn = true
  await flushPromises()
  expect(page.find('[data-tst=LOGIN]').exists()).toBe(false)
  expect(await targetOf(page, getStarted)).toBe('discover')
})

it('lets a campaign’s buyers log in or sign up, and then leads them to their bundles', async () => {
  const { page } = await visit('blackfriday')
  const opened: string[] = []
  eventBus.once('openLogin', () => opened.push('login')).once('openSignup', () => opened.push('signup'))
  await page.get('[data-tst=LOGIN]').trigger('click')
  await page.get('[data-tst=SWITCH_TO_SIGNUP]').trigger('click')
  expect(opened).toEqual(['login', 'signup'])

  // A second mount with its own store, logged in from the start.
  const { page: own } = await visit('blackfriday', { isLoggedIn: true })
  expect(own.find('[data-tst=LOGIN], [data-tst=SWITCH_TO_SIGNUP]').exists()).toBe(false)
  expect(await targetOf(own, getStarted)).toBe('categories')
})
