/*
 * Mounts the page with a new store and a spy in place of the route function, then checks its
 * buttons, its steps and its metadata. `Screen` is shared by all tests, so the screen size is set
 * back after each one.
 */
import { Screen } from 'quasar'
import { afterEach, expect, it, vi } from 'vitest'
import { createStore } from '@/store'
import { mountApp } from '../../../../tests/support/mountApp'
import HowItWorksPage from './HowItWorksPage.vue'

const isPhone = (is: boolean) => (Screen.lt.md = is)
afterEach(() => isPhone(false))

async function open() {
  const goTo = vi.fn()
  const store = createStore()
  const page = await mountApp(HowItWorksPage, {
    store,
    plugins: [(app) => void app.provide('pemixRoute', goTo)],
  })
  const buttons = () => page.findAll('.how-it-works-extended a')
  return { page, goTo, store, buttons }
}

it.each([
  ['a phone', true, 'get-help'],
  ['a large screen', false, 'automated-matching'],
])(
  'on %s, the tab "Ask the Specialists" has one button, which opens the right page',
  async (_, phone, begins) => {
    const { page, goTo, buttons } = await open()
    // The size changes after mounting, so the page has to react to it.
    isPhone(phone)
    await page.findAll('.q-tab')[1]!.trigger('click')
    await vi.waitFor(() => expect(page.text()).toContain('Write your message'))
    await vi.waitFor(() => expect(buttons()).toHaveLength(1))
    await buttons()[0]!.trigger('click')
    // The tab is the same in both cases, but the button opens "get-help" on a phone and
    // "automated-matching" on a large screen.
    expect(goTo.mock.calls).toEqual([[{ name: begins }]])
  },
)

it('on phones, all steps are open at first, but when the user opens a step, the others of its section close', async () => {
  const { page } = await open()
  isPhone(true)
  // These are the 4 steps of one way to find a specialist and the 7 platform features.
  await vi.waitFor(() => expect(page.findAll('.q-expansion-item--expanded')).toHaveLength(4 + 7))
  const first = page.get('.q-expansion-item .q-item')
  // The step is open already, so the first click closes it. The second opens it again and closes
  // the other 3, which leaves 1 + 7.
  await first.trigger('click')
  await first.trigger('click')
  expect(page.findAll('.q-expansion-item--expanded')).toHaveLength(1 + 7)
})

it('gives search engines a description, and the URL in each language', async () => {
  const { store } = await open()
  const { metaDescription, canonicalData } = store.state.pageMeta
  expect(metaDescription).toBe('Here are the top features and benefits of the Orvia platform.')
  expect(canonicalData).toMatchObject({ en: '/how-it-works', ro: '/cum-functioneaza' })
})
