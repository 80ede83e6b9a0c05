/*
 * Checks which requests the app sends at its start, in what order, and what it shows while replies
 * or language files are held back or fail. The hook logs in on the fixture's `page`; most tests
 * then open a second page in the same context, which shares that login and gets its routes before
 * it loads anything. `hold` collects requests in a live array, the tests read it, and `release`
 * empties it.
 */
import type { Page, Route } from '@playwright/test'
import { expect, failNext, logIn, test } from './support'

/**
 * Nine languages, without English, which is why a full fetch is counted as 9 below. It matches a
 * name such as `/assets/ro-abc123.js`.
 */
const languageFiles = /\/assets\/(ro|fr|es|bg|hr|el|de|pl|uk)-[\w-]+\.js$/
const pathOf = (route: Route) => new URL(route.request().url()).pathname

/** Keeps the matching requests waiting, in the list that it returns. */
async function hold(page: Page, address: RegExp): Promise<Route[]> {
  const held: Route[] = []
  await page.route(address, (route) => void held.push(route))
  return held
}

/**
 * `splice(0)` empties the array in place, so the same array then shows only the next wave. In the
 * first test it holds `islogged`, is emptied, and then fills with the three requests that follow.
 */
const release = (held: Route[]) => Promise.all(held.splice(0).map((route) => route.continue()))

test.beforeEach(async ({ page }) => {
  await logIn(page, 'specialist')
  await expect(page.getByTestId('ADD_APPOINTMENT')).toBeVisible()
})

test('the everyday start waits for two replies in a row, and for no other language', async ({ context }) => {
  const page = await context.newPage()
  const requests = await hold(page, /\/(rest|Auth|api)\//)
  const languages = await hold(page, languageFiles)

  await page.goto('/')
  await expect.poll(() => requests.map(pathOf)).toEqual(['/rest/v2/public/islogged'])
  await release(requests)

  // Sorted, because these three are under way together and their order may vary.
  await expect
    .poll(() => requests.map(pathOf).sort())
    .toEqual(['/Auth/user/roles', '/rest/v2/account/newTerms', '/rest/v2/user/details/'])
  expect(languages).toEqual([])
  // The route stays in force after this, so later requests hang. The screen must appear without
  // their replies.
  await release(requests)

  await expect(page.getByTestId('ADD_APPOINTMENT')).toBeVisible()
  await expect(page).toHaveURL('/provider')
  await expect.poll(() => languages.length).toBe(9)
})

test('a start at another screen fetches that beside the first reply', async ({ context }) => {
  const page = await context.newPage()
  const requests = await hold(page, /\/(rest|Auth|api)\//)
  const screen = page.waitForRequest(/DisplayAppointments.*\.js/)
  await page.goto('/provider/appointments/list')
  // Arrives while `islogged` is still held, which shows that the screen's script doesn't wait for
  // that reply.
  await screen
  expect(requests.map(pathOf)).toEqual(['/rest/v2/public/islogged'])
  await release(requests)
})

test('the loading bar tells of a request that the first screen has sent', async ({ context }) => {
  const page = await context.newPage()
  const requests = await hold(page, /unreadMessagesCount/)
  await page.goto('/')
  const bar = page.locator('.q-loading-bar')
  await expect(bar).toHaveCSS('opacity', '1')
  await release(requests)
  await expect(bar).toHaveCSS('opacity', '0')
})

test('a start whose details fail is tried again, and leaves no notice behind', async ({ page }) => {
  await failNext(page, '/rest/v2/user/details/', 'error')
  await page.goto('/')
  const painted = page.waitForResponse(/appVersion/)
  await page.getByRole('button', { name: 'Retry' }).click()
  await painted
  await expect(page.getByTestId('ADD_APPOINTMENT')).toBeVisible()
  // `count()` looks once. A retrying `toHaveCount(0)` would also pass if a notice were shown first
  // and then went away.
  expect(await page.locator('.q-notification').count()).toBe(0)
})

test.describe('whose language is Romanian', () => {
  test.beforeEach(async ({ page }) => {
    const SSOcookie = await page.evaluate(() => localStorage.SSOcookie)
    await page.request.post('/rest/v2/client/saveLanguage', { data: 'ro', headers: { SSOcookie } })
  })

  test('sees nothing before it is there', async ({ context }) => {
    const page = await context.newPage()
    const languages = await hold(page, languageFiles)
    await page.goto('/')
    await expect.poll(() => languages.length).toBeGreaterThan(0)
    // Long enough to draw the screen in English.
    await page.waitForTimeout(1500)
    await expect(page.getByTestId('ADD_APPOINTMENT')).toBeHidden()

    await page.unroute(languageFiles)
    await expect(page.getByTestId('ADD_APPOINTMENT')).toHaveText('Adăugați o programare')
  })

  test('reads English while it cannot be fetched, and Romanian once the connection is back', async ({
    context,
  }) => {
    const page = await context.newPage()
    await page.route(languageFiles, (route) => route.abort())
    await page.goto('/')
    await expect(page.getByTestId('ADD_APPOINTMENT')).toHaveText('Add appointment')

    await page.unroute(languageFiles)
    // Going offline and back makes the browser fire its `online` event. The route is removed
    // first, or a new attempt would be aborted, too.
    await context.setOffline(true)
    await context.setOffline(false)
    await expect(page.getByTestId('ADD_APPOINTMENT')).toHaveText('Adăugați o programare')
  })
})
