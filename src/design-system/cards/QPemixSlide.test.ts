/*
 * Moves a carousel to its end and then shortens its list twice, to check that it still shows an
 * existing slide.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import QPemixSlide from './QPemixSlide.vue'

it('goes to the last slide when the list becomes too short for the current one', async () => {
  const carousel = await mountApp(QPemixSlide, {
    props: { model: [1, 2, 3, 4, 5, 6, 7], cardSize: 'largeCard' },
    slots: {
      default: ({ items, columns }: { items: number[]; columns: number }) => `${items} in ${columns}`,
    },
  })
  const next = carousel.find('[aria-label="Next"]')
  await next.trigger('click')
  await next.trigger('click')
  // An array becomes text with commas, so "7 in 4" means that item 7 ends the shown slide, with
  // four columns.
  expect(carousel.text()).toContain('7 in 4')

  await carousel.setProps({ model: [1, 2, 3, 4] })
  await flushPromises()
  expect(carousel.text()).toContain('4 in 4')

  await carousel.setProps({ model: [1] })
  expect(carousel.findAll('button')).toEqual([])
})
