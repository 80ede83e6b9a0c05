/*
 * Runs the real menu model on a public page and checks where clicks on its entries lead.
 * `openMenus` prepares the saved role, the address, the replies and the store before it mounts a
 * component that hands out the menus. The tests start recording page loads only afterwards, then
 * call the entries' actions and compare the loads with the entries' `href`.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { createMemoryHistory } from 'vue-router'
import { watchPageLoads } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createAppI18n } from '@/i18n'
import { createStore } from '@/store'
import type { UserRoles } from '@/types/user'
import { createWebsiteRouter } from '../router/website'
import { useMenuModel } from './useMenuModel'

// Vitest moves this call above the imports, so the modules already see the website's flags when
// they load. The module's other exports stay as they are.
vi.mock('@/core/build', async (original) => ({
  ...(await original<object>()),
  buildKind: 'website',
  isWebsite: true,
  isMobileApp: false,
}))

/** Returns the menus that a signed-in user sees on a public page of `host`. `atLogin` is the role saved at login. */
async function openMenus(host: string, roles: Partial<UserRoles>, atLogin = roles) {
  localStorage.setItem('role', JSON.stringify(atLogin))
  window.location.href = `http://${host}/en/login`
  // `useMenuModel` refreshes the user after mounting, so the reply repeats the roles that are
  // committed to the store below.
  answerRequests({ 'GET /Auth/user/roles': roles, '*': {} })
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', true)
  store.commit('userInfo/updateUserRole', roles)
  const history = createMemoryHistory()
  // A memory history starts at "/", so the login page is set before the router is created.
  history.replace('/en/login')
  const router = createWebsiteRouter(createAppI18n().i18n.global, history)
  let menus!: ReturnType<typeof useMenuModel>
  // `useMenuModel` calls `useI18n`, `useRoute` and `onMounted`, which need a component's setup.
  // `void` keeps setup from returning the menus.
  const Header = { setup: () => void (menus = useMenuModel()), render: () => null }
  await mountApp(Header, { store, router, plugins: [pemixRoute] })
  return menus
}

const clientPages = ['/customer', '/customer/appointments/list', '/customer/messages']
const specialistPages = ['/provider', '/provider/appointments/list', '/provider/messages']

// An `atLogin` of undefined falls back to `roles`. The administrator has no role in the store,
// only the one saved at login, and must still reach the specialists' pages.
test.each([
  ['client', { isCustomer: true }, undefined, clientPages],
  ['specialist', { isProvider: true }, undefined, specialistPages],
  ['clinic’s administrator', {}, { isCorporateAdmin: true }, specialistPages],
])('the menu leads a %s to their own home, appointments and messages', async (_, roles, atLogin, own) => {
  const { computedMainMenu } = await openMenus('pemix.localhost', roles, atLogin)
  const loads = watchPageLoads()
  // Leaves out the website's own pages, which start with the language. An entry without `href`
  // would stay and fail the comparison below.
  const entries = computedMainMenu.value.filter(({ href }) => !href?.startsWith('/en'))
  for (const { action } of entries) {
    action()
    // Lets one click finish before the next, so that the loads arrive in the menu's order.
    await flushPromises()
  }
  expect(entries.map(({ href }) => href)).toEqual(own)
  expect(loads).toEqual(own)
})

test('a partner’s site leads to the services of the main website', async () => {
  const { pemixServicesItems } = await openMenus('norvela.localhost', { isCustomer: true })
  const loads = watchPageLoads()
  // The last service has a path of its own, so its `href` can be compared with the page that a
  // click loads.
  const { href, action } = pemixServicesItems.value.at(-1)!
  action()
  expect(loads).toEqual([href])
})
