import type { Page } from '@playwright/test'
import { expect, sidewaysOverflow } from './support'
import { arrive, test } from './twoWindows'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click()
const drugs = (page: Page) => page.getByRole('dialog').getByRole('article')

async function openRecord(page: Page, row: string) {
  await page
    .getByRole('button', { name: `Actions: ${row}` })
    .first()
    .click()
  await page.getByRole('menuitem', { name: 'Health Record' }).click()
}

/** In the uppermost dialog. */
async function save(page: Page, dialogsLeft: number) {
  await button(page, 'Save').last().click()
  await expect(page.locator('.pemix-modal')).toHaveCount(dialogsLeft)
}

async function search(page: Page, field: string, text: string) {
  await page.getByRole('textbox', { name: field }).fill(text)
  await page.keyboard.press('Enter')
  return page.getByRole('combobox', { name: field })
}

async function expectPdf(page: Page, name: string) {
  const download = page.waitForEvent('download')
  await button(page, name).click()
  expect((await download).suggestedFilename()).toMatch(/^medical-file-\d+\.pdf$/)
}

test('a doctor writes notes and a prescription, and the client reads them', async ({
  page: him,
  other: her,
}) => {
  test.slow()
  await Promise.all([
    arrive(him, 'specialist', '/provider/appointments'),
    arrive(her, 'client', '/customer/medical-file'),
  ])

  await test.step('a script in a stored record stays out of her page', async () => {
    await openRecord(her, 'Psychiatry')
    await expect(her.getByText('Has slept badly')).toBeVisible()
    await expect(her.getByRole('dialog').locator('script, [onerror]')).toHaveCount(0)
    await button(her, 'Close').click()
  })

  await test.step('he writes the report', async () => {
    await openRecord(him, 'Office visit')
    await him.getByRole('textbox', { name: 'History' }).fill('Restless for a month')
    await openTab(him, 'Diagnoses')
    await him.locator('.q-select', { hasText: 'Diagnoses' }).click()
    await him.getByRole('option', { name: 'Panic disorder' }).click()
    await him.getByRole('textbox', { name: 'Other diagnoses' }).fill('Fear of flying')
    expect(await sidewaysOverflow(him)).toBe(0)
  })

  await test.step('and a drug from the list, and one by hand', async () => {
    await openTab(him, 'Prescription')
    await him.getByRole('checkbox', { name: 'Fear of flying' }).click()
    await button(him, 'Add treatment').click()
    await expect(await search(him, 'DCI name', 'sert')).toBeAttached()
    await expect(await search(him, 'Pharma form', 'tab')).toBeAttached()
    await (await search(him, 'Concentration', '')).click()
    await him.getByRole('option', { name: '50 mg' }).click()
    await him.getByLabel('Schema').fill('One in the morning')
    await save(him, 1)

    await button(him, 'Add treatment').click()
    await him.getByRole('radio', { name: 'Manual add' }).click()
    await him.getByRole('textbox', { name: 'Name *' }).fill('Camomile tea')
    await save(him, 1)
  })

  await test.step('the connection is cut during Save, and nothing is lost', async () => {
    await him.route('**/prescription/*', (route) => route.abort(), { times: 1 })
    await save(him, 1)
    await expect(him.getByRole('alert')).toContainText(/server/i)
    await expect(drugs(him)).toHaveCount(2)
    await save(him, 0)
  })

  await test.step('he finds it by her name, and changes a word without visiting the prescription', async () => {
    await him.goto('/provider/medical-file')
    await him.getByLabel('Beneficiary Name').fill('maya')
    await button(him, 'Search').click()
    await expect(him.getByText('Paul Neagu')).toBeHidden()
    await openRecord(him, 'Maya Lindqvist')
    await expect(him.getByRole('textbox', { name: 'History' })).toHaveText('Restless for a month')
    await him.getByRole('textbox', { name: 'History' }).fill('Restless for a year')
    await save(him, 0)
  })

  await test.step('she finds it with the filters, and reads the same', async () => {
    await her.locator('.q-select', { hasText: 'Appointment type' }).click()
    await her.getByRole('option', { name: "At the Specialist's office" }).click()
    await button(her, 'Search').click()
    await expect(her.getByText('online', { exact: true })).toHaveCount(0)
    await openRecord(her, 'Psychiatry')
    await expect(her.getByText('Restless for a year')).toBeVisible()
    await expectPdf(her, 'Download report')

    await openTab(her, 'Prescription')
    await expect(her.getByRole('checkbox')).toHaveText(['Panic disorder', 'Fear of flying'])
    await expect(her.getByRole('checkbox', { checked: true })).toHaveText('Panic disorder')
    await expect(drugs(her)).toHaveText([
      /Sertraline.*Film-coated tablet.*50 mg.*One in the morning/,
      'Camomile tea',
    ])
    await expect(button(her, 'Save')).toHaveCount(0)
    await expectPdf(her, 'Download prescription')
  })
})
