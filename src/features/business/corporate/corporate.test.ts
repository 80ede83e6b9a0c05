/*
 * Mounts the corporate page and its sticky button, and checks the page's texts, the ids of its
 * sections and the scroll positions at which the button is offered.
 */
import { expect, it, vi } from 'vitest'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import CorporateClients from './CorporateClients.vue'
import StickyCall from './StickyCall.vue'

it('has all its texts, and all sections that the header links to', async () => {
  answerRequests({ '*': [] })
  // vue-i18n reports a missing translation through `console.warn`, so the spy must be in place
  // before the page is mounted.
  const warn = vi.spyOn(console, 'warn')
  const page = await mountApp(CorporateClients, { plugins: [pemixRoute] })

  expect(warn).not.toHaveBeenCalled()
  for (const section of ['our-approach', 'our-services', 'our-impact', 'contact'])
    expect(page.find(`#corporate-clients-${section}`).exists()).toBe(true)
})

it('shows the button at the bottom of the screen, except near the top and the end of the page', async () => {
  const bar = await mountApp(StickyCall)
  const isOfferedAt = async (top: number) => {
    await bar.findComponent({ name: 'QScrollObserver' }).vm.$emit('scroll', { position: { top } })
    await bar.vm.$nextTick()
    return !('inert' in bar.attributes())
  }
  const offers = []
  // The button is offered from 600 up to and including 9900. The step back from 9901 to 9000 shows
  // that it returns.
  for (const top of [0, 599, 600, 9900, 9901, 9000, 0]) offers.push(await isOfferedAt(top))
  expect(offers).toEqual([false, false, true, true, false, true, false])

  const contact = document.body.appendChild(document.createElement('section'))
  contact.id = 'corporate-clients-contact'
  const place = vi.spyOn(contact, 'getBoundingClientRect')
  for (const [top, isOffered] of [
    [window.innerHeight, true],
    [window.innerHeight - 1, false],
    [-2000, false],
  ] as const) {
    // 7000 lies within the offered range, so only the contact section decides here: the button
    // goes once the section's top is above the screen's lower edge, and stays away after the
    // section has been scrolled past.
    place.mockReturnValue(new DOMRect(0, top))
    expect(await isOfferedAt(7000)).toBe(isOffered)
  }
})
