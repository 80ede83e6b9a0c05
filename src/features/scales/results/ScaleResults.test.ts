/*
 * Shows stored results of the local back end on the results page, and checks the scores, the
 * products, the details and the ways to go on. `open` fills the store in the order in which the
 * steps depend on each other, mounts the page, and waits until it has reported the finished test.
 * The tests then work with the shared `page` and `router`, which `open` sets anew.
 */
import { flushPromises, type DOMWrapper, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { runsIn } from '../../../../backend/scales/runs'
import { scales } from '../../../../backend/scales/scales'
import { useLocalBackend } from '../../../../tests/support/backend'
import { useTexts } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import { eventBus } from '@/core/eventBus'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { setStore } from '@/core/sharedInstances'
import { createStore } from '@/store'
import ScaleResults from './ScaleResults.vue'

const backend = useLocalBackend()

let router: Router
let page: VueWrapper

beforeEach(() => {
  useTexts()
  // The page reports the finished test to this list. A new one for each test keeps the count in
  // `open` at 1.
  window.dataLayer = []
})
afterEach(() => void delete window.dataLayer)

/** Opens the results of the first time that the demo client took the test. */
async function open(slug: string, { isCampaign = false, isLoggedIn = true } = {}) {
  if (isLoggedIn) await backend.signIn('client')
  const store = createStore()
  setStore(store)
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/history/:slug', name: 'scaleHistory', component: { render: () => null } },
      { path: '/:slug', component: ScaleResults },
    ],
  })
  // The slug must be in the route before mounting, because the completion event takes the test's
  // title from it.
  await router.push(`/${slug}`)

  const { id: scaleId } = scales.find((scale) => scale.slug === slug)!
  const run = [...runsIn(backend).values()].find((run) => run.scaleId === scaleId)!
  // The next action gets no argument, so the test must be selected in the store first.
  store.commit('assessment/setSelectedScale', slug)
  await store.dispatch('assessment/requestScaleInfo')
  // The action takes the id of the run under the name `userId`.
  await store.dispatch('assessment/requestResult', { userId: run.id })
  page = await mountApp(ScaleResults, { store, router, props: { isCampaign }, plugins: [pemixRoute] })
  // The event and the products arrive some time after mounting. If there is no first action at
  // all, the value is undefined, which passes as well, so only an empty list of products keeps the
  // test waiting.
  await vi.waitFor(async () => {
    await flushPromises()
    expect(window.dataLayer).toHaveLength(1)
    expect(store.state.assessment.scaleResultsActions[0]?.resultProducts).not.toEqual([])
  })
}

const tst = (id: string) => page.find(`[data-tst="${id}"]`)
/**
 * Looks in the whole document, not just in the mounted page, and anew at each call. After closing,
 * the result is null in spite of the type.
 */
const inDialog = () => document.querySelector<HTMLElement>('.full-screen-dialog')!
const dialogButton = (label: string) =>
  [...inDialog().querySelectorAll('button')].find((button) => button.textContent!.includes(label))!
/**
 * Takes both wrappers from the page and plain elements from the dialog, which have no `trigger`.
 * It then waits for what the click sets off.
 */
const press = async (button: HTMLElement | Pick<DOMWrapper<Element>, 'trigger'>) => {
  if ('trigger' in button) await button.trigger('click')
  else button.click()
  await flushPromises()
}

it.each([false, true])(
  'shows a single result with articles and buttons (campaign: %s)',
  async (isCampaign) => {
    await open('depression', { isCampaign })
    expect(tst('TEST_RESULT_PHQ9').text()).toBe('16 / 22')
    expect(page.get('#section h3').text()).toBe('You are carrying a lot')
    expect(page.text()).toContain('Get informed')
    expect(page.find('.social-share').exists()).toBe(true)
    await press(tst('RESTART_TEST'))
    expect(page.emitted('restartScale')).toHaveLength(1)
  },
)

it('moves the previous or the next product to the front', async () => {
  await open('depression')
  // The cards behind the front one are inert, so the first card without that attribute is in
  // front.
  const front = () => page.findAll('.product-card').findIndex((card) => !card.element.hasAttribute('inert'))
  const [previous, next] = page.get('.result-products').findAll('button')
  await press(previous!)
  // The carousel is endless: with four products, one step back from product 0 leads to 3. Two
  // steps forward then lead over 0 to 1.
  expect(front()).toBe(3)
  await press(next!)
  await press(next!)
  expect(front()).toBe(1)
})

it('shows a card for each of several results, and their details one after the other', async () => {
  await open('stress')
  expect(tst('TEST_RESULT_STRESS').text()).toBe('11 / 12')
  expect(tst('RESTART_TEST').exists()).toBe(true)
  // The order is Pressure, Worry, Sadness. The details open at the second, so one step forward
  // reaches the end and two steps back reach the start, where the matching button is disabled.
  await press(tst('RESULT_DETAILS_ANXIETY'))
  expect(inDialog().textContent).toContain('Worry details')
  await press(dialogButton('Next'))
  expect(inDialog().textContent).toContain('Sadness details')
  expect(dialogButton('Next').disabled).toBe(true)
  await press(dialogButton('Prev'))
  await press(dialogButton('Prev'))
  expect(inDialog().textContent).toContain('Pressure details')
  expect(dialogButton('Prev').disabled).toBe(true)
  await press(inDialog().querySelector<HTMLElement>('[data-tst=RESULT_DETAILS_CLOSE]')!)
  // The dialog may take a moment to disappear, so the test waits for it.
  await vi.waitFor(() => expect(inDialog()).toBeNull())
})

it('offers neither a restart nor sharing if a campaign’s test has several results', async () => {
  await open('stress', { isCampaign: true })
  expect([tst('RESTART_TEST').exists(), page.find('.social-share').exists()]).toEqual([false, false])
})

it('leads to the history, and reports the finished test with the user’s company', async () => {
  await open('depression')
  // "pemix" is also the company that is reported if the user has no store with a code.
  expect(window.dataLayer).toMatchObject([
    { event: 'assessmentCompleted', assessmentTitle: 'depression', language: 'en', clientCompany: 'pemix' },
  ])
  await press(page.get('.invitation-banner button'))
  expect(router.currentRoute.value.path).toBe('/history/depression')
})

it('offers visitors an account, so that they can keep their results', async () => {
  const heard: string[] = []
  // Each listener hears one event only and is then removed, so nothing is left for later tests
  // once both buttons were pressed.
  eventBus.once('openLogin', () => heard.push('login')).once('openSignup', () => heard.push('signup'))
  await open('depression', { isLoggedIn: false })
  expect(page.text()).toContain('Save your results for later')
  // For visitors, this value is set without asking for any user data.
  expect(window.dataLayer).toMatchObject([{ clientCompany: 'notLogged' }])
  await press(tst('GO_TO_LOGIN'))
  await press(tst('GO_TO_SIGNUP'))
  expect(heard).toEqual(['login', 'signup'])
})
