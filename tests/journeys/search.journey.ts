/*
 * These journeys search for specialists, in the customer's area and on the public website. They
 * cover loading more cards while scrolling, filters, the search by name, a failed request and the
 * return from a profile. Cards and their placeholders share the class `specialist-card`, so a test
 * that counts results looks for cards with a heading. Several tests compare the position or the
 * height before and after a change, which is why they set the size of the screen themselves.
 */
import { expect, failNext, logIn, test } from './support'

test('a client scrolls through all specialists, filters them, and finds the same list after Back', async ({
  page,
}) => {
  await logIn(page, 'client')
  await page.getByRole('link', { name: 'Find Specialists', exact: true }).click()

  const cards = page.locator('.specialist-card', { has: page.getByRole('heading') })
  await expect(cards.first()).toContainText('Andrei Munteanu')
  // Each attempt scrolls further and then waits only 200 ms for the 24 cards. So a failed attempt
  // soon leads to the next turn of the wheel, which loads more.
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(cards).toHaveCount(24, { timeout: 200 })
  }).toPass({ intervals: [50] })

  await page.getByRole('button', { name: 'Back to top' }).click()
  await page.getByRole('combobox', { name: 'Domain' }).click()
  await page.getByRole('option', { name: 'Psychological wellbeing' }).click()
  await expect(page.getByText('9 specialists')).toBeVisible()

  await page.getByRole('button', { name: 'Filters' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('combobox', { name: 'Speciality' }).fill('couples')
  await page.getByRole('option', { name: 'Couples therapy' }).click()
  await dialog.getByRole('button', { name: 'Show 2 specialists' }).click()
  await expect(cards).toHaveCount(2)

  await cards.filter({ hasText: 'Elena Voicu' }).getByRole('link', { name: 'View profile' }).click()
  await expect(page).toHaveURL(/\/customer\/a\/elena-voicu/)
  await page.goBack()
  // Both the filter and its two results must survive the visit to the profile.
  await expect(page.getByRole('button', { name: '1 filter' })).toBeVisible()
  await expect(cards).toHaveCount(2)

  await page.getByRole('button', { name: 'Search by name' }).click()
  await page.getByRole('searchbox', { name: 'Specialist name' }).fill('zsofia')
  const found = page.getByRole('dialog').getByRole('link', { name: 'Zsófia Kertész' })
  await found.waitFor()
  // A single Tab must lead from the search field to the result.
  await page.keyboard.press('Tab')
  await expect(found).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('heading', { name: 'Zsófia Kertész' })).toBeVisible()
})

test('whoever has scrolled on sees the start of the list again after a change of the filters', async ({
  page,
  website,
}) => {
  await page.goto(`${website}/en/help-store-search`)
  const cards = page.locator('.specialist-card', { has: page.getByRole('heading') })
  const dialog = page.getByRole('dialog')
  // Unlike a user's click, Playwright's `click` would scroll the page, because the button is sticky.
  const click = (name: string) => page.getByRole('button', { name }).dispatchEvent('click')

  // Opening and closing the dialog without a change must keep the fifth card in view. Only the
  // change below may bring back the start.
  await cards.nth(4).scrollIntoViewIfNeeded()
  await click('Filters')
  await dialog.getByRole('button', { name: 'Close' }).click()
  await expect(dialog).toBeHidden()
  await expect(cards.nth(4)).toBeInViewport()

  await click('Filters')
  await dialog.getByRole('checkbox').first().click()
  await dialog.getByRole('button', { name: /^Show/ }).click()
  await expect(cards.first()).toBeInViewport({ ratio: 0.5 })

  // The same is checked on a wide screen, where the filter opens in a menu. The low height makes
  // sure that the sixth card needs scrolling.
  await page.setViewportSize({ width: 1440, height: 500 })
  await page.goto(`${website}/en/help-store-search`)
  await cards.nth(5).scrollIntoViewIfNeeded()
  await click('Minimum rating')
  await page.locator('.q-menu').getByRole('checkbox').first().click()
  await click('Apply')
  await expect(page.getByRole('button', { name: '5 Stars' })).toBeVisible()
  await expect(cards.first()).toBeInViewport({ ratio: 0.5 })
})

test('a search that fails can be tried again', async ({ page }) => {
  await logIn(page, 'client')
  // The failure is prepared before the click that starts the search.
  await failNext(page, '/api/helpstore/v1/specialists')
  await page.getByRole('link', { name: 'Find Specialists', exact: true }).click()
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(page.getByRole('heading', { name: 'Andrei Munteanu' })).toBeVisible()
})

test('a specialist’s card has the same height as its placeholder', async ({ page }) => {
  const card = page.locator('.specialist-card').first()
  const height = () => card.evaluate((found) => found.getBoundingClientRect().height)
  // Does nothing until the route below has caught the request and put its `resolve` here. A call
  // before that would leave the request waiting.
  let answer = () => {}
  await page.route(/helpstore.*\/specialists\?/, async (route) => {
    await new Promise<void>((resolve) => (answer = resolve))
    await route.continue()
  })

  await logIn(page, 'client')
  await page.getByRole('link', { name: 'Find Specialists', exact: true }).click()
  await expect(card).toBeVisible()
  // The reply is still held back, so this is the height of the placeholder.
  const held = await height()
  answer()
  await expect(card).toContainText('320 RON')
  // With a precision of 0 digits, the heights may differ by less than half a pixel.
  expect(await height()).toBeCloseTo(held, 0)
})

test('after Back, the specialist whose profile was open is still in view', async ({ page, website }) => {
  await page.setViewportSize({ width: 390, height: 844 })
  await page.goto(`${website}/en/help-store-search`)
  const card = page.locator('.specialist-card', { hasText: 'Mateo Ferrer' })
  await card.getByRole('link', { name: 'View profile' }).click()
  await expect(page.getByRole('heading', { name: 'Mateo Ferrer', level: 1 })).toBeVisible()

  await page.goBack()
  await expect(card).toBeInViewport()
  // The position is checked again once all placeholders are gone, because replacing them could
  // still move the card.
  await expect(page.locator('.specialist-card[aria-hidden]')).toHaveCount(0)
  await expect(card).toBeInViewport()
})
