/*
 * Checks the ways into and out of the app: logging in and out, refused logins, blocked storage and
 * an outage of the back end. Two of the tests are generated from small tables, so another role or
 * refusal is one more entry. A visible email field is the sign that the login is shown.
 */
import { expect, logIn, test } from './support'

const homes = { client: /\/customer$/, specialist: /\/provider$/ }

for (const role of ['client', 'specialist'] as const) {
  test(`a ${role} logs in, and can’t return to the app after logging out`, async ({ page }) => {
    await logIn(page, role)
    await expect(page).toHaveURL(homes[role])

    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('link', { name: 'Sign out' }).click()
    await expect(page.getByLabel('Email address')).toBeVisible()

    await page.goBack()
    await expect(page.getByLabel('Email address')).toBeVisible()
    // Back uses the browser's history, while this loads a protected page anew. Both must end at
    // the login.
    await page.goto('/customer/appointments')
    await expect(page.getByLabel('Email address')).toBeVisible()
  })
}

for (const [name, password, text] of [
  ['client', 'wrong', /email or password you entered don't match/],
  ['inactive', undefined, /User inactive/],
  ['suspended', undefined, /Account is Suspended/],
] as const) {
  test(`a failed login shows the reason: ${text.source}`, async ({ page }) => {
    await logIn(page, name, password)
    await expect(page.getByText(text)).toBeVisible()
    await page.goBack()
    await expect(page.getByLabel('Email address')).toHaveValue(/@/)
  })
}

test('the login says that it needs cookies if the browser blocks them', async ({ page }) => {
  // Init scripts run before the page's own, so even the first access to the storage throws.
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('Access is denied', 'SecurityError')
    }
    Object.defineProperty(window, 'localStorage', { get })
  })
  await page.goto('/en/login')
  await expect(page.getByText('Cookies must be enabled')).toBeVisible()
})

test('after an outage, the app opens by itself, without a new login or a reload', async ({ page }) => {
  await logIn(page, 'client')
  await expect(page).toHaveURL(homes.client)
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible()

  const backEnd = /\/(rest|Auth|api|public-assets)\//
  // The route must be set before the page loads. Aborted requests fail like those without a
  // network.
  await page.route(backEnd, (route) => route.abort())
  await page.goto('/customer', { waitUntil: 'commit' })
  await expect(page.getByLabel('Email address')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Language' })).toBeVisible()

  // From here on the test touches nothing, so the app must notice by itself that the back end
  // answers again.
  await page.unroute(backEnd)
  await expect(page).toHaveURL(homes.client, { timeout: 15_000 })
})
