import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import QPemixSlide from './QPemixSlide.vue'

it('shows the last slide when the list has become shorter than the place where the user was', async () => {
  const slots = Object.fromEntries(
    [0, 1, 2].map((slide) => [`slide-items-${slide}`, () => h('p', `Slide ${slide}`)]),
  )
  const carousel = await mountApp(QPemixSlide, {
    props: { model: [1, 2, 3, 4, 5, 6, 7], cardSize: 'largeCard' },
    slots,
  })
  const next = carousel.find('[aria-label="Next"]')
  await next.trigger('click')
  await next.trigger('click')
  expect(carousel.text()).toContain('Slide 2')

  await carousel.setProps({ model: [1, 2, 3, 4] })
  await flushPromises()
  expect(carousel.text()).toContain('Slide 1')
  expect(carousel.emitted('modelChange')?.at(-1)).toEqual([
    { data: [[1, 2, 3], [4]], slideItemsPerResolution: 3 },
  ])

  await carousel.setProps({ model: [1] })
  expect(carousel.findAll('button')).toEqual([])
})
