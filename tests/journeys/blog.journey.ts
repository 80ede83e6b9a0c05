/*
 * Reads the blog as a logged-in client. The first test loads the list page by page until the
 * button for more disappears, then moves from article to article through links and tags. The
 * second narrows the list by filter and search, and uses Back to check that the browser history
 * holds these choices. Both rely on card counts, which also make the test wait for the list to
 * settle.
 */
import { expect, failNext, logIn, test } from './support'

test('the blog lists every article once, and its articles link to related ones and to tags', async ({
  page,
}) => {
  await logIn(page, 'client')
  await page.getByRole('heading', { name: 'Read', exact: true }).click()

  const cards = page.locator('.content-card')
  const more = page.getByRole('button', { name: 'Show more' })
  await expect(cards).toHaveCount(7)
  await failNext(page, '/api/v1/posts/page/2/*')
  await more.click()
  await page.getByRole('button', { name: 'Retry' }).click()
  // The retry must add the six cards of the second page to the seven that were already there.
  await expect(cards).toHaveCount(13)
  while (await more.isVisible()) {
    // The count is read before the click and must change before the button is looked at again.
    // Otherwise the loop could click while a page is still loading.
    const count = await cards.count()
    await more.click()
    await expect(cards).not.toHaveCount(count)
  }
  const addresses = await cards.evaluateAll((links) => links.map((link) => link.getAttribute('href')))
  // A duplicate address makes the set smaller than the list. The minimum keeps the comparison from
  // passing on a list that stopped early.
  expect(addresses.length).toBeGreaterThan(30)
  expect(new Set(addresses).size).toBe(addresses.length)

  await cards.filter({ hasText: 'Living with worry' }).click()
  await page.getByRole('link', { name: 'Come back to the body' }).click()
  await expect(page.getByRole('heading', { name: 'Come back to the body' })).toBeInViewport()
  await page.getByRole('link', { name: 'Anxiety', exact: true }).click()
  await expect(page.getByRole('heading', { name: 'Anxiety tag' })).toBeVisible()
  // Without "exact", this would match links that merely have an "m" in their name.
  await page.getByRole('link', { name: 'M', exact: true }).click()
  await page.getByRole('link', { name: 'Moving again after a long break' }).click()
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Moving again')
})

test('the blog can be filtered, keeps its filters after Back, and can show the articles of one specialist', async ({
  page,
}) => {
  await logIn(page, 'client')
  await page.getByRole('heading', { name: 'Read', exact: true }).click()
  const cards = page.locator('.content-card')
  await expect(cards).toHaveCount(7)

  await page.getByRole('button', { name: '1 filter' }).click()
  await page.getByRole('combobox', { name: 'Speciality' }).click()
  await page.getByRole('option', { name: 'Therapy', exact: true }).click()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Show articles' }).click()
  await page.getByRole('searchbox', { name: 'Search' }).fill('panic')
  await expect(cards).toHaveCount(1)

  await cards.click()
  await expect(page.getByRole('heading', { name: 'What happens' })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('searchbox', { name: 'Search' })).toHaveValue('panic')
  await expect(cards).toHaveCount(1)
  // The first Back led from the article to the filtered list, the second leads to the list with
  // seven cards.
  await page.goBack()
  await expect(cards).toHaveCount(7)

  // An article must also open if it is clicked before the search has started.
  await page.getByRole('searchbox', { name: 'Search' }).fill('panic')
  await cards.filter({ hasText: 'A panic attack' }).click()
  await page.getByRole('link', { name: 'Book now' }).click()
  await page.getByTestId('SLIDER_ACTION').click()
  await expect(cards).toHaveCount(3)
  // Three cards in total and three with this name mean that no other card is listed.
  await expect(cards.filter({ hasText: 'Ilinca Dobrescu' })).toHaveCount(3)
})
