/*
 * Checks who follows a click on a product card on the website: the app's router function, or the
 * browser through the link.
 */
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import ProductCard from './ProductCard.vue'

vi.mock('@/core/build', async (original) => ({ ...(await original<object>()), isMobileApp: false }))

it.each([
  ['_self', 'the app'],
  ['_blank', 'the browser'],
])('on the website, a card with the target %s is opened by %s', async (target, opener) => {
  const openedBy: string[] = []
  const card = await mountApp(ProductCard, {
    props: { modelValue: { title: 'Good sleep', slug: 'good-sleep' }, target },
    plugins: [(app) => void app.provide('pemixRoute', () => openedBy.push('the app'))],
  })
  // The click bubbles up from the heading to this listener. If the card has prevented the default
  // by then, the app has taken over; otherwise the browser would follow the link, which
  // `preventDefault` stops here.
  card.element.addEventListener('click', (click: Event) => {
    if (!click.defaultPrevented) openedBy.push('the browser')
    click.preventDefault()
  })
  await card.get('h4').trigger('click')
  expect(openedBy).toEqual([opener])
})
