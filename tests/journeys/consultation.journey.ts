/*
 * Follows a health record between a doctor's page and a client's page: the doctor writes a report
 * and a prescription, and the client reads, downloads and prints them. The steps share both pages
 * and the stored record, so they can't run alone or in another order. For example, a diagnosis
 * typed into the report turns up as a checkbox in the prescription. Dialogs can lie on top of each
 * other, which is why some lookups take the last match.
 */
import type { Page } from '@playwright/test'
import { chooseEntry, expect, sidewaysOverflow } from './support'
import { arrive, test } from './twoUsers'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click()
const heading = (page: Page) => page.getByRole('dialog').getByRole('heading', { level: 2 })
const drugs = (page: Page) => page.getByRole('dialog').getByRole('article')

async function openRecord(page: Page, row: string) {
  await page
    .getByRole('button', { name: `Actions: ${row}` })
    .first()
    .click()
  await chooseEntry(page, 'Health Record')
}

/** Saves the uppermost dialog. After that, `dialogsLeft` dialogs must still be open. */
async function save(page: Page, dialogsLeft: number) {
  // With a treatment open above the record there are two Save buttons, and the one of the
  // uppermost dialog comes last.
  await button(page, 'Save').last().click()
  // A closed dialog also removes its notices, but only when its `.q-dialog` disappears a moment later.
  await expect(page.locator('.q-dialog')).toHaveCount(dialogsLeft)
}

/**
 * Fills a field, presses Enter, and returns the field in its later form. It is a text box before
 * the search and is looked up as a combobox afterwards, so callers can wait for that change.
 */
async function search(page: Page, field: string, text: string) {
  await page.getByRole('textbox', { name: field }).fill(text)
  await page.keyboard.press('Enter')
  return page.getByRole('combobox', { name: field })
}

async function expectPdf(page: Page, name: string) {
  // The wait begins before the click and is awaited after it, so that a quick download isn't
  // missed.
  const download = page.waitForEvent('download')
  await button(page, name).click()
  expect((await download).suggestedFilename()).toMatch(/^medical-file-\d+\.pdf$/)
}

test('a doctor writes notes and a prescription, and the client reads them', async ({
  page: doctor,
  other: client,
}) => {
  // Triples the time limit, because the steps below form a single test.
  test.slow()
  await Promise.all([
    arrive(doctor, 'specialist', '/provider/appointments'),
    arrive(client, 'client', '/customer/medical-file'),
  ])

  await test.step('a script in a stored record isn’t added to the client’s page', async () => {
    await openRecord(client, 'Psychiatry')
    // Visible text proves that the stored record has been rendered. Without it, the search for
    // scripts would also pass on an empty dialog.
    await expect(client.getByText('Has slept badly')).toBeVisible()
    await expect(heading(client)).toHaveText('Health Record')
    await expect(client.getByRole('dialog').locator('script, [onerror]')).toHaveCount(0)
    await button(client, 'Close').click()
  })

  await test.step('the doctor writes the report', async () => {
    await openRecord(doctor, 'Office visit')
    await expect(heading(doctor)).toHaveText('Health Record - Maya Lindqvist')
    const history = doctor.getByRole('textbox', { name: 'History' })
    await history.fill('Restless for a month')
    await history.press('ArrowLeft')
    await heading(doctor).click()
    // A double click near the start selects the first word, so the link covers "Restless" and not
    // the whole sentence.
    await history.dblclick({ position: { x: 30, y: 24 } })
    await button(doctor, 'Hyperlink').click()
    await doctor.getByRole('textbox', { name: 'URL' }).fill('https://sleep.example')
    await doctor.keyboard.press('Enter')
    await expect(history.getByRole('link')).toHaveText('Restless')
    await openTab(doctor, 'Diagnoses')
    await doctor.locator('.q-select', { hasText: 'Diagnoses' }).click()
    await doctor.getByRole('option', { name: 'Panic disorder' }).click()
    await doctor.getByRole('textbox', { name: 'Other diagnoses' }).fill('Fear of flying')
    expect(await sidewaysOverflow(doctor)).toBe(0)
  })

  await test.step('the doctor prescribes a drug from the list and one by hand', async () => {
    await openTab(doctor, 'Prescription')
    // This takes the diagnosis typed by hand out of the prescription. The client later sees both
    // diagnoses, with "Panic disorder" as the one that is checked.
    await doctor.getByRole('checkbox', { name: 'Fear of flying' }).click()
    await button(doctor, 'Add treatment').click()
    // While a dialog opens, Quasar delays each change of the focus, which would then interrupt the typing.
    await expect(heading(doctor).last()).toBeFocused()
    // Enter is enough to settle these two fields: "sert" becomes Sertraline and "tab" becomes
    // Film-coated tablet in the client's view. The concentration is searched with an empty text
    // and then picked from the options.
    await expect(await search(doctor, 'DCI name', 'sert')).toBeAttached()
    await expect(await search(doctor, 'Pharma form', 'tab')).toBeAttached()
    await (await search(doctor, 'Concentration', '')).click()
    await doctor.getByRole('option', { name: '50 mg' }).click()
    await doctor.getByLabel('Schema').fill('One in the morning')
    // The dialog that remains is the health record, which lies below the one for the treatment.
    await save(doctor, 1)

    await button(doctor, 'Add treatment').click()
    await doctor.getByRole('radio', { name: 'Manual add' }).click()
    await doctor.getByRole('textbox', { name: 'Name *' }).fill('Camomile tea')
    await save(doctor, 1)
  })

  await test.step('nothing is lost if the connection fails while saving', async () => {
    // One request is aborted, so the first `save` must leave the dialog open with both drugs in
    // it, and the second gets through.
    await doctor.route('**/prescription/*', (route) => route.abort(), { times: 1 })
    await save(doctor, 1)
    await expect(doctor.getByRole('alert')).toContainText(/server/i)
    await expect(drugs(doctor)).toHaveCount(2)
    await save(doctor, 0)
  })

  await test.step('the doctor finds the record by the client’s name, and changes the report', async () => {
    await doctor.goto('/provider/medical-file')
    await doctor.getByLabel('Beneficiary Name').fill('maya')
    await button(doctor, 'Search').click()
    await expect(doctor.getByText('Paul Neagu')).toBeHidden()
    await openRecord(doctor, 'Maya Lindqvist')
    await expect(heading(doctor)).toHaveText('Health Record - Maya Lindqvist')
    await expect(doctor.getByRole('textbox', { name: 'History' })).toHaveText('Restless for a month')
    await doctor.getByRole('textbox', { name: 'History' }).fill('Restless for a year')
    await save(doctor, 0)
  })

  await test.step('the client finds the record with the filters, and reads the new version', async () => {
    await client.locator('.q-select', { hasText: 'Appointment type' }).click()
    await client.getByRole('option', { name: "At the Specialist's office" }).click()
    await button(client, 'Search').click()
    // The list must have been filtered before a record is opened, because `openRecord` takes the
    // first match and could otherwise open an online session.
    await expect(client.getByText('online', { exact: true })).toHaveCount(0)
    await openRecord(client, 'Psychiatry')
    await expect(client.getByText('Restless for a year')).toBeVisible()
    await expectPdf(client, 'Download report')

    await openTab(client, 'Prescription')
    // Given an array, `toHaveText` also compares the number of elements and their order.
    await expect(client.getByRole('checkbox')).toHaveText(['Panic disorder', 'Fear of flying'])
    await expect(client.getByRole('checkbox', { checked: true })).toHaveText('Panic disorder')
    await expect(drugs(client)).toHaveText([
      /Sertraline.*Film-coated tablet.*50 mg.*One in the morning/,
      'Camomile tea',
    ])
    await expect(button(client, 'Save')).toHaveCount(0)
    await expectPdf(client, 'Download prescription')

    // Sheets of 300 pixels make the record run over several pages, unless printing cuts it off
    // after the first. `latin1` turns each byte into one character, so the file can be searched as
    // text, and `\b` keeps `/Type /Pages` from being counted.
    const print = await client.pdf({ height: '300px' })
    expect(print.toString('latin1').match(/\/Type \/Page\b/g)!.length, 'sheets of paper').toBeGreaterThan(1)
  })
})
