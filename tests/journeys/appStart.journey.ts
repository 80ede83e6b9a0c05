/*
 * Checks what the app requests while it starts, and in which order. The tests hold back matching
 * requests, look at which ones have arrived, and then let them go on to see what follows. They
 * mostly open a second page in a context that is already logged in, so that routes are in place
 * before the app starts there. The last group repeats the start with Romanian as the stored
 * language, with its files delayed or failing.
 */
import type { Page, Route } from '@playwright/test'
import { expect, failNext, logIn, test } from './support'

/**
 * Matches the nine languages other than English. The first test expects this same number of files.
 */
const languageFiles = /\/assets\/(ro|fr|es|bg|hr|el|de|pl|uk)-[\w-]+\.js$/
const pathOf = (route: Route) => new URL(route.request().url()).pathname

/** Holds back the matching requests, and returns a list to which they are added. */
async function hold(page: Page, address: RegExp): Promise<Route[]> {
  // The list is returned while it is still empty and fills up later, so callers poll it. A request
  // stays pending until its route is continued.
  const held: Route[] = []
  await page.route(address, (route) => void held.push(route))
  return held
}

/**
 * `splice(0)` empties the list while reading it. No route is continued twice, and the list then
 * shows only the next round, because the handler stays registered.
 */
const release = (held: Route[]) => Promise.all(held.splice(0).map((route) => route.continue()))

// Waiting for the button makes sure that the login is complete before a test opens another page.
test.beforeEach(async ({ page }) => {
  await logIn(page, 'specialist')
  await expect(page.getByTestId('ADD_APPOINTMENT')).toBeVisible()
})

test('the app starts after two rounds of requests, and only then loads the other languages', async ({
  context,
}) => {
  const page = await context.newPage()
  const requests = await hold(page, /\/(rest|Auth|api)\//)
  const languages = await hold(page, languageFiles)

  await page.goto('/')
  await expect.poll(() => requests.map(pathOf)).toEqual(['/rest/v2/public/islogged'])
  await release(requests)

  // These three requests run at the same time, so their order isn't fixed and the paths are sorted
  // before the comparison.
  await expect
    .poll(() => requests.map(pathOf).sort())
    .toEqual(['/Auth/user/roles', '/rest/v2/account/newTerms', '/rest/v2/user/details/'])
  // This check doesn't retry: no language file may have been requested by this moment.
  expect(languages).toEqual([])
  await release(requests)

  await expect(page.getByTestId('ADD_APPOINTMENT')).toBeVisible()
  await expect(page).toHaveURL('/provider')
  await expect.poll(() => languages.length).toBe(9)
})

test('if the app starts at another page, the code of this page is loaded during the first request', async ({
  context,
}) => {
  const page = await context.newPage()
  const requests = await hold(page, /\/(rest|Auth|api)\//)
  // The wait is set up before the navigation, or the request could be missed. The first request is
  // still held when this one arrives, which shows that the two overlap.
  const screen = page.waitForRequest(/DisplayAppointments.*\.js/)
  await page.goto('/provider/appointments/list')
  await screen
  expect(requests.map(pathOf)).toEqual(['/rest/v2/public/islogged'])
  await release(requests)
})

test('the loading bar is shown while a request of the first page is running', async ({ context }) => {
  const page = await context.newPage()
  const requests = await hold(page, /details\/credits/)
  await page.goto('/')
  const bar = page.locator('.q-loading-bar')
  await expect(bar).toHaveCSS('opacity', '1')
  await release(requests)
  await expect(bar).toHaveCSS('opacity', '0')
})

test('if the user’s details fail to load, "Retry" starts the app and removes the notice', async ({
  page,
}) => {
  await failNext(page, '/rest/v2/user/details/', 'error')
  await page.goto('/')
  // The wait starts before the click, so that a quick response isn't missed.
  const painted = page.waitForResponse(/appVersion/)
  await page.getByRole('button', { name: 'Retry' }).click()
  await painted
  await expect(page.getByTestId('ADD_APPOINTMENT')).toBeVisible()
  // `count()` reads the page once and doesn't retry, so the notice must already be gone when the
  // button is visible.
  expect(await page.locator('.q-notification').count()).toBe(0)
})

test.describe('a specialist whose language is Romanian', () => {
  test.beforeEach(async ({ page }) => {
    // This runs after the outer `beforeEach`, which has logged in. Local storage isn't sent with
    // requests, so the value is passed as a header.
    const SSOcookie = await page.evaluate(() => localStorage.SSOcookie)
    await page.request.post('/rest/v2/client/saveLanguage', { data: 'ro', headers: { SSOcookie } })
  })

  test('sees nothing until Romanian is loaded', async ({ context }) => {
    const page = await context.newPage()
    const languages = await hold(page, languageFiles)
    await page.goto('/')
    await expect.poll(() => languages.length).toBeGreaterThan(0)
    // The test waits long enough for the app to show the page in English, which must not happen.
    await page.waitForTimeout(1500)
    await expect(page.getByTestId('ADD_APPOINTMENT')).toBeHidden()

    await page.unroute(languageFiles)
    await expect(page.getByTestId('ADD_APPOINTMENT')).toHaveText('Adăugați o programare')
  })

  test('sees English if Romanian can’t be loaded, and Romanian once the connection is back', async ({
    context,
  }) => {
    const page = await context.newPage()
    await page.route(languageFiles, (route) => route.abort())
    await page.goto('/')
    await expect(page.getByTestId('ADD_APPOINTMENT')).toHaveText('Add appointment')

    // The route has to go first, or a new attempt would be aborted too. Switching offline and back
    // makes the browser fire its `online` event, and the page must change to Romanian without a
    // reload.
    await page.unroute(languageFiles)
    await context.setOffline(true)
    await context.setOffline(false)
    await expect(page.getByTestId('ADD_APPOINTMENT')).toHaveText('Adăugați o programare')
  })
})
