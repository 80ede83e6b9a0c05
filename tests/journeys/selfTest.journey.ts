/*
 * Two journeys take self-assessments, one on a phone with corrections and failed requests, the
 * other with the keyboard alone. `answer` first waits for the expected question and then chooses
 * an option, so each call also checks that the previous answer led on to the right question. The
 * expected scores at the end depend on every answer before them: changing one option in a journey
 * can change its score.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, failNext, logIn, test } from './support'

const save = '/api/assessment/respondent/save*'
const tst = (page: Page, id: string) => page.locator(`[data-tst="${id}"]`)
const onQuestion = (page: Page, number: number) =>
  expect(page.getByText(`Question ${number}`, { exact: true })).toBeVisible()

/**
 * Options are counted from 0. Waiting for the question first prevents a click on the same option
 * of the previous question, which may still be on the screen.
 */
async function answer(page: Page, question: number, option: number) {
  await onQuestion(page, question)
  await tst(page, `RESPONSE_${option}`).first().click()
}

test('a self-assessment counts the latest answers, and its result is there after a reload and in the history', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 })
  await logIn(page, 'client')
  await page.locator('.page-header__burger').click()
  await page.locator('.burger-menu-logged-in').getByText('Test yourself').click()
  await tst(page, 'PHQ9').click()
  await tst(page, 'START_TEST').click()

  await answer(page, 1, 3)
  await page.locator('.follow-up').getByRole('button', { name: 'Not yet' }).click()
  await answer(page, 2, 2)
  await onQuestion(page, 3)
  // The journey goes back twice, first with the browser and then with the page's own button. Both
  // must lead to the previous question.
  await page.goBack()
  await onQuestion(page, 2)
  await page.getByRole('button', { name: 'Back', exact: true }).click()

  // The first answer is now "Bright". So the extra question that followed "Dark" isn't asked again, and doesn't count.
  await answer(page, 1, 0)
  await page.getByRole('button', { name: 'Continue' }).click()
  await answer(page, 2, 1)
  await failNext(page, save)
  // This answer isn't saved. Question 3 therefore stays open, and the loop below answers it again
  // with option 1 instead of 4.
  await answer(page, 3, 4)
  await expect(page.getByText('This request was told to fail')).toBeVisible()
  for (const question of [3, 4, 5]) await answer(page, question, 1)
  await answer(page, 6, 1)
  await page.getByLabel('What was it?').fill('A new town')
  await page.keyboard.press('Enter')
  await page.getByRole('switch', { name: 'I would like to talk' }).click()
  await page.locator('.follow-up').getByRole('button', { name: 'Continue' }).click()

  // The heading gets the focus, so that screen readers announce the result.
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused()
  const score = tst(page, 'TEST_RESULT_PHQ9')
  await expect(score).toHaveText('7 / 22')
  // The first attempt to load the result after the reload fails, so the score must come from the
  // repeated request.
  await failNext(page, '/api/assessment/respondent/*')
  await page.reload()
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(score).toHaveText('7 / 22')

  await page.getByRole('button', { name: 'View history' }).click()
  const scores = page.getByRole('row', { name: 'Mood' }).getByRole('cell')
  // The texts must match in number and order. The last one, "7 / 22", is the result of this test.
  await expect(scores).toHaveText([16, 13, 9, 6, 3, 7].map((sum) => `${sum} / 22`))
})

test('every kind of question can be answered with the keyboard alone', async ({ page }) => {
  const { keyboard } = page
  const button = (name: string) => page.getByRole('button', { name })
  // Presses Tab at least once, even if the target already has the focus. If Tab never reaches the
  // target, only the test's timeout ends the loop.
  async function tabTo(target: Locator) {
    do await keyboard.press('Tab')
    while (!(await target.evaluate((element) => element === document.activeElement)))
  }
  // `question` is the number of the question that must come next, not of the one just answered.
  async function goOn(question: number) {
    await tabTo(button('Continue'))
    await keyboard.press('Enter')
    await onQuestion(page, question)
  }

  await logIn(page, 'client')
  // Waits until the login has led to the tests, because opening another address earlier could
  // interrupt it.
  await expect(tst(page, 'PHQ9')).toBeVisible()
  await page.goto('/customer/tests/burnout')
  await tabTo(tst(page, 'START_TEST'))
  await keyboard.press('Enter')

  const picker = page.locator('.picker-field input')
  // Among the days, only the one with `tabindex="0"` can be reached with Tab.
  const chosenDay = page.locator('.q-date__calendar-item [tabindex="0"]')
  for (const [question, choice] of [
    [1, button('2001')],
    [2, chosenDay],
  ] as const) {
    await tabTo(picker)
    await keyboard.press('Space')
    await tabTo(choice)
    await keyboard.press('Enter')
    // When the picker closes, the focus must return to its field. Otherwise a keyboard user would
    // lose their place.
    await expect(picker).toBeFocused()
    if (question === 1) await expect(picker).toHaveValue('2001')
    await goOn(question + 1)
  }
  for (const question of [3, 4]) {
    await tabTo(page.getByRole('combobox'))
    // Enter opens the list, the arrow moves to an option, and the second Enter chooses it.
    for (const key of ['Enter', 'ArrowDown', 'Enter']) await keyboard.press(key)
    await goOn(question + 1)
  }
  await tabTo(page.getByRole('slider'))
  await keyboard.press('ArrowRight')
  await goOn(6)
  // These questions need no "Continue": choosing an option leads on, and after question 8 to the
  // result.
  for (const question of [6, 7, 8]) {
    await onQuestion(page, question)
    await tabTo(tst(page, 'RESPONSE_0'))
    await keyboard.press('Space')
  }
  // The score consists of 2 for the slider, and 4 for never being proud. All other answers count 0.
  await expect(tst(page, 'TEST_RESULT_BURNOUT')).toHaveText('6 / 28')
})
