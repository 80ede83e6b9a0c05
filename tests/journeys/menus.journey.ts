/*
 * Follows the menu entries listed in a table, for clients and specialists, on a phone and in a
 * wide window. Each row becomes one test, which logs in once and then, entry by entry, opens the
 * menu, clicks the link, compares the address and goes back. Since every round starts and ends at
 * the home page, the entries don't depend on each other. A separate test covers an address that
 * must redirect.
 */
import { expect, logIn, test } from './support'

interface Menu {
  /** A selector for the button that opens the menu. Some menus are always open. */
  opener?: string
  /**
   * A selector for the element that holds the links. It keeps menus apart that use the same name:
   * on a client's phone, "My profile" leads to "/my-health" in one and to "/profile-settings" in
   * the other.
   */
  list: string
  /** The path that each entry opens, below the user's home page. */
  entries: Record<string, string>
}

const phone = { width: 390, height: 844 }
const desktop = { width: 1440, height: 900 }

/**
 * The role is also the name of the account that logs in. Role and width together make each test's
 * title unique, which Playwright demands within a file.
 */
const journeys: [role: string, screen: typeof phone, home: string, menus: Menu[]][] = [
  [
    'client',
    phone,
    '/customer',
    [
      {
        list: '.mobile-menu',
        entries: {
          'Find Specialists': '/help-store-search',
          Appointments: '/appointments/list',
          'My profile': '/my-health',
        },
      },
      {
        opener: '.page-header__burger',
        list: '.burger-menu-logged-in',
        entries: {
          'Education Hub': '/education-hub',
          'Test yourself': '/tests/tests-list',
          Invoices: '/invoices/appointments',
          'My profile': '/profile-settings',
        },
      },
    ],
  ],
  [
    'client',
    desktop,
    '/customer',
    [
      {
        list: '.page-header',
        entries: {
          'Find Specialists': '/help-store-search',
          'Education Hub': '/education-hub',
          'Test yourself': '/tests/tests-list',
          Appointments: '/appointments/list',
          Messages: '/messages',
        },
      },
      {
        opener: '#user-menu',
        list: '.header-user__list',
        entries: {
          Invoices: '/invoices/appointments',
          'My journal': '/journal',
          'Health record': '/medical-file',
          'My profile': '/profile-settings',
        },
      },
    ],
  ],
  [
    'specialist',
    phone,
    '/provider',
    [
      {
        list: '.mobile-menu',
        entries: { Appointments: '/appointments/list', Customers: '/customers', 'Orvia Store': '/store' },
      },
      {
        opener: '.page-header__burger',
        list: '.burger-menu-logged-in',
        entries: {
          Invoices: '/invoices/appointments',
          'Health record': '/medical-file',
          'My profile': '/profile-settings',
        },
      },
    ],
  ],
  [
    'specialist',
    desktop,
    '/provider',
    [
      {
        list: '.page-header',
        entries: {
          Appointments: '/appointments/list',
          Invoices: '/invoices/appointments',
          Messages: '/messages',
        },
      },
      {
        opener: '#user-menu',
        list: '.header-user__list',
        entries: {
          Customers: '/customers',
          'Health record': '/medical-file',
          'Orvia Store': '/store',
          'My profile': '/profile-settings',
        },
      },
    ],
  ],
]

for (const [role, screen, home, menus] of journeys) {
  test(`at ${screen.width} px, every entry of a ${role}’s menus opens its page, and Back returns`, async ({
    page,
  }) => {
    // The size is set before the login, so the app starts with the right layout.
    await page.setViewportSize(screen)
    await logIn(page, role)
    await expect(page).toHaveURL(home)

    for (const { opener, list, entries } of menus) {
      for (const [name, path] of Object.entries(entries)) {
        // The page has changed since the last entry, so the menu is opened anew for each one.
        if (opener) await page.locator(opener).click()
        // The name may be just a part of the link's text, but two matching links in one list would
        // make the click fail.
        await page.locator(list).getByRole('link', { name }).click()
        // The whole address is compared: "/customer" and "/journal" give "/customer/journal", and
        // an added query would fail.
        await expect(page).toHaveURL(home + path)
        await page.goBack()
        // One step back must be enough. The wait also keeps the next click from hitting the page
        // that is being left.
        await expect(page).toHaveURL(home)
      }
    }
  })
}

test('the address of the HR administrators’ area, which doesn’t exist here, redirects to the home page', async ({
  page,
}) => {
  await logIn(page, 'client')
  // Waits for the login to finish, so that the redirect below is tested with a logged-in user.
  await expect(page).toHaveURL('/customer')
  await page.goto('/corporate/admin')
  await expect(page).toHaveURL('/customer')
})
