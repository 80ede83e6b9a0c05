/*
 * Checks the website's pages for clinics, doctors, companies and a book offer. The first two tests
 * follow a visitor's path through menus, buttons and links to a form or another page, and one
 * message is traced to the local page that lists it. The last test compares computed colours,
 * because a checkbox can be ticked without the tick being seen.
 */
import { expect, failNext, test } from './support'

test('the page for clinics sends a question, and the page for doctors leads to the sign-up', async ({
  page,
  website,
}) => {
  await page.goto(`${website}/en/clinics`)
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('link', { name: 'FAQ' }).click()
  await page.getByRole('button', { name: 'Is Orvia GDPR compliant?' }).click()
  await expect(page.getByRole('paragraph').filter({ hasText: 'Only the doctors whom' })).toBeVisible()

  await page.getByRole('button', { name: 'Contact us' }).click()
  const form = page.locator('#faq form')
  await form.getByLabel('Full name').fill('Clara Ionescu')
  await form.getByLabel('Email address').fill('clara@clinic.example')
  // The list of checkboxes is taken without waiting. The fields filled in above ensure that the
  // form is there by then.
  for (const box of await form.getByRole('checkbox').all()) await box.click()
  await form.getByLabel('Please add your message').fill('Do you work with dentists?')
  await failNext(page, '/rest/v2/public/contact')
  await form.getByRole('button', { name: 'Send message' }).click()
  await expect(page.getByRole('alert')).toBeVisible()
  // Nothing is entered again, so the form must have kept its contents after the failed request.
  await form.getByRole('button', { name: 'Send message' }).click()
  await expect(page.getByText('Message sent successfully!')).toBeVisible()

  await page.goto('/_local')
  // The success message alone wouldn't prove that the question's text has arrived.
  await expect(page.getByText('Do you work with dentists?')).toBeVisible()

  await page.goto(`${website}/en/doctors`)
  await page.getByRole('button', { name: 'Create Specialist account' }).click()
  await expect(page).toHaveURL(`${website}/en/signup-specialist`)
})

test('the page for companies leads to a form for a call, and to the wellbeing assessment', async ({
  page,
  website,
}) => {
  await page.goto(`${website}/ro/corporate`)
  await page.getByRole('heading', { name: 'Pentru angajați' }).scrollIntoViewIfNeeded()
  await page.getByRole('button', { name: 'Programați un apel' }).last().click()
  // The heading must be on the screen, so the button has to scroll to the form.
  await expect(page.getByRole('heading', { name: 'Să vorbim despre oamenii dvs.' })).toBeInViewport()

  await page.getByRole('link', { name: 'Aflați mai multe' }).click()
  await expect(page).toHaveURL(`${website}/ro/veltora`)
})

test('the tick of a checkbox is visible on the page that offers a book', async ({ page, website }) => {
  await page.goto(`${website}/en/organizational-wellbeing`)
  const box = page.locator('.contact-lps__form').getByRole('checkbox').first()
  await box.click()
  const colours = () =>
    box.evaluate((element) => {
      const styleOf = (part: string) => getComputedStyle(element.querySelector(`.q-checkbox__${part}`)!)
      return [styleOf('bg').backgroundColor, styleOf('svg').color]
    })
  // The set has two members if the tick and its background differ, and one if both are, say,
  // white. The check is repeated because the colours may still be changing after the click.
  await expect.poll(async () => new Set(await colours()).size).toBe(2)
})
