/*
 * Takes a specialist and a client, each in a browser context of their own, from sign-up to a paid
 * video session with an invoice and a review. The steps depend on one another: the specialist's
 * hours must be saved before the client can book, the booked session is moved to the present so
 * that both can join, and only after the call does the client rate it. The pages carry the state
 * from step to step, so each helper starts where the previous one left its page.
 */
import type { Browser, Page } from '@playwright/test'
import { answerProvider, expectOutcome, giveStars } from './booking/steps'
import * as signUp from './signUpSteps'
import { download, expect, test } from './support'
import { partnerPicture, press } from './video/support'

// A trace would film every frame of the call.
test.use({ trace: 'off' })

/**
 * The price differs from the default of 150 entered at sign-up. The review is written after the
 * call and looked for again at the end of the test.
 */
const [price, review] = ['180', 'She listened, and I slept that night.']

/**
 * A context has its own cookies and storage, so the two people can be signed in at the same time.
 * The caller must close it.
 */
async function open(browser: Browser): Promise<Page> {
  const context = await browser.newContext({ permissions: ['camera', 'microphone'] })
  const page = await context.newPage()
  await page.goto('/')
  return page
}

/**
 * Creating the account doesn't sign the specialist in, so this ends with a login using the same
 * email address. `setHoursAndPrice` needs that signed-in page.
 */
async function becomeSpecialist(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Create a Specialist account' }).click()
  await signUp.fillInSignUp(page, 'irina@example.com')
  await press(page, 'Create account')
  await page.getByRole('alert').getByRole('button', { name: 'Continue' }).click()

  const wizard = signUp.wizard(page)
  await wizard.getByRole('checkbox').check()
  await signUp.nextTo(page, 'Personal')
  await signUp.fillInPerson(page, 'Irina', 'Vale')
  await signUp.nextTo(page, 'About me')
  await wizard.getByLabel('Description').fill('I work with people who sleep badly.')
  await signUp.nextTo(page, 'Professional')
  await signUp.choose(page, 'Domain', 'Coaching')
  await signUp.choose(page, 'Main Specialty', 'Life coaching')
  // Nothing is filled in on the steps before Settings, where the loop ends and the price is
  // required by this journey. The titles must keep the wizard's order.
  for (const title of ['Education', 'Licenses', 'Membership', 'Documents', 'Settings'])
    await signUp.nextTo(page, title)
  await wizard.getByRole('textbox', { name: 'Default price/session' }).fill('150')
  await signUp.nextTo(page, 'Billing info')
  await signUp.fillInBilling(page, 'Irina Vale SRL')
  await signUp.wizardNext(page).click()

  await expect(page.getByText('Your specialist account is ready.')).toBeVisible()
  await page.getByLabel('Email address').fill('irina@example.com')
  await press(page, 'Continue')
  await page.getByRole('textbox', { name: 'Password' }).fill(signUp.newPassword)
  await press(page, 'Continue')
}

async function setHoursAndPrice(page: Page): Promise<void> {
  await openMenu(page, 'My profile')
  await page.getByText('Availability', { exact: true }).click()
  const day = page.getByRole('group', { name: 'Wednesday' })
  await day.getByRole('checkbox').check()
  await day.getByLabel('Price').fill(price)
  await press(page, 'Save changes')
  // The client looks for the specialist once this has resolved, so it must not resolve before the
  // hours are saved.
  await expect(page.getByText('Information saved successfully!')).toBeVisible()
}

async function becomeClient(page: Page): Promise<void> {
  await page.getByText('Create one').click()
  await signUp.fillInSignUp(page, 'dan@example.com')
  await press(page, 'Create account')
  const slides = page.getByRole('dialog')
  // Presses Next five times, for slides 1 to 5. The choices come after that.
  for (let slide = 1; slide < 6; slide++) await press(page, 'Next')
  for (const choice of ['Coaching', 'Video sessions', 'Get started'])
    await slides.getByRole('button', { name: choice }).click()
  await expect(slides).toBeHidden()
}

async function openMenu(page: Page, entry: string): Promise<void> {
  await press(page, 'Menu')
  await page.getByRole('link', { name: entry, exact: true }).click()
}

/**
 * Starts from the page's footer and ends on the specialist's entry. It runs twice: before the
 * first message, and to find the published review.
 */
async function findSpecialist(page: Page): Promise<void> {
  await page.getByRole('contentinfo').getByText('Find Specialists', { exact: true }).click()
  await press(page, 'Search by name')
  await page.getByLabel('Specialist name').fill('irina')
  await page.getByRole('dialog').getByText('Irina Vale').click()
}

async function write(page: Page, text: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Type a message' }).fill(text)
  await press(page, 'Send')
}

async function bookAndPay(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Book now' }).first().click()
  // The pattern accepts only buttons whose whole name is a time, such as 09:30. Which slot is
  // taken doesn't matter, because `startNow` moves the session.
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^\d\d:\d\d$/ })
    .last()
    .click()
  await press(page, 'Confirm')

  // More than one section has a button called Save changes, so each step is limited to the section
  // with the given text.
  const section = (name: string) => page.locator('section').filter({ hasText: name })
  await section('Your information').getByLabel('First Name').fill('Dan')
  await section('Your information').getByLabel('Last Name').fill('Petru')
  await section('Your information').getByRole('button', { name: 'Save changes' }).click()
  const billing = section('Billing information')
  await billing.getByText('Get data from my profile').click()
  await signUp.choose(page, 'Country *', 'Albania')
  for (const [name, text] of Object.entries({ State: 'Durrës', City: 'Durrës', Address: 'Rruga e Detit 1' }))
    await billing.getByRole('textbox', { name }).fill(text)
  await billing.getByRole('button', { name: 'Save changes' }).click()
  await page.getByTestId('ACCEPT_TERMS').getByRole('checkbox').check()
  await press(page, 'Create booking')
  await answerProvider(page, 'Pay')
  await expectOutcome(page, 'success')
}

/** Moves the start of the booked session to now, with a button on the local back end's page. */
async function startNow(browser: Browser): Promise<void> {
  // This page gets a context of its own, apart from both people's sessions, and closing the page
  // closes that context too.
  const local = await browser.newPage()
  await local.goto('/_local')
  // The entry is found by both full names, so the client must have saved the name Dan Petru while
  // booking.
  await local
    .getByRole('listitem')
    .filter({ hasText: 'Irina Vale and Dan Petru' })
    .getByRole('button', { name: 'It starts now' })
    .click()
  await local.close()
}

async function meet(specialist: Page, client: Page): Promise<void> {
  await press(client, 'Join now')
  await specialist.getByRole('alert').getByRole('button', { name: 'Join' }).click()
  // On a busy machine, the first picture takes longer.
  for (const page of [specialist, client]) await expect(partnerPicture(page)).toBeVisible({ timeout: 30_000 })
  // The specialist ends the call and confirms, then the client confirms on their own page, where
  // `rate` goes on.
  await press(specialist, 'End')
  await press(specialist, 'Yes')
  await press(client, 'Yes')
  await press(specialist, 'Save')
}

async function rate(page: Page): Promise<void> {
  await giveStars(page, [5, 5, 5, 5])
  await page.getByLabel('Add a review').fill(review)
  await press(page, 'Save')
  await press(page, 'Save & Close')
  await expect(page.getByText('How likely are you to recommend Orvia')).toBeVisible()
  await press(page, 'Close')
}

/**
 * Returns the file's name and the invoice number printed in it, or undefined in place of a number
 * that isn't found. Latin-1 turns every byte into one character, so the PDF's binary parts can't
 * disturb the search. A PDF writes text in parentheses, hence a match such as (Invoice NV0001).
 * The click on the article expects exactly one invoice in the list.
 */
async function downloadInvoice(page: Page, entry: string) {
  await openMenu(page, 'Invoices')
  await page.getByRole('article').click()
  const { name, bytes } = await download(page, page.getByRole('menuitem', { name: entry }))
  return [name, /\(Invoice \w+\)/.exec(bytes.toString('latin1'))?.[0]]
}

test('a new specialist and a new client sign up, chat, meet in a paid session, and get an invoice and a review', async ({
  browser,
}) => {
  // Triples the time limit, as the whole journey is a single test.
  test.slow()
  const [specialist, client] = await Promise.all([open(browser), open(browser)])
  await Promise.all([
    becomeSpecialist(specialist).then(() => setHoursAndPrice(specialist)),
    becomeClient(client),
  ])

  await findSpecialist(client)
  await press(client, 'Messages: Irina Vale')
  await write(client, 'Do you work with people on night shifts?')
  await specialist.getByRole('banner').getByRole('link', { name: 'Messages' }).click()
  await specialist.getByRole('main').getByRole('button', { name: 'dan' }).click()
  await write(specialist, 'Yes, I do.')
  await expect(client.getByRole('log')).toContainText('Yes, I do.')
  await press(client, 'Messages: Irina Vale')

  await bookAndPay(client)
  await press(client, 'Go to your dashboard')
  // The first name was entered during booking, so the greeting shows that it was saved.
  await expect(client.getByText('Hello, Dan ')).toBeVisible()

  await startNow(browser)
  await meet(specialist, client)
  await rate(client)

  const invoice = await downloadInvoice(specialist, 'Invoice')
  expect(invoice).toEqual([expect.stringMatching(/\.pdf$/), '(Invoice NV0001)'])
  // Both people must get the same file name and the same invoice number.
  expect(await downloadInvoice(client, 'Specialist Invoice')).toEqual(invoice)

  await findSpecialist(client)
  await expect(client.getByText(review)).toBeVisible()
  // Contexts opened by hand aren't closed by the page fixture.
  for (const page of [specialist, client]) await page.context().close()
})
