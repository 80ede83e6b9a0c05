/*
 * Checks which of an anchor's two targets the section's link uses, with page loads recorded
 * instead of carried out.
 */
import { expect, it, vi } from 'vitest'
import { watchPageLoads } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import SliderSection from './SliderSection.vue'

it('a click on the link calls its `action`, or opens its `href` if it has no `action`', async () => {
  const loads = watchPageLoads()
  const action = vi.fn()
  const section = await mountApp(SliderSection, {
    props: { anchor: { text: 'View all', href: '/tests', action } },
  })
  const link = section.find('[data-tst=SLIDER_ACTION]')

  await link.trigger('click')
  // Both are set here, so the empty list proves that `action` replaces the page load rather than
  // preceding it.
  expect(action).toHaveBeenCalledOnce()
  expect(loads).toEqual([])

  await section.setProps({ anchor: { text: 'View all', href: '/tests' } })
  await link.trigger('click')
  expect(loads).toEqual(['/tests'])
})
