/*
 * Tests what a client and a specialist can do from the list of appointments: share notes and
 * files, close a session with a code, reject a new time, cancel, filter, and use menus by
 * keyboard. Most steps choose an entry from a row's menu, work in the dialog that opens, and wait
 * until it is closed. Some tests make a request fail or change a reply first, to see that the page
 * recovers or stays usable. Later steps rely on what earlier ones have saved.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { chooseEntry, expect, failNext, sentCodes } from './support'
import { arrive, test } from './twoUsers'

const openList = (page: Page, who: 'client' | 'specialist') =>
  arrive(page, who, `/${who === 'client' ? 'customer' : 'provider'}/appointments`)

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const card = (page: Page, title: string) => page.getByRole('article').filter({ hasText: title })

/**
 * A row is found by the name in its button's label, so this also works for files and for
 * participants within a dialog or a group.
 */
async function choose(page: Page, row: string, entry: string) {
  await button(page, `Actions: ${row}`).click()
  await chooseEntry(page, entry)
}

/**
 * Waiting until no dialog is left proves that the action went through, and keeps the next step
 * from acting on the old dialog.
 */
async function closeWith(page: Page, name: string) {
  await button(page, name).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

test('a specialist and a client share notes and a file about an office session, and close it with a code', async ({
  page: client,
  other: specialist,
}) => {
  // Triples the time limit, since this test has many steps for two users.
  test.slow()
  await Promise.all([openList(client, 'client'), openList(specialist, 'specialist')])
  // These bytes aren't valid UTF-8 and include a carriage return with a line feed. Handling the
  // file as text or converting its line ends would change them.
  const bytes = Buffer.from([0, 255, 13, 10, 128])

  await test.step('the specialist writes two notes and adds a file', async () => {
    await choose(specialist, 'Office visit', 'Add team notes')
    await expect(specialist.getByRole('heading', { name: 'Team notes - Maya Lindqvist' })).toBeVisible()
    // `fill` can only enter plain text, so the test sends a paste event with HTML. An event made
    // by a script inserts nothing by itself, so the text can only come from the editor's own
    // handler.
    await specialist.getByRole('textbox', { name: 'My notes' }).evaluate((editor) => {
      const clipboardData = new DataTransfer()
      const html =
        '<b style="color: white; background: black">Walk daily</b><img src="data:," onerror="document.title = 1">'
      clipboardData.setData('text/html', html)
      editor.focus()
      editor.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
    })
    await expect(specialist.getByRole('textbox', { name: 'My notes' })).toHaveText('Walk daily')
    // The words must survive, but not the attribute that would run a script, nor the white colour,
    // which would be unreadable on a white page.
    await expect(specialist.locator('[onerror]')).toHaveCount(0)
    await expect(specialist.locator('b')).not.toHaveCSS('color', 'rgb(255, 255, 255)')
    await closeWith(specialist, 'Save')

    await choose(specialist, 'Office visit', 'Add private notes')
    await expect(
      specialist.getByRole('heading', { name: 'Add private notes - Maya Lindqvist' }),
    ).toBeVisible()
    await specialist.getByRole('textbox', { name: 'Private notes' }).fill('For my eyes')
    await closeWith(specialist, 'Save')

    await choose(specialist, 'Office visit', 'Add files')
    await specialist.getByRole('dialog').getByRole('button', { name: 'Add' }).click()
    await specialist.getByLabel('Name').fill('Exercises')
    await specialist.locator('[type=file]').setInputFiles({ name: 'walks.bin', mimeType: '', buffer: bytes })
    await closeWith(specialist, 'Save')
  })

  await test.step('the client can read the shared note and the file, but not the private note', async () => {
    await choose(client, 'Office visit', 'Add team notes')
    await expect(client.getByRole('heading', { name: 'Team notes', exact: true })).toBeVisible()
    await client.getByRole('tab', { name: "Specialist's notes" }).click()
    await expect(client.getByText('Walk daily')).toBeVisible()
    await closeWith(client, 'Close')

    await choose(client, 'Office visit', 'Add private notes')
    // The client's field is empty although the specialist has just saved a private note for the
    // same appointment.
    await expect(client.getByRole('textbox', { name: 'Private notes' })).toHaveText('')
    await closeWith(client, 'Close')

    await choose(client, 'Office visit', 'Add files')
    // The wait for the download begins before the menu is used, so that the event can't be missed.
    const download = client.waitForEvent('download')
    await choose(client, 'Exercises', 'Download')
    expect(await readFile(await (await download).path())).toEqual(bytes)
    await closeWith(client, 'Close')
  })

  await test.step('the session can only be closed with the client’s newest code', async () => {
    await choose(client, 'Office visit', 'Regenerate Validation Code')
    await button(client, 'OK').click()
    await expect(client.getByText('Please send this code to your Specialist.')).toBeVisible()
    const [code] = await sentCodes(client)

    await choose(specialist, 'Office visit', 'Enter Validation Code')
    const field = specialist.getByPlaceholder('Enter the code that your client gave to you.')
    // A wrong code must be refused with the dialog still open, because the right one is then typed
    // into the same field.
    await field.fill('482916')
    await button(specialist, 'OK').click()
    await expect(specialist.getByText('The code 482916 does not match')).toBeVisible()
    await field.fill(code!)
    await closeWith(specialist, 'OK')
    // Both pages must show the new status, although only the specialist entered the code.
    for (const page of [specialist, client]) await expect(card(page, 'Office visit')).toContainText('CLOSED')
  })
})

test('a specialist\'s note can\'t run scripts or cover the screen, and "Join" says when the session can start', async ({
  page,
}) => {
  // Adds a box that would cover the whole screen to the back end's real reply. The route must be
  // set before the dialog loads the notes. Playwright only clicks an element that nothing covers,
  // so the later click on "Close" would fail if the box kept its position.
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

  // `force` skips Playwright's checks of whether the button can be clicked. The press must explain
  // when the session can start, and must not open the card's menu.
  await card(page, 'Follow-up').getByRole('button', { name: 'Join' }).click({ force: true })
  await expect(page.getByRole('alert').getByText('You can start the meeting 5 minutes before')).toBeVisible()
  await expect(page.getByRole('menu')).toHaveCount(0)
})

test("an appointment is cancelled if the client rejects its new time, and the phone's Back button leads home", async ({
  page,
}) => {
  // Sends the event that Cordova fires on the document when the phone's Back button is pressed.
  const pressBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
  await openList(page, 'client')
  await card(page, 'Progress talk').getByRole('button', { name: 'Reschedule' }).click()
  await chooseEntry(page, 'Reject')
  await page.getByLabel('Reject appointment reson').fill('I am away')
  // The reason has been typed but not sent. "Reject" is pressed next, so Back must leave the form
  // usable here.
  await pressBack()

  await failNext(page, '/rest/v2/appointment/moved-by-him/rejectNewTime')
  await button(page, 'Reject').click()
  await button(page, 'OK').click()
  await expect(page.getByText('Failed to send request')).toBeVisible()
  // After the failure the confirmation must close, while the form stays open so that "Reject" can
  // be pressed again.
  await expect(button(page, 'OK')).toBeHidden()
  await button(page, 'Reject').click()
  await closeWith(page, 'OK')
  await expect(card(page, 'Progress talk')).toContainText('CANCELED')
  // A list with one entry requires exactly one notice, so the message about the failure must be
  // gone.
  await expect(page.getByRole('alert')).toHaveText([/new time rejected/])

  await button(page, 'Actions: Sleep review').click()
  // The menu must fit on the screen, and the notice must sit at the top, away from the entries.
  await expect(page.getByRole('menuitem', { name: 'Add review' })).toBeInViewport()
  await expect.poll(async () => (await page.getByRole('alert').boundingBox())?.y).toBeLessThan(100)
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)

  // With no dialog or menu open, Back leaves the list and leads to the home page.
  await pressBack()
  await expect(page).toHaveURL('/customer')
})

test("a specialist cancels the booking of a group's participant, and the filter is kept when tabs are switched", async ({
  page,
}) => {
  await page.setViewportSize({ width: 1440, height: 900 })
  await openList(page, 'specialist')
  // The specialist's own note also contains a script, and is opened in the editor.
  await choose(page, 'Sleep review', 'Team notes')
  await expect(page.getByRole('textbox', { name: 'My notes' })).toContainText('Until next time')
  await expect(page.getByRole('dialog').locator('script, [onerror]')).toHaveCount(0)
  await closeWith(page, 'Close')

  // The filter is typed in lower case and must still find the name. "Follow-up" has another
  // customer, so it disappears.
  await page.getByRole('combobox', { name: 'Customer' }).fill('alma')
  await page.getByRole('option', { name: 'Alma Rossi' }).click()
  await expect(page.getByText('Follow-up')).toBeHidden()

  // The group's participants are requested only when the group is expanded. The failed request
  // must offer a retry that also removes the message.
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
  // The reason must arrive whole. In an address that isn't escaped, "&" and "#" would cut it off.
  await expect(page.getByRole('row', { name: /Andrei Munteanu.*CANCELED/ })).toContainText('Flu & fever #2')
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()

  await page.getByRole('tab', { name: 'Calendar' }).click()
  // The calendar shows "Weekly session", but the list must still hide it afterwards, which proves
  // that the filter outlived the change of tabs.
  await expect(page.getByText('Weekly session').first()).toBeVisible()
  await page.getByRole('tab', { name: 'List' }).click()
  await expect(page.getByText('Mindful evenings')).toBeVisible()
  await expect(page.getByText('Weekly session')).toBeHidden()
})

test('a row’s menu and its dialogs work with the keyboard, and the focus returns to the row', async ({
  page,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 })
  await openList(page, 'specialist')
  const actions = button(page, 'Actions: Office visit')
  await actions.press('Enter')
  // The menu itself must have the focus, or the arrow key wouldn't reach it. One press down then
  // selects the entry that opens the editor.
  await expect(page.getByRole('menu')).toBeFocused()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')

  const dialog = page.getByRole('dialog')
  await expect(dialog.getByLabel('Title')).toBeVisible()
  // Focus moves a moment after the dialog opens, hence the polling. If it stayed on the row, keys
  // would act on the page behind.
  await expect.poll(() => dialog.evaluate((box) => box.contains(document.activeElement))).toBe(true)
  await page.keyboard.press('Escape')
  // Keyboard users then continue from the row where they started, not from the top of the page.
  await expect(actions).toBeFocused()
})
