/*
 * Mounts the share panel under a parent component that calls `useScssVariables`, so that a test
 * can read the `publicFooterBottomOffset` that the panel sets. Scrolling is simulated, and the
 * login state and the stored subscription decide whether the newsletter form is expected.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { Screen } from 'quasar'
import { defineComponent, h } from 'vue'
import { mountApp } from '../../../../tests/support/mountApp'
import { getLocalStorage } from '@/core/storage'
import NewsletterSubscribeEdhub from '@/design-system/marketing/NewsletterSubscribeEdhub.vue'
import { useScssVariables } from '@/design-system/scssVariables'
import { createStore } from '@/store'
import type { MediaType } from '@/types/mediaEpisode'
import SharePanel from './SharePanel.vue'

// The stored `newsletterSubscribed` would otherwise hide the form in the next test.
afterEach(() => getLocalStorage().clear())

async function open(type: MediaType, isLoggedIn: boolean) {
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  let room!: ReturnType<typeof useScssVariables>
  const parent = defineComponent(() => {
    room = useScssVariables()
    return () => h(SharePanel, { type })
  })
  const page = await mountApp(parent, { store })
  // The offset is read right after the event, without waiting for a render. An unset variable
  // counts as 0 here, whereas `room` returns it as undefined.
  const readOn = (pixels: number) => {
    vi.spyOn(window, 'scrollY', 'get').mockReturnValue(pixels)
    window.dispatchEvent(new Event('scroll'))
    return room.get('publicFooterBottomOffset') ?? 0
  }
  return { page, readOn, room: () => room.get('publicFooterBottomOffset') }
}

it('offers visitors the newsletter until they subscribe, and removes the footer’s extra space on unmount', async () => {
  const { page, readOn, room } = await open('READ', false)
  Screen.gt.md = false
  const form = () => page.findComponent(NewsletterSubscribeEdhub)
  // The limit is exclusive: at 250 pixels there is no extra space yet, at 251 there is.
  expect([readOn(250), readOn(251)]).toEqual([0, 100])
  form().vm.$emit('subscribed')
  await page.vm.$nextTick()
  expect([form().exists(), room()]).toEqual([false, 0])

  // Subscribing removes the form, but further scrolling still brings the space back, so the
  // unmount has something to reset.
  expect(readOn(300)).toBe(100)
  page.unmount()
  expect(room()).toBe(0)
})

it.each<[string, MediaType, boolean, boolean]>([
  ['a client', 'READ', true, false],
  ['a subscribed visitor', 'READ', false, true],
])('offers %s no newsletter', async (_, type, isLoggedIn, isSubscribed) => {
  if (isSubscribed) getLocalStorage().setItem('newsletterSubscribed', 'true')
  const { page } = await open(type, isLoggedIn)
  expect(page.findComponent(NewsletterSubscribeEdhub).exists()).toBe(false)
})
