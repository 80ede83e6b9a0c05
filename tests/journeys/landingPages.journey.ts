import { expect, test } from './support'

test('each landing page is whole, and none of its links into our own pages ends at nothing', async ({
  page,
  website,
  request,
}) => {
  test.setTimeout(240_000)
  const { landingPages }: { landingPages: string[] } = await (await request.get('/_local.json')).json()
  expect(landingPages).toHaveLength(14)

  const links = new Set<string>()
  for (const path of landingPages) {
    await page.goto(`${website}/en/${path}`)
    const content = page.locator('.bee-page-container')
    await expect(content).toHaveAttribute('lang', 'ro')
    const addresses = await content
      .locator('a[href]')
      .evaluateAll((found) => found.map((link) => (link as HTMLAnchorElement).href))
    for (const address of addresses) if (address.startsWith(website)) links.add(address)
  }

  const dead: string[] = []
  for (const link of links) {
    await page.goto(link)
    await expect(page.locator('h1, h2').first()).toBeVisible()
    await page.waitForLoadState('networkidle')
    const isMissing = /\/404$/.test(page.url())
    if (isMissing || (await page.locator('.no-results').count())) dead.push(link)
  }
  expect(dead).toEqual([])
})

test('a landing page leaves the rest of the website as it was', async ({ page, website }) => {
  const robots = page.locator('meta[name=robots]')
  const titleSize = () =>
    page
      .locator('h1')
      .first()
      .evaluate((title) => getComputedStyle(title).fontSize)
  await page.goto(`${website}/ro/contact`)
  await expect(page.locator('h1').first()).toBeVisible()
  const before = await titleSize()

  await page.goto(`${website}/ro/nutrition-package`)
  await expect(robots).toHaveAttribute('content', 'noindex')
  await page.getByRole('link', { name: 'Contactează-ne' }).click()
  await expect(page).toHaveURL(`${website}/ro/contact`)
  await expect(robots).toHaveCount(0)
  expect(await titleSize()).toBe(before)
})
