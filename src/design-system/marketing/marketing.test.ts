/*
 * Checks the marketing components together with what they reach outside themselves: the app's
 * navigation function, the event bus, the store, the clipboard and the page's address. The tests
 * replace or observe these and compare the calls. Since the address and the event bus outlive a
 * test, both are reset after each one.
 */
import { flushPromises } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { config } from '@/core/config'
import { eventBus } from '@/core/eventBus'
import { notify } from '@/core/notices/notify'
import { defaultUserIcon } from '@/core/pictures'
import { createStore } from '@/store'
import { useTexts } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import ProductCard from './ProductCard.vue'
import ReadyGetStarted from './ReadyGetStarted.vue'
import { shareAddress } from './shareTargets'
import SocialShareButtons from './SocialShareButtons.vue'
import SpecialistsAvatars from './SpecialistsAvatars.vue'

const product = { title: 'Good sleep', slug: 'good-sleep', category: { slug: 'psychology' } }

// The button lies inside the card, so its click could be handled twice. Comparing the whole list
// of calls proves that there was just one.
it('opens a product once, wherever its card is clicked', async () => {
  const pemixRoute = vi.fn()
  const card = await mountApp(ProductCard, {
    props: { modelValue: product },
    plugins: [(app) => void app.provide('pemixRoute', pemixRoute)],
  })
  await card.find('.q-btn').trigger('click')
  // The product names no company, so the route gets "pemix".
  const params = { company: 'pemix', slug: 'good-sleep', categorySlug: 'psychology' }
  expect(pemixRoute.mock.calls).toEqual([[{ name: 'productPage', params }]])
})

it('shows a placeholder for a broken picture, and how many more specialists there are', async () => {
  // One specialist with a picture's URL, one with a photo's id, and three with neither. Three
  // pictures are shown, and the other two are counted as "+2".
  const specialists = [{ src: '/broken.jpg' }, { avatarId: 7 }, {}, {}, {}]
  const avatars = await mountApp(SpecialistsAvatars, { props: { specialists } })
  const sources = () => avatars.findAll('img').map((image) => image.attributes('src'))
  const photo = `${config.APP_BASE_PATH}/rest/public/call/getPhoto/7`

  expect(sources()).toEqual(['/broken.jpg', photo, defaultUserIcon])
  await avatars.find('img').trigger('error')
  // Only the broken picture is replaced; its neighbours keep their sources.
  expect(sources()).toEqual([defaultUserIcon, photo, defaultUserIcon])
  expect(avatars.text()).toBe('+2')
})

it('invites users to sign up if they aren’t logged in', async () => {
  const store = createStore()
  const openSignup = vi.fn()
  eventBus.on('openSignup', openSignup)
  const banner = await mountApp(ReadyGetStarted, { store })

  await banner.find('button').trigger('click')
  // One call without arguments.
  expect(openSignup.mock.calls).toEqual([[]])

  // The banner is mounted already, so its button must react to the login.
  store.commit('userInfo/updateIsLoggedIn', true)
  await flushPromises()
  expect(banner.find('button').exists()).toBe(false)
})

afterEach(() => {
  eventBus.off('openSignup')
  window.history.replaceState(null, '', '/')
})

// The first part of an app address, "customer" or "provider", gives way to the language, while an
// address that begins with the language stays as it is. The query "?tab=1" is not shared.
it.each([
  ['/customer/tests/sleep', '/ro/tests/sleep'],
  ['/provider/a/ana-marin', '/ro/a/ana-marin'],
  ['/ro/about', '/ro/about'],
])('shares the page %s as %s on the website', (path, shared) => {
  useTexts({}, 'ro')
  window.history.replaceState(null, '', `${path}?tab=1`)
  expect(shareAddress()).toBe(config.WEBSITE_BASE_PATH + shared)
})

it('copies the link, but reports no success if the clipboard refuses it', async () => {
  const success = vi.spyOn(notify, 'success').mockReturnValue(() => {})
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const buttons = await mountApp(SocialShareButtons, { props: { asDdl: false } })
  const copy = buttons.find('[aria-label="Copy link"]')

  await copy.trigger('click')
  await flushPromises()
  expect(writeText).toHaveBeenCalledWith(shareAddress())
  expect(success).toHaveBeenCalledOnce()

  // From now on, each attempt to copy fails.
  writeText.mockRejectedValue(new Error('refused'))
  await copy.trigger('click')
  await flushPromises()
  // The count still includes the first click, so "once" means that the refused copy added no
  // notice.
  expect(success).toHaveBeenCalledOnce()
})
