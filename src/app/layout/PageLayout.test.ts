/*
 * Mounts the whole layout with a store and a memory router, and checks how the header, the menus
 * and the dialogs react to scrolling, events, route changes and removal. `mountFrame` gives each
 * test its own store and router. The window, the document, the `eventBus` and the Esc stack are
 * shared by the tests, so several tests end by undoing what they did to them.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { eventBus } from '@/core/eventBus'
import { messageSocket } from '@/core/messageSocket'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { popEsc, registerEsc } from '@/design-system/escStack'
import { createStore } from '@/store'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import PageLayout from './PageLayout.vue'

// Work that would wait for the first paint runs at once, so the tests needn't wait for a paint.
vi.mock('@/core/afterFirstPaint', () => ({ afterFirstPaint: (work: () => void) => work() }))

// `void` drops the return value, because Vitest would run a function returned from `beforeEach` as
// a cleanup. The two named requests get lists, and other requests get an empty object.
beforeEach(
  () =>
    void answerRequests({
      '*': {},
      'GET /rest/v2/specialist/myAudit': [],
      'GET /rest/v2/public/languages': [],
    }),
)

/**
 * Only the two routes listed here exist, so `page` must be one of them. A signed-in user is a
 * customer, too.
 */
async function mountFrame(page = 'index', isLoggedIn = true) {
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  store.commit('userInfo/updateUserRole', { isCustomer: isLoggedIn })
  const screen = { render: () => null }
  const router = createRouter({
    history: createMemoryHistory(),
    routes: ['index', 'help-store-search'].map((name) => ({ path: `/${name}`, name, component: screen })),
  })
  // A new router has no named route yet. The navigation is awaited before mounting, so that the
  // layout sees the right route name from its first render.
  await router.push({ name: page })
  return mountApp(PageLayout, { store, router, plugins: [pemixRoute, messageSocket] })
}

/**
 * The event is sent by hand, so the tests don't rely on `window.scrollTo` to send one. The pause
 * leaves time for handlers that react with a delay.
 */
async function scrollTo(position: number) {
  window.scrollTo(0, position)
  window.dispatchEvent(new Event('scroll'))
  await new Promise((resolve) => setTimeout(resolve, 30))
}

// With the default header height, the header is gone beyond 68 + 250 = 318 pixels, so 900 is well
// past the limit. On the second page the header stays "top" however far the user scrolls.
test.each([
  ['index', 'gone'],
  ['help-store-search', 'top'],
])('on "%s", the header is "%s" after scrolling far down', async (page, place) => {
  const frame = await mountFrame(page)
  await scrollTo(900)
  expect(frame.get('header').classes()).toContain(`page-layout__header--${place}`)
  // The window outlives this test, so its scroll position is reset for the next one.
  await scrollTo(0)
})

test('the dialog "Account status" opens only once, even if the layout was mounted twice', async () => {
  const first = await mountFrame()
  // `useEventDialogs` doesn't remove its handlers on unmounting. It replaces them when the next
  // layout is mounted, and that replacement is what this test checks.
  first.unmount()
  await mountFrame()
  eventBus.emit('openSpecialistAudit')
  await vi.waitFor(() => expect(document.querySelectorAll('.q-dialog')).toHaveLength(1))

  // Later tests search the same document, so this one closes its dialog and waits until it is
  // gone.
  const close = document.querySelector<HTMLElement>('.q-dialog [aria-label="Close"]')!
  close.click()
  await vi.waitFor(() => expect(document.querySelector('.q-dialog')).toBeNull())
})

test.each(['openLogin', 'openChangePasswordDialog', 'openSpecialistAudit'] as const)(
  'the dialog that "%s" opens closes when the page changes',
  async (event) => {
    // On "index", `openLogin` leads to the login page instead of a dialog, so the test has to
    // start on a route that isn't in `signInRoutes`.
    const frame = await mountFrame('help-store-search')
    eventBus.emit(event)
    await vi.waitFor(() => expect(document.querySelector('.pemix-modal')).not.toBeNull(), 5000)

    await frame.vm.$router.push({ name: 'index' })
    await vi.waitFor(() => expect(document.querySelector('.pemix-modal')).toBeNull())
  },
)

test('a menu that is opened and closed leaves the page as it was', async () => {
  const frame = await mountFrame()
  const isLocked = () => document.documentElement.classList.contains('page-scroll-locked')
  await scrollTo(500)
  // The spy comes after `scrollTo(500)`, which calls `window.scrollTo` itself and would be
  // counted.
  const moved = vi.spyOn(window, 'scrollTo')

  const burger = frame.get<HTMLElement>('.page-header__burger')
  // A triggered click doesn't move the focus as a real one can. `useBurgerMenus` remembers the
  // focused element as the opener, so the button is focused first.
  burger.element.focus()
  await burger.trigger('click')
  expect(isLocked()).toBe(true)
  expect(document.activeElement?.tagName).toBe('NAV')
  await frame.get('.pushed-page__mask').trigger('click')
  // The focus returns to the button in a `nextTick` after the menu has closed, so this has to be
  // awaited before the checks.
  await flushPromises()
  expect(isLocked()).toBe(false)
  expect(window.scrollY).toBe(500)
  expect(moved).not.toHaveBeenCalled()
  expect(document.activeElement).toBe(burger.element)
})

test('a layout that is left while its menu is open unlocks the page, and ignores Esc', async () => {
  const onEsc = vi.fn()
  // This handler is registered before the menu adds its own. It gets the Esc key only if
  // unmounting has taken the menu's handler off the stack.
  registerEsc(onEsc)
  const frame = await mountFrame()
  await frame.get('.page-header__burger').trigger('click')
  frame.unmount()
  expect(document.documentElement.classList.contains('page-scroll-locked')).toBe(false)
  for (const type of ['keydown', 'keyup']) window.dispatchEvent(new KeyboardEvent(type, { key: 'Escape' }))
  expect(onEsc).toHaveBeenCalled()
  // The stack is shared, so the test takes its own handler off again.
  popEsc(onEsc)
})

test('the heading of a new page keeps the focus when the menu closes', async () => {
  const frame = await mountFrame()
  await frame.get('.page-header__burger').trigger('click')
  const heading = document.createElement('h1')
  // A heading can't be focused by a script unless it has a `tabindex`.
  heading.tabIndex = -1
  frame.get('main').element.append(heading)
  // The router does the same: it focuses the heading once the page is rendered.
  const drawn = new MutationObserver(() => heading.focus())
  drawn.observe(document.body, { attributes: true, subtree: true })
  await frame.get('.pushed-page__mask').trigger('click')
  // Otherwise any later change of an attribute in the body would move the focus to this heading.
  drawn.disconnect()
  // The heading is inside `main`, so `useBurgerMenus` leaves the focus there instead of returning
  // it to the button.
  expect(document.activeElement).toBe(heading)
})

test('the visitors’ menu is in the page while it is closed, and always opens with its groups closed', async () => {
  const frame = await mountFrame('index', false)
  const menu = () => frame.get('.burger-menu-public')
  const toggle = () => frame.get('.page-header [aria-label="Menu"]').trigger('click')
  expect(menu().isVisible()).toBe(false)
  // The links are rendered even while the menu is hidden, so being invisible must not mean being
  // absent.
  expect(menu().find('a[href$="/servicii/psihoterapie"]').exists()).toBe(true)

  await toggle()
  expect(menu().isVisible()).toBe(true)
  // One group is opened as a user might leave it. The next two toggles close the menu and open it
  // again, after which no group may still be open.
  menu().get<HTMLDetailsElement>('details').element.open = true
  await toggle()
  await toggle()
  expect(menu().isVisible()).toBe(true)
  expect(menu().find('details[open]').exists()).toBe(false)
})
