/*
 * Mounts the whole home page against a local back end and checks what a visitor sees: the kinds of
 * help, the featured products and the offers to sign up. Each test calls `open`, which creates a
 * new store and can replace single replies.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createStore } from '@/store'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import PublicHome from './PublicHome.vue'

const backend = useLocalBackend()
const categories = 'GET /rest/pemix-products/v1/categories/company/Pemix'

async function open(replies: Record<string, unknown> = {}) {
  const asked = answerRequests(replies, backend.answer)
  const store = createStore()
  const page = await mountApp(PublicHome, {
    store,
    plugins: [(app) => void app.provide('pemixRoute', vi.fn())],
  })
  const textsOf = (selector: string) => page.findAll(selector).map((part) => part.text())
  return { page, store, asked, textsOf }
}

it('the home page links to six kinds of help, under other titles than in the shop', async () => {
  const { page, store, textsOf } = await open()
  // The categories arrive after the page is mounted, so the test waits for the cards.
  await vi.waitFor(() => expect(page.findAll('a.help-domains__card')).toHaveLength(6))
  expect(textsOf('a.help-domains__card').slice(0, 2)).toEqual(['Psychotherapy', 'Career and Coaching'])
  expect(page.get('a.help-domains__card').attributes('href')).toBe('/en/help-store-search?domain=PSIHO')
  // The store keeps the back end's own title, "Mental health", while the card says
  // "Psychotherapy".
  expect(store.getters['pemixProducts/categories'].items[0]).toMatchObject({ title: 'Mental health' })
})

it('shows the featured products in the right order, even after a failed request', async () => {
  // Only the first request finds an error here. From the second on, `shift` returns undefined.
  const failures = [new Error('offline')]
  const { page, asked, textsOf } = await open({ [categories]: () => failures.shift() })
  await vi.waitFor(() => expect(page.findAll('[role=alert]')).toHaveLength(1))
  // The products are requested by the slug of their category, which is unknown until the
  // categories have loaded.
  expect(asked.some(({ request }) => request.includes('/category/slug/'))).toBe(false)

  // The button in the alert loads the categories again.
  await page.get('[role=alert] button').trigger('click')
  await vi.waitFor(() =>
    expect(textsOf('.product-card h4')).toEqual([
      ...['Depression', 'Stress', 'Anxiety', 'Burnout', 'Panic attacks'],
      ...['Dermatology', 'Endocrinology', 'Psychiatry', 'Women’s health', 'Diabetes and diet'],
    ]),
  )
})

it('offers to create an account only to visitors who aren’t logged in', async () => {
  const { page, store } = await open()
  const offers = () => page.findAll('[data-tst=SIGNUP], .ready-get-started').length
  expect(offers()).toBe(2)
  // The login happens while the page is open, so both offers must disappear without a reload.
  store.commit('userInfo/updateIsLoggedIn', true)
  await flushPromises()
  expect(offers()).toBe(0)
})
