/*
 * Checks the page layout with its side menu from the user's side: each test mounts the layout with
 * a menu model, clicks controls by their visible text, and compares what the layout emitted.
 * Navigation to a role's home page is mocked, while tabs change the address of a real router that
 * keeps its history in memory.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { navigateForRole } from '@/core/navigation/navigation'
import { defaultUserIcon } from '@/core/pictures'
import { mountApp } from '../../../tests/support/mountApp'
import QPemixPageLayout from './QPemixPageLayout.vue'
import type { SideMenuModel } from './sideMenu'

// Replaces just the one function that would leave the page; the module's other exports stay real.
vi.mock('@/core/navigation/navigation', async (original) => ({
  ...(await original()),
  navigateForRole: vi.fn(),
}))

/**
 * Searches the whole body, so that it also finds what is rendered outside the layout's own
 * element, such as an opened menu.
 */
const page = new DOMWrapper(document.body)
const item = (name: string, rest = {}) => ({ name, label: name, ...rest })

/**
 * The route accepts every path, so a tab can change the address without a real page behind it.
 * `reported` is a function because the events must be read after the clicks; `flat` turns
 * [['add'], ['pdf']] into ['add', 'pdf'].
 */
async function open(menu?: SideMenuModel, props = {}) {
  const routes = [{ path: '/:path(.*)*', name: 'office', component: { render: () => null } }]
  const router = createRouter({ history: createMemoryHistory(), routes })
  const layout = await mountApp(QPemixPageLayout, { router, props: { menu, role: 'prov', ...props } })
  return { router, reported: () => layout.emitted('action')?.flat() ?? [] }
}

/**
 * Clicks the controls one after another. The text must match exactly, and the search is repeated
 * until the control exists, because a sub-menu's entries appear only after its button was clicked.
 * A label that doesn't turn up fails the test.
 */
async function tap(...labels: string[]) {
  for (const label of labels) {
    const control = await vi.waitUntil(() =>
      page.findAll('button, .q-item').find((one) => one.text() === label),
    )
    await control.trigger('click')
    await flushPromises()
  }
}

// The comparison covers the page's whole text. So the last row also shows that bottom actions
// don't appear without a menu.
it.each([
  [{}, {}, 'Dashboard'],
  [{}, { back: false }, ''],
  [{ back: item('Home') }, {}, 'Home'],
  [undefined, { bottomActions: [item('Save')] }, ''],
])('with the menu %j and the props %j, shows the back link "%s"', async (menu, props, label) => {
  await open(menu, props)
  expect(page.text()).toBe(label)
})

it('opens the role’s home page after a click on the back link, without emitting `action`', async () => {
  const { reported } = await open({})
  await tap('Dashboard')
  expect(navigateForRole).toHaveBeenCalledWith('prov', '/')
  expect(reported()).toEqual([])
})

it('switches to a tab that is neither selected nor locked', async () => {
  const menu = { selected: 'one', tabs: [item('one'), item('two'), item('locked', { click: false })] }
  const { router, reported } = await open(menu)
  await tap('one', 'locked', 'two', 'two')
  // Four clicks give one event: "one" is selected already, "locked" is disabled, and the second
  // click on "two" finds it selected.
  expect(reported()).toEqual(['two'])
  // The layout writes the selection into the menu object it was given, so the test reads it from
  // there.
  expect([menu.selected, router.currentRoute.value.path]).toEqual(['two', '/office/two'])
  expect(page.get('.sm-tab-color-prov-active').text()).toBe('two')
})

it('emits a clicked action or sub-menu item, ignores locked ones, and doesn’t show hidden ones', async () => {
  const onClick = vi.fn()
  const actions = [
    item('add'),
    item('export'),
    item('locked', { click: false }),
    item('hidden', { show: false }),
  ]
  const bottomActions = [item('save', { onClick }), item('send', { onClick, click: false })]
  const { reported } = await open({ actions, actionsMenu: { export: [item('pdf')] } }, { bottomActions })
  await tap('add', 'locked', 'export', 'pdf', 'save', 'send')
  // "export" is missing because its click opens the sub-menu, and "save" because a bottom action
  // calls its own `onClick` instead.
  expect(reported()).toEqual(['add', 'pdf'])
  // Both bottom actions share this function, so a second call would mean that the locked "send"
  // had reacted.
  expect(onClick).toHaveBeenCalledOnce()
  expect(page.text()).not.toContain('hidden')
})

it('shows a placeholder for a photo that fails to load, and emits a click on its edit button', async () => {
  const { reported } = await open({ photo: { data: '/broken.jpg' } })
  await page.get('img').trigger('error')
  await page.get('.side-menu__media button').trigger('click')
  expect(page.get('img').attributes('src')).toBe(defaultUserIcon)
  expect(reported()).toEqual(['action_media'])
})
