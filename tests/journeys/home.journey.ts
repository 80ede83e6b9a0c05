/*
 * Opens the home page with different accounts and checks its links, its empty state and how it
 * copes with requests that fail. Most tests treat the element `PHQ9` as the sign that the page's
 * content is there, and wait for it before they look for anything that should be absent. Failures
 * are set up just before the reload or login that triggers them, so that they hit the intended
 * request.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, failNext, logIn, sidewaysOverflow, test } from './support'

/** A link or button, and the URL that it opens. `entry` is the benefit that has to be opened first. */
type Way = [target: Locator, address: RegExp, entry?: string]

const company = '/api/customer-company/v1'
const tst = (page: Page, id: string) => page.locator(`[data-tst="${id}"]`)
/**
 * Names match in part and can occur more than once on the page, so the first match is taken.
 */
const link = (within: Page | Locator, name: string | RegExp) => within.getByRole('link', { name }).first()
const button = (page: Page, name: string) => page.getByRole('button', { name }).first()

async function openHome(page: Page, account: string) {
  await logIn(page, account)
  await expect(tst(page, 'PHQ9')).toBeVisible()
}

for (const viewport of [
  { width: 390, height: 844 },
  { width: 1440, height: 900 },
]) {
  test(`at ${viewport.width} px, the links on a client's home page open the right pages, and Back returns`, async ({
    page,
  }) => {
    // This triples the time limit, as the test opens up to 21 pages one after another.
    test.slow()
    await page.setViewportSize(viewport)
    await openHome(page, 'client')
    await expect(page.getByRole('heading', { name: 'Hello, Maya' })).toBeVisible()
    expect(await sidewaysOverflow(page)).toBe(0)

    const home = tst(page, 'CUSTOMER_DASHBOARD')
    const upcoming = page.locator('.upcoming-appointments')
    // These links are tested at both widths, the ones in the next list only at 390 px.
    const differentByWidth: Way[] = [
      [link(home, 'Use voucher'), /vouchers-shop$/],
      [link(home, 'Book your meeting'), /\/a\/orvia#overview$/],
      [link(upcoming, 'Andrei Munteanu'), /\/a\/andrei/],
      [upcoming.getByRole('button', { name: 'Book' }), /booking/],
      [link(page, 'Buy voucher'), /vouchers-shop$/, 'Orvia Credits'],
      [link(page, 'Find a specialist'), /customer\/help-store-search/, 'Kelvoris'],
      [link(page, 'Read more'), /customer\/blog\?from=kelvoris$/, 'Kelvoris'],
      [link(page, 'Book now'), /help-store-search/, 'Medarova'],
    ]
    const sameAtAnyWidth: Way[] = [
      [link(home, 'Test yourself'), /tests-list$/],
      [link(home, 'Find specialists'), /help-store-search/],
      [link(home, 'Not sure what to choose?'), /automated-matching/],
      [link(upcoming, 'View all'), /appointments\/list$/],
      [link(page, 'Start an exercise'), /customer\/self-help$/, 'Kelvoris'],
      [tst(page, 'VOUCHERS_SHOP_SLIDER_ITEM'), /vouchers-shop$/],
      [tst(page, 'HELP_STORE_SLIDER_ITEM'), /help-store\/pemix$/],
      [tst(page, 'SELF_HELP_SLIDER_ITEM'), /self-help$/],
      [tst(page, 'SLIDER_ACTION'), /tests-list$/],
      [tst(page, 'VELTORA'), /tests\/veltora$/],
      [link(home, /^Read Scientific/), /blog$/],
      [link(home, /^Listen/), /education-hub\/listen$/],
      [link(home, /^Watch/), /education-hub\/watch$/],
    ]
    // At 390 px this makes 8 + 13 = 21 ways, at 1440 px only the first 8.
    const ways = viewport.width === 390 ? [...differentByWidth, ...sameAtAnyWidth] : differentByWidth
    for (const [target, address, entry] of ways) {
      // The benefit is opened again for each way, even if the way before used the same one,
      // because the page has been left in between.
      if (entry) await home.getByText(entry, { exact: true }).click()
      await target.click()
      await expect(page).toHaveURL(address)
      // The URL can change before the content does, so the test also waits until the home page has
      // gone. Otherwise, Back could come too early.
      await expect(home).toBeHidden()
      await page.goBack()
      await expect(tst(page, 'PHQ9')).toBeVisible()
    }

    await link(home, 'Learn more').click()
    await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Adding benefits')
    await page.reload()
    await upcoming.getByRole('button', { name: 'Join' }).click()
    await expect(page).toHaveURL(/customer-videoconference\?idApp=/)
  })
}

test('a client without any data sees no empty sections, and a message in the URL is only shown once', async ({
  page,
}) => {
  await openHome(page, 'nothing')
  await expect(page.getByText('You have no upcoming appointments')).toBeVisible()
  await expect(page.locator('.campaigns-vouchers, .benefit-entry, .q-skeleton, .q-notification')).toHaveCount(
    0,
  )
  // The closed banner must stay away, which is checked further down after a page load and a return
  // to the home page.
  await page.locator('.free-meeting-banner').getByRole('button', { name: 'Close' }).click()

  // The script runs at each page load before the page's own scripts, so the array exists when the
  // first event is pushed. A further load would start with an empty array, so from here on the
  // test moves within the page.
  await page.addInitScript(() => Object.assign(window, { dataLayer: [] }))
  await page.goto(`/customer/?matchedError=${encodeURIComponent('Sorry, <b>nobody</b>')}&ref=new_signup`)
  // The tags must be visible as text. If they were rendered as markup, the page would show "Sorry,
  // nobody", and this text would not be found.
  await expect(page.getByText('Sorry, <b>nobody</b>')).toBeVisible()
  await link(page, 'New appointment').click()
  await expect(page).toHaveURL(/help-store-search/)
  await page.goBack()
  // The parameters have gone from the URL, so coming back neither shows the message nor reports
  // the sign-up again.
  await expect(page).toHaveURL(/\/customer\/$/)
  await expect(tst(page, 'PHQ9')).toBeVisible()
  await expect(page.getByText('Free Guidance Session')).toBeHidden()
  const events = await page.evaluate(
    () => (window as unknown as { dataLayer: { event: string }[] }).dataLayer,
  )
  // The expected array has one entry, so an event that was sent twice would fail here.
  expect(events.filter(({ event }) => event === 'newClientAccount')).toMatchObject([
    { clientCompany: 'pemix' },
  ])
})

test('whichever request fails, the rest of the home page works and nothing keeps loading', async ({
  page,
}) => {
  test.slow()
  await openHome(page, 'client')
  // Maps each request to the part of the page that may be missing when it fails. With `undefined`,
  // all six parts have to be there in spite of the failure.
  const parts: Record<string, Locator | undefined> = {
    [`${company}/campaigns`]: page.locator('.campaigns-vouchers'),
    [`${company}/client/company/benefits/details/all`]: page.getByText('Kelvoris'),
    '/rest/v2/client/company/benefits/clinics': page.getByText('Medarova'),
    '/rest/v2/client/getMyAppointments': page.locator('.upcoming').first(),
    '/rest/v2/user/details/credits': page.locator('.entry-name', { hasText: 'Orvia Credits' }),
    '/api/assessment/scale/all': tst(page, 'PHQ9'),
    [`${company}/client/company/benefits/show`]: undefined,
    '/rest/v2/client/notificationsDetails': undefined,
    '/rest/v2/public/getSettings': undefined,
    '/rest/v2/public/freeMeeting': undefined,
    '/rest/v2/public/getHelp': undefined,
  }
  for (const [path, missing] of Object.entries(parts)) {
    await failNext(page, path)
    // Waiting for a reply with status 500 makes sure that the failure has really happened before
    // the page is checked.
    await Promise.all([page.waitForResponse((reply) => reply.status() === 500), page.reload()])
    // If the request for the clinics fails, for example, the other five parts must be visible. The
    // missing part itself is not checked here.
    for (const part of Object.values(parts)) if (part && part !== missing) await expect(part).toBeVisible()
    await expect(page.locator('.q-skeleton')).toHaveCount(0)
    // A failure to load the appointments must not look like an empty list.
    await expect(page.getByText('You have no upcoming appointments')).toBeHidden()

    // Only the requests for the appointments and for the scales match. For these two, the page
    // offers "Retry", which has to bring the missing part back.
    if (/Appointments|scale/.test(path)) {
      await button(page, 'Retry').click()
      await expect(missing!).toBeVisible()
    }
  }

  await failNext(page, `${company}/campaigns`, 'silence')
  await page.reload()
  // This button shows that the page has been rendered. On a blank page, the check for a hidden
  // element would pass without proving anything.
  await button(page, 'Join now').waitFor()
  // The rest of the page waits for the campaigns, but only for a few seconds.
  await expect(tst(page, 'PHQ9')).toBeHidden()
  // The same element must now appear, although the campaigns were not delivered.
  await expect(tst(page, 'PHQ9')).toBeVisible()
})

test('if a company’s offers fail to load, the client can load them again', async ({ page }) => {
  // The failure comes with this account, so `failNext` isn't needed.
  await openHome(page, 'offers-fail')
  await page.getByText('Ostrevo').click()
  await button(page, 'Retry').click()
  await expect(page.getByText('Sessions with a specialist', { exact: true })).toBeVisible()
})

test('a new client without benefits to claim sees the welcome dialog at once', async ({ page }) => {
  await logIn(page, 'plain-newcomer')
  await expect(page.getByRole('dialog', { name: 'Welcome to Orvia!' })).toBeVisible()
})

test('a specialist who must accept new terms sees no error message', async ({ page }) => {
  // The route is set up before the login, so that even the first question about the terms gets
  // this reply.
  await page.route('**/account/newTerms', (route) => route.fulfill({ json: { acceptedTerms: false } }))
  await logIn(page, 'specialist')
  await expect(page.getByRole('dialog')).toBeVisible()
  await expect(tst(page, 'PHQ9')).toBeVisible()
  // An empty page would pass this check as well, so it comes after the dialog and the content are
  // visible.
  await expect(page.locator('.q-skeleton, .q-notification')).toHaveCount(0)
})
