/*
 * Follows visitors and clients on the website's host name, and between it and the app, which the
 * same server answers for. The journeys check that a booking stays on one host, that clicked and
 * copied links lead to the website, that the place on a page survives a reload and Back, and what
 * "Join" does without Cordova. Addresses are written with `website` where the host matters, since
 * a bare path goes to the app's host.
 */
import { book, expectOutcome, payWithCard } from './booking/steps'
import { enterCredentials, expect, logIn, test } from './support'

test('a visitor searches, logs in during the booking and pays, without leaving the website', async ({
  page,
  website,
}) => {
  // Triples the time limit for this long journey.
  test.slow()
  const hosts = new Set<string>()
  // Set up before the first page loads, so that no navigation is missed. Frames inside the page
  // are left out, because they may come from other hosts. A detour of the page itself would stay
  // in the set and fail the last check.
  page.on('framenavigated', (frame) => frame === page.mainFrame() && hosts.add(new URL(frame.url()).origin))

  await page.goto(`${website}/help-store-search`)
  await expect(page).toHaveURL(`${website}/en/help-store-search`)
  await page.getByRole('button', { name: 'Search by name' }).click()
  await page.getByRole('searchbox', { name: 'Specialist name' }).fill('anca')
  await page.getByRole('dialog').getByRole('link', { name: 'Anca Țurcanu' }).click()
  await expect(page).toHaveURL(/\/en\/a\/anca-turcanu/)
  await page.getByRole('button', { name: 'Book now' }).first().click()
  await page
    .getByRole('button', { name: /^\d\d:\d\d$/ })
    .first()
    .click()
  await page.getByRole('button', { name: 'Confirm' }).click()

  await page.getByRole('button', { name: 'Sign in' }).click()
  // `logIn` won't do here: it opens `/en/login` on the app's host and would leave the booking.
  await enterCredentials(page, 'client')
  await expect(page.getByLabel('First Name').first()).toHaveValue('Maya')
  await page.getByRole('radio', { name: 'Online via Orvia' }).click()
  await book(page)
  await payWithCard(page, undefined, page)
  await expectOutcome(page, 'success')
  // A reload drops what the page holds in memory, so the outcome must be found again without it.
  await page.reload()
  await expectOutcome(page, 'success')
  expect([...hosts]).toEqual([website])
})

test('the app links to pages that only the website has', async ({ page, context, website }) => {
  // As in Android's web view, `navigator.clipboard` exists, but refuses to write.
  await context.grantPermissions(['clipboard-read'])
  await page.setViewportSize({ width: 1440, height: 900 })
  await page.goto('/en/login')
  await page.getByRole('link', { name: 'Contact' }).click()
  await expect(page).toHaveURL(`${website}/en/contact`)

  await logIn(page, 'client')
  await page.getByRole('button', { name: 'Orvia services' }).hover()
  await page.getByRole('link', { name: 'Medicine' }).click()
  await expect(page).toHaveURL(`${website}/ro/help-store/medicina`)

  await page.goto('/customer/a/ilinca-dobrescu')
  await page.getByRole('button', { name: 'Share Profile' }).click()
  await page.getByText('Copy link').click()
  await page.goto(`${website}/en/contact`)
  // The copied text is opened as it is. The profile was shared from `/customer/a/` in the app, yet
  // the link must lead to `/en/a/` on the website.
  await page.goto(await page.evaluate(() => navigator.clipboard.readText()))
  await expect(page).toHaveURL(new RegExp(`^${website}/en/a/ilinca-dobrescu`))
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Ilinca Dobrescu')
})

test('a visitor copies a link in the browser inside another Android app', async ({ browser, website }) => {
  // This browser refuses to write to `navigator.clipboard`, as Chromium does with only this permission.
  const permissions = ['clipboard-read']
  // Needs a context of its own, since the user agent is set when a context is created. `wv` marks
  // an Android web view.
  const context = await browser.newContext({ permissions, userAgent: 'Mozilla/5.0 (Linux; Android 14; wv)' })
  const page = await context.newPage()
  await page.goto(`${website}/en/a/ilinca-dobrescu`)
  await page.getByRole('button', { name: 'Share Profile' }).click()
  await page.getByText('Copy link').click()
  await expect(page.getByText('Successfully copied to clipboard.')).toBeVisible()
  await context.close()
})

test('a reader keeps her place after a reload, and after Back', async ({ page, website }) => {
  // The page's script sends this request, so the script is running once the request is seen. Call
  // this together with the navigation, since a later listener could miss it.
  const hydrated = () => page.waitForRequest(/islogged/)
  await Promise.all([hydrated(), page.goto(`${website}/en/blog/terapie/your-first-session#what-you-decide`)])
  // The same happens at a second click on a link within the article.
  await page.evaluate(() => location.assign('#what-you-decide'))
  // `toBeInViewport` passes as soon as the heading is in view, so the pause leaves time for a late
  // scroll that would move it away.
  await page.waitForTimeout(300)
  await expect(page.getByRole('heading', { name: 'What you decide' })).toBeInViewport()
  const tag = page.getByRole('link', { name: 'First steps' })
  await tag.scrollIntoViewIfNeeded()
  await Promise.all([hydrated(), page.reload()])
  await expect(tag).toBeInViewport()
  await tag.click()
  await expect(page.getByRole('heading', { name: 'First steps tag' })).toBeVisible()
  await page.goBack()
  await expect(tag).toBeInViewport()
  const related = page.getByRole('link', { name: 'Awake at three' })
  await related.click()
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Awake at three')
  await page.goBack()
  await expect(related).toBeInViewport()

  await Promise.all([hydrated(), page.goto(`${website}/en/a/anca-turcanu`)])
  const similar = page.getByRole('link', { name: 'See specialists' })
  await similar.click()
  await expect(page).toHaveURL(/help-store-search/)
  await page.goBack()
  await expect(similar).toBeInViewport()
})

test('Back inside a wizard shows the top of the previous question', async ({ page, website }) => {
  await page.goto(`${website}/en/about-us`)
  // The link is far down, so the browser remembers a place far down for this entry of its history.
  await page.locator('main a[href="/en/get-help"]').click()
  await page.getByTestId('LANGUAGE_EN').click()
  await page.getByTestId('DOMAIN_AREA_MEDICAL').click()
  await expect(page.getByRole('button', { name: 'Psychiatry' })).toBeVisible()
  await page.mouse.wheel(0, 400)
  // The wheel call returns before the scrolling is done, hence the poll. Exactly 400 also means
  // that this question started at the top.
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(400)
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Please select a specialization' })).toBeInViewport()
})

test('without Cordova, "Join" says that the session is held in the phone app', async ({ page, website }) => {
  await page.request.post('/_local/video/session', { data: {} })
  // Imitates a plain browser, where this script doesn't exist. It must be set before the first
  // page loads.
  await page.route('**/cordova.js', (route) => route.fulfill({ status: 404 }))
  await page.goto(`${website}/en/login`)
  await enterCredentials(page, 'client')
  // Opening the next address before the login is complete could cut it off.
  await page.waitForURL(/customer/)
  await page.goto(`${website}/customer/appointments/list`)
  const session = page.getByRole('article').filter({ hasText: 'Video session' })
  await session.getByRole('button', { name: 'Join' }).click()
  await expect(page.getByRole('heading', { name: 'Your session is held in the app' })).toBeVisible()
  await page.getByRole('link', { name: 'Appointments' }).click()
  await expect(page).toHaveURL(`${website}/customer/appointments/list`)
})
