/*
 * Walks through a client's profile, from filling in its tabs to deleting the account, and then
 * through the journal. The profile steps share one page and one account, and their order matters:
 * the export expects what the earlier steps saved, and the deletion comes last because it ends the
 * account. In both tests, some requests are made to fail, to check that the input survives and can
 * be saved again. Double clicks on the save buttons are followed by checks that would notice a
 * second copy.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { chooseEntry, expect, failNext, logIn, test } from './support'

/**
 * The match is exact, because by default a name also matches when it is only part of a longer one,
 * regardless of case.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const dialogSave = (page: Page) => page.locator('[data-tst-field=SAVE]')
const openTab = (page: Page, path: string) => page.goto(`/customer/profile-settings/${path}`)

async function enter(page: Page, account: string) {
  await logIn(page, account)
  // Without this wait, the next `goto` could interrupt the login.
  await page.waitForURL('**/customer**')
}

/**
 * Finds the card by a text on it, opens its menu, whose button has a name such as "Actions:
 * Migraine", and picks an entry there.
 */
async function choose(page: Page, card: string, entry: string) {
  await page
    .getByRole('article')
    .filter({ hasText: card })
    .getByRole('button', { name: /^Actions/ })
    .click()
  await chooseEntry(page, entry)
}

/**
 * The action is passed as a function, so that the wait for the download is in place before the
 * action starts it.
 */
async function downloaded(page: Page, start: () => Promise<void>) {
  const [download] = await Promise.all([page.waitForEvent('download'), start()])
  return { name: download.suggestedFilename(), text: await readFile(await download.path(), 'utf8') }
}

test('a client fills in the profile’s tabs, exports the profile, and deletes the account', async ({
  page,
}) => {
  await enter(page, 'nothing')

  await test.step('habits and links are saved', async () => {
    await openTab(page, 'social')
    await page.locator('.q-select', { hasText: 'Smoker' }).click()
    await page.getByRole('option', { name: 'Former smoker' }).click()
    // The test waits until the list is closed. While it closes, it moves the focus back to its field.
    await expect(page.getByRole('listbox')).toBeHidden()
    await page.getByLabel('Facebook Profile URL').fill('https://social.example/oskar')
    await page.getByTestId('SAVE_PAGE').click()
    await expect(page.getByText('Information saved successfully!')).toBeVisible()
    // After the reload, the values can no longer come from the state of the open form.
    await page.reload()
    await expect(page.getByText('Former smoker')).toBeVisible()
    await expect(page.getByLabel('Facebook Profile URL')).toHaveValue('https://social.example/oskar')
  })

  await test.step('a condition can be saved again after a failure', async () => {
    await openTab(page, 'medical')
    await page.locator('.no-results').getByTestId('ADD_NEW').click()
    await page.getByLabel('Diagnostic').fill('Migraine')
    const start = page.getByRole('textbox', { name: 'Start' })
    await expect(start).toHaveValue('')
    await start.click()
    await page.locator('.q-date__today').click()
    // The date is picked and then removed again, so the field must be able to return to empty.
    await start.click()
    await button(page, 'Delete').click()
    await expect(start).toHaveValue('')
    await failNext(page, '/rest/v2/client/saveTabMedicalFile')
    // The handle stays tied to this one button, while a locator would also find the save button of
    // a dialog that opens later. So the wait below ends when the first button has gone, even if
    // another one has taken its place.
    const first = await dialogSave(page).elementHandle()
    await first!.click()
    await first!.waitForElementState('hidden')
    await expect(page.getByLabel('Diagnostic')).toHaveValue('Migraine')
    await expect(page.getByTestId('SAVED_DIAGNOSTIC')).toHaveCount(0)
    // A condition saved twice by the double click would show up in the export below.
    await dialogSave(page).dblclick()
    await expect(button(page, 'Actions: Migraine')).toBeVisible()
  })

  await test.step('a document is uploaded, edited, downloaded and deleted', async () => {
    await openTab(page, 'documents')
    await page.getByTestId('ADD_NEW').click()
    // Saving without a file must lead to a message and leave the dialog open for the upload.
    await dialogSave(page).click()
    await expect(page.getByText('Please select a document to upload')).toBeVisible()
    const file = { name: 'scan.txt', mimeType: 'text/plain', buffer: Buffer.from('All clear') }
    await page.getByRole('dialog').locator('input[type=file]').setInputFiles(file)
    await dialogSave(page).dblclick()
    await expect(dialogSave(page)).toBeHidden()

    await choose(page, 'scan.txt', 'Edit')
    await page.getByLabel('Name', { exact: true }).fill('Head scan')
    await dialogSave(page).click()
    // Renaming the entry to "Head scan" doesn't rename the file, which is still downloaded as
    // "scan.txt".
    const saved = await downloaded(page, () => choose(page, 'Head scan', 'Download'))
    expect(saved).toEqual({ name: 'scan.txt', text: 'All clear' })
    await choose(page, 'Head scan', 'Delete')
    await button(page, 'OK').click()
    await expect(page.getByText('Start adding Documents now')).toBeVisible()
  })

  await test.step('the export contains every entry once', async () => {
    await openTab(page, 'settings')
    await page
      .getByRole('group', { name: '1h before meeting' })
      .getByRole('checkbox', { name: 'SMS' })
      .click()
    await page.getByTestId('SAVE_PAGE').click()
    await expect(page.getByText('Information saved successfully!')).toBeVisible()
    await page.reload()
    const { name, text } = await downloaded(page, () => button(page, 'EXPORT PROFILE').click())
    expect(name).toBe('profile.json')
    // `toMatchObject` ignores additional properties, but arrays must have the same length. So a
    // second "Migraine" or a document that is left over would fail here.
    expect(JSON.parse(text)).toMatchObject({
      links: { facebookLink: 'https://social.example/oskar' },
      affections: [{ diagnostic: 'Migraine' }],
      documents: [],
      settings: { longBeforeStartSMS: true },
    })
  })

  await test.step('after deleting the account, the client is logged out and can’t log in again', async () => {
    // The clock has to be installed before the page starts its countdown, or `fastForward` could
    // not skip it.
    await page.clock.install()
    // The address is needed for the login attempt below, when this page can no longer be opened.
    const email = await page.getByLabel('Notification email address').inputValue()
    await button(page, 'DELETE ACCOUNT').click()
    await expect(page.getByText('Before deleting your account')).toBeVisible()
    await expect(page.getByTestId('SAVE_PAGE')).toBeHidden()
    // The first click only opened the explanation. This second click, on a button of the same
    // name, asks for the confirmation that "OK" gives.
    await button(page, 'DELETE ACCOUNT').click()
    await button(page, 'OK').click()
    await expect(page.getByText('You will be logged out of Orvia in a few seconds.')).toBeVisible()
    await page.clock.fastForward(7000)
    await page.waitForURL('**/en**')
    await page.getByLabel('Email address').fill(email)
    await button(page, 'Continue').click()
    await page.getByRole('textbox', { name: 'Password' }).fill('Calm-river-7')
    await button(page, 'Continue').click()
    await expect(page.getByText('Wrong username or password.')).toBeVisible()
  })
})

test('the journal doesn’t run stored scripts, and keeps a note if saving it fails', async ({ page }) => {
  await enter(page, 'client')
  // The first request for the notes fails, and nothing can be added until "Retry" has loaded them.
  await failNext(page, '/rest/v2/journalNote/all')
  await page.goto('/customer/journal')
  await expect(button(page, 'Add')).toBeDisabled()
  await button(page, 'Retry').click()
  // The locator is evaluated anew at each use, so it serves each dialog that is opened below.
  const editor = page.getByRole('dialog').locator('[contenteditable]')

  await choose(page, 'Copied from a web page', 'Edit')
  await expect(editor).toContainText('breathe in for four')
  await expect(editor.locator('script, [onerror]')).toHaveCount(0)
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await expect(editor).toBeHidden()

  await button(page, 'Add').click()
  await editor.pressSequentially('Went for a swim.\n')
  // This is what the page hears when its user looks into another tab.
  await editor.evaluate((element) => {
    // After these events, typing must go on where it stopped.
    for (const type of ['focusout', 'focusin']) element.dispatchEvent(new FocusEvent(type, { bubbles: true }))
  })
  await editor.pressSequentially('It was')
  await button(page, 'Unordered List').click()
  // The keys go to whatever has the focus, so this also checks that the list button leaves the
  // cursor in the editor. Only then does the list item read "It was cold."
  await page.keyboard.type(' cold.')
  await failNext(page, '/rest/v2/journalNote/0')
  // The test waits for the failed reply, because before it arrives the text would be in the editor
  // anyway.
  await Promise.all([page.waitForResponse('**/journalNote/0'), dialogSave(page).click()])
  await expect(editor.locator('li')).toHaveText('It was cold.')
  await dialogSave(page).dblclick()
  await expect(page.getByRole('article').first()).toContainText('Went for a swim.')

  await choose(page, 'Not a good day', 'Delete')
  await button(page, 'OK').click()
  await expect(page.getByText('Note deleted')).toBeVisible()
  await page.reload()
  // By now, one note has been added and one deleted. If the double click had saved the new note
  // twice, there would be 7.
  await expect(page.getByRole('article')).toHaveCount(6)
})
