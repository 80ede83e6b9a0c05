import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { expect, failNext, sentCodes } from './support'
import { arrive, test } from './twoWindows'

const openList = (page: Page, who: 'client' | 'specialist') =>
  arrive(page, who, `/${who === 'client' ? 'customer' : 'provider'}/appointments`)

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const card = (page: Page, title: string) => page.getByRole('article').filter({ hasText: title })

async function choose(page: Page, row: string, entry: string) {
  await button(page, `Actions: ${row}`).click()
  await page.getByRole('menuitem', { name: entry }).click()
}

async function closeWith(page: Page, name: string) {
  await button(page, name).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

test('a session at the office: notes and a file, then its code', async ({ page: her, other: him }) => {
  test.slow()
  await Promise.all([openList(her, 'client'), openList(him, 'specialist')])
  const bytes = Buffer.from([0, 255, 13, 10, 128])

  await test.step('he writes two notes and adds a file', async () => {
    await choose(him, 'Office visit', 'Add team notes')
    await him.getByRole('textbox', { name: 'My notes' }).evaluate((editor) => {
      const clipboardData = new DataTransfer()
      clipboardData.setData('text/html', '<b>Walk daily</b><img src="data:," onerror="document.title = 1">')
      editor.focus()
      editor.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
    })
    await expect(him.getByRole('textbox', { name: 'My notes' })).toHaveText('Walk daily')
    await expect(him.locator('[onerror]')).toHaveCount(0)
    await closeWith(him, 'Save')

    await choose(him, 'Office visit', 'Add private notes')
    await him.getByRole('textbox', { name: 'Private notes' }).fill('For my eyes')
    await closeWith(him, 'Save')

    await choose(him, 'Office visit', 'Add files')
    await him.getByRole('dialog').getByRole('button', { name: 'Add' }).click()
    await him.getByLabel('Name').fill('Exercises')
    await him.locator('[type=file]').setInputFiles({ name: 'walks.bin', mimeType: '', buffer: bytes })
    await closeWith(him, 'Save')
  })

  await test.step('she reads the shared note and the file, and not his own note', async () => {
    await choose(her, 'Office visit', 'Add team notes')
    await her.getByRole('tab', { name: "Specialist's notes" }).click()
    await expect(her.getByText('Walk daily')).toBeVisible()
    await closeWith(her, 'Close')

    await choose(her, 'Office visit', 'Add private notes')
    await expect(her.getByRole('textbox', { name: 'Private notes' })).toHaveText('')
    await closeWith(her, 'Close')

    await choose(her, 'Office visit', 'Add files')
    const download = her.waitForEvent('download')
    await choose(her, 'Exercises', 'Download')
    expect(await readFile(await (await download).path())).toEqual(bytes)
    await closeWith(her, 'Close')
  })

  await test.step('only her newest code closes it', async () => {
    await choose(her, 'Office visit', 'Regenerate Validation Code')
    await button(her, 'OK').click()
    await expect(her.getByText('Please send this code to your Specialist.')).toBeVisible()
    const [code] = await sentCodes(her)

    await choose(him, 'Office visit', 'Enter Validation Code')
    const field = him.getByPlaceholder('Enter the code that your client gave to you.')
    await field.fill('482916')
    await button(him, 'OK').click()
    await expect(him.getByText('The code 482916 does not match')).toBeVisible()
    await field.fill(code!)
    await closeWith(him, 'OK')
    for (const page of [him, her]) await expect(card(page, 'Office visit')).toContainText('CLOSED')
  })
})

test("the other's note neither runs nor covers the screen, and a tap on Join tells when it opens", async ({
  page,
}) => {
  await page.route('**/teamNotes', async (route) => {
    const json = await (await route.fetch()).json()
    json.teamTasks.comments += '<div style="position: fixed; inset: 0; z-index: 9999">Log in again</div>'
    await route.fulfill({ json })
  })
  await openList(page, 'client')
  await choose(page, 'Sleep review', 'Team notes')
  await page.getByRole('tab', { name: "Specialist's notes" }).click()
  await expect(page.getByText('Fill in the sleep diary')).toBeVisible()
  await expect(page.getByRole('dialog').locator('script, [onerror]')).toHaveCount(0)
  await closeWith(page, 'Close')

  await card(page, 'Follow-up').getByRole('button', { name: 'Join' }).click({ force: true })
  await expect(page.getByRole('alert').getByText('You can start the meeting 5 minutes before')).toBeVisible()
  await expect(page.getByRole('menu')).toHaveCount(0)
})

test("a rejected new time ends the appointment, and the phone's Back leads home", async ({ page }) => {
  const pressBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
  await openList(page, 'client')
  await card(page, 'Progress talk').getByRole('button', { name: 'Reschedule' }).click()
  await page.getByRole('menuitem', { name: 'Reject' }).click()
  await page.getByLabel('Reject appointment reson').fill('I am away')
  await pressBack()

  await failNext(page, '/rest/v2/appointment/moved-by-him/rejectNewTime')
  await button(page, 'Reject').click()
  await button(page, 'OK').click()
  await expect(page.getByText('Failed to send request')).toBeVisible()
  await expect(button(page, 'OK')).toBeHidden()
  await button(page, 'Reject').click()
  await closeWith(page, 'OK')
  await expect(card(page, 'Progress talk')).toContainText('CANCELED')
  await expect(page.getByRole('alert')).toHaveText([/new time rejected/])

  await button(page, 'Actions: Sleep review').click()
  await expect(page.getByRole('menuitem', { name: 'Add review' })).toBeInViewport()
  await expect.poll(async () => (await page.getByRole('alert').boundingBox())?.y).toBeLessThan(100)
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await pressBack()
  await expect(page).toHaveURL('/customer')
})

test("a group's participant is canceled in the table, and the filter outlives a tab switch", async ({
  page,
}) => {
  await page.setViewportSize({ width: 1440, height: 900 })
  await openList(page, 'specialist')
  // His own note holds a script too, and goes into the editor.
  await choose(page, 'Sleep review', 'Team notes')
  await expect(page.getByRole('textbox', { name: 'My notes' })).toContainText('Until next time')
  await expect(page.getByRole('dialog').locator('script, [onerror]')).toHaveCount(0)
  await closeWith(page, 'Close')

  await page.getByRole('combobox', { name: 'Customer' }).fill('alma')
  await page.getByRole('option', { name: 'Alma Rossi' }).click()
  await expect(page.getByText('Follow-up')).toBeHidden()

  await failNext(page, '/rest/v2/specialist/getAllAppointments')
  await button(page, 'View more: Mindful evenings').click()
  await expect(page.getByText('Failed to send request')).toBeVisible()
  await button(page, 'Retry').click()
  await expect(page.getByText('Failed to send request')).toBeHidden()
  await choose(page, 'Alma Rossi', 'Cancel Booking')
  await page.getByLabel('Cancel reason').fill('Flu & fever #2')
  await button(page, 'Cancel appointment').click()
  await closeWith(page, 'OK')
  await expect(page.getByRole('row', { name: /Alma Rossi/ }).last()).toContainText('CANCELED')

  await choose(page, 'Alma Rossi', 'Audit')
  await expect(page.getByRole('row', { name: /Andrei Munteanu.*CANCELED/ })).toContainText('Flu & fever #2')
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()

  await page.getByRole('tab', { name: 'Calendar' }).click()
  await expect(page.getByText('Weekly session').first()).toBeVisible()
  await page.getByRole('tab', { name: 'List' }).click()
  await expect(page.getByText('Mindful evenings')).toBeVisible()
  await expect(page.getByText('Weekly session')).toBeHidden()
})

test('the keyboard alone reaches an entry of a row, its dialog, and the way back', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 })
  await openList(page, 'specialist')
  const actions = button(page, 'Actions: Office visit')
  await actions.press('Enter')
  await expect(page.getByRole('menu')).toBeFocused()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')

  const dialog = page.getByRole('dialog')
  await expect(dialog.getByLabel('Title')).toBeVisible()
  await expect.poll(() => dialog.evaluate((box) => box.contains(document.activeElement))).toBe(true)
  await page.keyboard.press('Escape')
  await expect(actions).toBeFocused()
})
