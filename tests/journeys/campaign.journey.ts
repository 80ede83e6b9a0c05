/*
 * Logs in as a company account, answers a questionnaire of 22 questions and then opens the details
 * of its results at a phone width and at a desktop width. The cards produced by the first half are
 * the input of the second, so the steps depend on their order.
 */
import { isAccessible } from './everyRoute/checks'
import { expect, logIn, sidewaysOverflow, test } from './support'

test("a company's employee answers its questionnaire, and can read the details of each result", async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 })
  const tst = (id: string) => page.locator(`[data-tst="${id}"]`)

  // Another self-assessment is opened first. Its questions must not show up in the company's questionnaire.
  await logIn(page, 'company')
  await page.getByRole('link', { name: 'Test yourself' }).first().click()
  await tst('INSOMNIA').click()
  await expect(tst('START_TEST')).toBeVisible()

  await page.getByRole('link', { name: 'How are you, all around?' }).click()
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Orvia Veltora evaluates your wellbeing')
  await page.getByRole('button', { name: 'Start the evaluation' }).first().click()
  for (let question = 1; question <= 22; question++) {
    // The number is awaited before the answer, so that no click lands on the previous question
    // while the next one is still being shown.
    await expect(tst('CURRENT_QUESTION')).toHaveText(String(question))
    await tst('RESPONSE_3').click()
  }
  const cards = page.getByRole('article').filter({ hasText: 'Learn more' })
  await expect(cards).toHaveCount(11)

  for (const width of [390, 1440]) {
    await page.setViewportSize({ width, height: 900 })
    expect(await sidewaysOverflow(page)).toBe(0)
    await expect.poll(() => isAccessible(page)).toEqual([])
    // `nth` counts from 0, so this opens the second card. The details have to be closed at the end
    // of the pass, or they would cover the cards at the next width.
    await cards.nth(1).click()
    const details = page.getByRole('dialog', { name: 'Worry details' })
    for (const kind of ['.product-card', '.content-card'])
      await expect(details.locator(kind).first()).toBeVisible()
    await expect.poll(() => isAccessible(page)).toEqual([])
    await details.getByRole('button', { name: 'Next' }).first().click()
    await expect(page.getByRole('dialog', { name: 'Low mood details' })).toBeVisible()
    await tst('RESULT_DETAILS_CLOSE').click()
    await expect(page.getByRole('dialog')).toBeHidden()
  }
})
