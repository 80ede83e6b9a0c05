/*
 * Checks how far each star is filled, and that the stars of one page don't share a clip path.
 */
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import RatingStars from './RatingStars.vue'
import { starFill } from './starFill'

// A single star stands for the whole scale of five, so 4.5 fills 4.5 / 5 = 0.9 of it.
it.each([
  { rating: 4.5, stars: 1, fills: [0.9] },
  { rating: 3.5, stars: 5, fills: [1, 1, 1, 0.5, 0] },
  { rating: 0, stars: 3, fills: [0, 0, 0] },
])('for the rating $rating, fills $stars star(s) by $fills', ({ rating, stars, fills }) => {
  expect(fills.map((_, star) => starFill(rating, star, stars))).toEqual(fills)
})

it('gives each star on a page its own clip path', async () => {
  const page = defineComponent(() => () => [
    h(RatingStars, { modelValue: 1, max: 2 }),
    h(RatingStars, { modelValue: 2, max: 2 }),
  ])
  const ids = (await mountApp(page)).findAll('clipPath').map((area) => area.attributes('id'))
  // A `Set` drops duplicates, so two ratings with two stars each must give four different ids.
  expect(new Set(ids).size).toBe(4)
})
