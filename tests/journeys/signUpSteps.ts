/*
 * Holds the form-filling steps that sign-up tests share, for the short sign-up form and for the
 * longer wizard. The small helpers `choose` and `fill` find fields by their visible labels, and
 * the functions for a person and for billing combine them with a common address. Nearly every step
 * that changes the page waits for its effect, so that callers can go straight on.
 */
import type { Page } from '@playwright/test'
import { expect } from './support'

export const newPassword = 'Calm-river-8'

/**
 * Fills in the sign-up form, and waits until the email address has been checked. Before that, the button can't be
 * pressed.
 */
export async function fillInSignUp(page: Page, email: string): Promise<void> {
  // Both waits are registered before anything is typed, because the replies can arrive while the
  // password is still being filled in. They are awaited further down.
  const checks = [/public\/check$/, /check-email/].map((address) => page.waitForResponse(address))
  await page.getByTestId('SIGNUP_EMAIL').fill(email)
  await page.getByTestId('SIGNUP_PASSWORD').fill(newPassword)
  await page.getByRole('checkbox').check()
  await Promise.all(checks)
  // A reply may have arrived before the form has dealt with it; the button is ready once its
  // spinner is gone.
  await expect(page.getByTestId('BTN_SIGNUP').locator('.q-spinner')).toBeHidden()
}

export async function choose(page: Page, label: string, option: string): Promise<void> {
  await page.getByRole('combobox', { name: label }).click()
  await page.getByRole('option', { name: option, exact: true }).click()
  // Waits for the list to close, so that the next `choose` can't find options of the old one.
  await expect(page.getByRole('listbox')).toBeHidden()
}

export async function fill(page: Page, fields: Record<string, string>): Promise<void> {
  // Labels match by part of their text, so `first` settles the case in which several fields fit.
  for (const [name, text] of Object.entries(fields))
    await page.getByRole('textbox', { name }).first().fill(text)
}

/** The dialog in which a client becomes a specialist. */
export const wizard = (page: Page) => page.locator('.specialist-wizard')

export const wizardNext = (page: Page) => wizard(page).getByRole('button', { name: 'Next', exact: true })

/**
 * Checking the new title before returning keeps the caller from filling in fields of the step that
 * is being left.
 */
export async function nextTo(page: Page, title: string): Promise<void> {
  await wizardNext(page).click()
  await expect(wizard(page).locator('.pemix-modal__title')).toHaveText(title)
}

async function fillInAddress(page: Page): Promise<void> {
  // The list of all countries is too long to show Romania before its name is typed.
  await page.getByRole('combobox', { name: 'Country *' }).fill('Romania')
  await page.getByRole('option', { name: 'Romania', exact: true }).click()
  await choose(page, 'State', 'Alba')
  await fill(page, { City: 'Blaj', 'Address *': 'Strada Nouă 4', ZIP: '515400' })
}

export async function fillInPerson(page: Page, name: string, surname: string): Promise<void> {
  // Inside the loop, `name` is the option to type and pick, first "Europe" and then "Oslo". It
  // hides the parameter, which is the person's first name again below.
  for (const [id, name] of Object.entries({ USER_TIMEZONE_COUNTRY: 'Europe', USER_TIMEZONE_CITY: 'Oslo' })) {
    await page.locator(`input[data-tst="${id}"]`).fill(name)
    await page.getByRole('option', { name, exact: true }).click()
  }
  await page.getByTestId('USER_NAME').fill(name)
  await page.getByTestId('USER_SURNAME').fill(surname)
  await fillInAddress(page)
  await choose(page, 'Gender', 'Female')
  await pickBirthday(page)
}

export async function fillInBilling(page: Page, company: string): Promise<void> {
  await fill(page, { Company: company, 'Tax ID': 'RO123', 'Registration number': 'J12/3/2024' })
  await fillInAddress(page)
  await fill(page, { 'Invoice code': 'NV', 'Invoice number': '0000' })
  await choose(page, 'Currency', 'RON')
  await fill(page, { 'Bank account': 'RO49LOCL0001', 'Bank name': 'Banca Locală' })
}

/** Picks 1 March 1994. */
export async function pickBirthday(page: Page): Promise<void> {
  await page.getByTestId('USER_BIRTH_DATE').click()
  // The picker is walked from year to month to day. The pattern needs a space after the 1, so it
  // matches the first of the month but not the 11th or the 21st.
  for (const part of ['1994', 'Mar', /^1 /]) await page.getByRole('button', { name: part }).click()
}
