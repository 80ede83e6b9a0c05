/*
 * Opens every landing page that the test server lists, checks that it fits the screen, gathers its
 * links to the website, and then opens each gathered link once. Both rounds go through one helper,
 * which shares a queue of addresses among four tabs. The second test leaves a landing page through
 * a link and checks that its robots tag and its styles are gone.
 */
import type { BrowserContext, Page } from '@playwright/test'
import { expect, sidewaysOverflow, test } from './support'

/** Pages that load at the same time slow each other down, so they get more time. */
const expectSoon = expect.configure({ timeout: 30_000 })

/** Opens all addresses, four at a time, and calls `visit` for each. */
async function visitAll(
  context: BrowserContext,
  addresses: Iterable<string>,
  visit: (page: Page, address: string) => unknown,
) {
  // The Set drops duplicates. Its single iterator is shared by the four walks, so each address is
  // taken by exactly one of them.
  const waiting = new Set(addresses).values()
  const walk = async () => {
    const page = await context.newPage()
    for (const address of waiting) {
      await page.goto(address)
      await visit(page, address)
    }
  }
  await Promise.all([walk(), walk(), walk(), walk()])
}

/** Returns a selector for something that a page only shows if it has content: an entry of a list, or else the title. */
const offerOf = (address: string) => {
  // This looks at the whole address, so a query after the path doesn't matter. The pattern below
  // is tied to the end: "/en/blog" is a list, while "/en/blog/sleep" is judged by its title.
  if (address.includes('/help-store-search')) return '.specialist-card'
  return /\/(blog|watch|self-help|lista-teste)$/.test(address) ? '.content-card' : 'h1'
}

test('every landing page fits the screen, and its links to the website open pages that exist', async ({
  context,
  website,
  request,
}) => {
  test.setTimeout(120_000)
  const { landingPages }: { landingPages: string[] } = await (await request.get('/_local.json')).json()
  // Without this, an empty list would let the test pass with nothing checked.
  expect(landingPages).toHaveLength(14)

  const links = new Set<string>()
  const pages = landingPages.map((path) => `${website}/en/${path}`)
  await visitAll(context, pages, async (page, address) => {
    const content = page.locator('.bee-page-container')
    await expectSoon(content).toHaveAttribute('lang', 'ro')
    expect(await sidewaysOverflow(page), address).toBe(0)
    const addresses = await content
      .locator('a[href]')
      .evaluateAll((found) => found.map((anchor) => (anchor as HTMLAnchorElement).href))
    // The href property is already absolute, so relative links count too. The Set is filled from
    // all four tabs.
    for (const link of addresses) if (link.startsWith(website)) links.add(link)
  })

  await visitAll(context, links, async (page, address) => {
    await expectSoon(page.locator(offerOf(address)).first(), address).toBeVisible()
    expect(page.url(), address).not.toMatch(/\/404$/)
  })
})

test('the styles and meta tags of a landing page don’t affect other pages', async ({ page, website }) => {
  const robots = page.locator('meta[name=robots]')
  const titleSize = () =>
    page
      .locator('h1')
      .first()
      .evaluate((title) => getComputedStyle(title).fontSize)
  await page.goto(`${website}/ro/contact`)
  await expect(page.locator('h1').first()).toBeVisible()
  // The size is read only once, without retries, so the title must be visible first. The same goes
  // for the second reading, which follows the waits for the address and the tag.
  const before = await titleSize()

  await page.goto(`${website}/ro/nutrition-package`)
  await expect(robots).toHaveAttribute('content', 'noindex')
  await page.getByRole('link', { name: 'Contactează-ne' }).click()
  await expect(page).toHaveURL(`${website}/ro/contact`)
  await expect(robots).toHaveCount(0)
  expect(await titleSize()).toBe(before)
})
