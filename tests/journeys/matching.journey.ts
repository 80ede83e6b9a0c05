/*
 * Takes a client through the automated matching, which ends either in a chat with a specialist or
 * in a likely cause with advice. The answers are kept in localStorage during the visit. The tests
 * check that a reload can resume them, and that they are gone after the result or an expired
 * login. Each test starts with `open`, which logs in before it goes to the questions.
 */
import type { Page } from '@playwright/test'
import { enterCredentials, expect, logIn, test } from './support'

/**
 * Without `exact`, a name also matches as a part and in any case: "Male" would find "Female" as
 * well, and the click would fail.
 */
const pick = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

const storedVisit = (page: Page) => page.evaluate(() => localStorage.getItem('automatedMatchingState'))

async function open(page: Page) {
  await logIn(page, 'client')
  // The login must be complete before the next address is opened, or leaving the page could cut it
  // off.
  await expect(page).toHaveURL('/customer')
  await page.goto('/customer/automated-matching')
  await pick(page, 'English')
}

async function setAge(page: Page, age: number) {
  await page.getByRole('slider').focus()
  // Each press counts as ten years: 30 takes three presses (0, 10, 20), and 35 would take four.
  // The result also depends on where the slider starts.
  for (let year = 0; year < age; year += 10) await page.keyboard.press('PageUp')
  await pick(page, 'Next')
}

test('a client answers questions, resumes them after a reload, and is matched with a specialist', async ({
  page,
}) => {
  await open(page)
  for (const answer of ['Wellbeing', 'Psychological wellbeing', 'Female']) await pick(page, answer)
  await setAge(page, 30)
  await pick(page, 'Some months')
  await page
    .getByRole('textbox', { name: /\d characters/ })
    .fill('I lie awake most nights and can hardly work the next day.')
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'How long' })).toBeVisible()

  await page.reload()
  await pick(page, 'Yes')
  await pick(page, 'Some months')
  // The text was typed before but never submitted, so it is entered again.
  await page.getByRole('textbox').fill('I lie awake most nights and can hardly work the next day.')
  await pick(page, 'Get match')
  await expect(page.getByText('we recommend the following Specialist')).toBeVisible()
  await expect(page).toHaveURL('/customer/messages/chat-page/2002')
  await expect(page.getByRole('log')).toContainText('Hello, I am Ilinca.')
  // Back from the chat must lead to the list of messages, not into the finished questions.
  await page.goBack()
  await expect(page).toHaveURL('/customer/messages')
  await expect(
    page
      .getByRole('main')
      .getByRole('button', { name: / - \d\d:\d\d/ })
      .first(),
  ).toContainText('Ilinca')
})

test('a client describes a symptom, and sees a likely cause and what may help', async ({ page }) => {
  await open(page)
  for (const answer of ['Medical', 'Male']) await pick(page, answer)
  // With a screen reader, a phone can't move the slider.
  await page.getByRole('spinbutton').fill('40')
  await pick(page, 'Next')
  await page.getByRole('textbox').fill('My head hurts')
  await pick(page, 'Continue')
  await page.getByRole('combobox').click()
  await page.getByRole('option', { name: 'Headache' }).click()
  await pick(page, 'Continue')
  for (const answer of ['It gets in my way', 'On one side']) await pick(page, answer)
  await expect(page.getByRole('heading', { name: 'Tension headache' })).toBeVisible()
  await expect(page.getByRole('link', { name: 'In an emergency, call 112' })).toBeVisible()
  await expect(page.getByRole('link', { name: 'Headaches that come back' })).toBeVisible()
  expect(await storedVisit(page)).toBeNull()
})

test('the answers are deleted when the login has expired, so the next user starts from the beginning', async ({
  page,
}) => {
  await open(page)
  for (const answer of ['Medical', 'Male']) await pick(page, answer)
  await expect(page.getByRole('slider')).toBeVisible()
  // This proves that something was stored. Otherwise the null at the end would say nothing.
  expect(await storedVisit(page)).toContain('GENDER')

  // These requests share the cookies of the page, so the session ends without the app being told.
  // It finds out when it reloads.
  await page.request.get('/Auth/logout')
  await page.reload()
  await enterCredentials(page, 'specialist')
  await expect(page).toHaveURL('/provider')
  expect(await storedVisit(page)).toBeNull()
})
