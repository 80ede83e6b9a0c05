/*
 * These journeys run in a browser on subdomains of the website: an employee books from an
 * employer's site, a visitor filters a partner's articles, and a buyer signs up or logs in on a
 * campaign's page. `siteOf` derives each address from the `website` fixture. The checks of the URL
 * then tell whether the visitor stayed on the subdomain or went to the main website. The tests
 * don't depend on each other, and each opens its own page first.
 */
import { acceptTerms, bookButton, expectOutcome } from './booking/steps'
import { enterCredentials, expect, failNext, test } from './support'

/** Returns the URL of a partner's own website, which is a subdomain of the main website. */
const siteOf = (partner: string, website: string) => website.replace('pemix.', `${partner}.pemix.`)

test("an employee finds a topic on the employer's website, logs in and books without leaving it", async ({
  page,
  website,
}) => {
  const site = siteOf('kelvoris', website)
  await page.goto(site)
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Orvia Balance')
  await page.getByRole('button', { name: 'View all subjects' }).click()
  await page.getByRole('link', { name: 'Mental health' }).click()
  await page.getByText('Sleeping through the night').click()
  await page.getByRole('button', { name: 'Book now' }).first().click()
  await page.getByRole('link', { name: 'Andrei Munteanu' }).click()
  await page.getByRole('button', { name: 'Book now' }).first().click()
  // Only full hours match, such as "09:00" but not "09:30".
  await page
    .getByRole('button', { name: /^\d\d:00$/ })
    .last()
    .click()
  await page.getByRole('button', { name: 'Confirm' }).click()

  await page.getByRole('button', { name: 'Sign in' }).click()
  await enterCredentials(page, 'client')
  await page.getByTestId('MEETING_LOCATION_OFFLINE').click()
  await page.getByRole('radio', { name: 'Offline, at specialists office' }).check()
  await expect(page.getByRole('link', { name: "Dasolin's information note" })).toBeVisible()
  await acceptTerms(page)
  await bookButton(page).click()
  await expectOutcome(page, 'success')
  // The partner's name is part of `site`, so an address on the main website fails here.
  expect(page.url()).toContain(site)
})

test('a partner’s website only shows the articles of the chosen filter, and opens them on the main website', async ({
  page,
  website,
}) => {
  await page.goto(`${siteOf('brasenta', website)}/en`)
  // A card counts as an article only if it names an author.
  const articles = page.locator('.item-card', { has: page.locator('.post-author') })
  await expect(articles.first()).toBeVisible()
  // The title is read before the filter changes. Its absence at the end proves that the list was
  // replaced.
  const ofMind = await articles.first().getByRole('heading').innerText()

  // This must come before the click, which sends the request. While the error shows, the articles
  // of the former filter must be gone too.
  await failNext(page, '/api/v1/posts/category-filter/corp/*')
  await page.getByRole('button', { name: 'Body' }).click()
  const section = page.locator('.posts-by-filter')
  await expect(section.getByRole('alert')).toBeVisible()
  await expect(articles).toHaveCount(0)
  await section.getByRole('button', { name: 'Retry' }).click()
  await expect(articles.first()).toBeVisible()
  await expect(page.getByText(ofMind)).toHaveCount(0)

  await articles.first().getByRole('link').first().click()
  // The pattern starts with the main website's address, so an article that opens on the subdomain
  // doesn't match.
  await expect(page).toHaveURL(new RegExp(`^${website}/en/blog/.+/.+`))
})

test("a campaign's buyers can sign up or log in on its page, which then leads to their bundles", async ({
  page,
  website,
}) => {
  // The app sends this request after hydration. Before that, "Create one" leads to the sign-up page, not to its dialog.
  const hydrated = page.waitForRequest(/islogged/)
  await page.goto(`${siteOf('blackfriday', website)}/en`)
  await hydrated
  const banner = page.locator('.top-banner-new')
  await banner.getByRole('link', { name: 'Create one' }).click()
  await expect(page.getByRole('heading', { name: 'Create a free Orvia account' })).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()

  await banner.getByRole('button', { name: 'Log in' }).click()
  await enterCredentials(page, 'client')
  await banner.getByRole('link', { name: 'Get started' }).click()
  await expect(page.getByRole('heading', { name: 'Available bundles' })).toBeInViewport()
  await page.getByRole('link', { name: 'Calm days' }).click()
  await expect(page.getByRole('heading', { level: 1, name: 'Calm days' })).toBeVisible()
})
