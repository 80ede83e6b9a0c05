/*
 * Lets a specialist block and reactivate a client and reply to a review, while the client's page
 * shows what this means for bookings. A second test answers a request for help from the notice
 * about it. `choose` opens a dialog from the menu of a row, and `comment` completes and confirms
 * it, so they are called in this order. State on the server carries over between the steps: a
 * booking is refused after the block and succeeds after the activation.
 */
import type { Page } from '@playwright/test'
import { answerProvider, arriveAs, ask, book, expectOutcome, openLastSlot } from './booking/steps'
import { chooseEntry, expect, failNext } from './support'
import { arrive, test } from './twoUsers'

async function choose(page: Page, entry: string, name: string) {
  await page.getByRole('button', { name: `Actions: ${name}` }).click()
  await chooseEntry(page, entry)
}

/**
 * Without `text`, the dialog is sent with whatever the field already holds.
 */
async function comment(page: Page, action: string, text?: string) {
  if (text) await page.getByRole('textbox', { name: 'Comment' }).fill(text)
  await page.getByRole('dialog').getByRole('button', { name: action }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
}

test('a blocked client can book again after being activated, and a specialist replies to a review', async ({
  page,
  other,
}) => {
  await Promise.all([arriveAs(page, 'many-clients'), arriveAs(other, 'regular')])
  await page.goto('/provider/customers')
  await page.getByRole('textbox', { name: 'Customer' }).fill('teo')
  await choose(page, 'Block', 'Teodora Albu')
  await failNext(page, '/rest/v2/specialist/manageCustomer')
  await comment(page, 'Block', 'Missed three sessions')
  // The first request was made to fail, so the dialog is still open. Its text isn't typed again,
  // and the audit below must nevertheless contain it.
  await comment(page, 'Block')
  await expect(page.getByRole('article')).toContainText('Blocked')

  await openLastSlot(other, 'ruxandra-ionascu', 2014)
  await book(other)
  // For a moment, the notice of the failed request is still fading out. It contains the same sentence.
  const refusal = 'This specialist doesn’t take your bookings or messages at present'
  await expect(other.getByText(refusal, { exact: true })).toBeVisible()

  await choose(page, 'Audit', 'Teodora Albu')
  await expect(page.getByRole('dialog').getByText('Missed three sessions')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await choose(page, 'Activate', 'Teodora Albu')
  await comment(page, 'Activate', 'We have talked')
  await expect(page.getByText('Customer successfully Activated')).toBeVisible()

  // The slot chosen before the refusal is still selected, so `openLastSlot` isn't needed a second
  // time.
  await book(other)
  await answerProvider(other, 'Pay')
  await expectOutcome(other, 'success')

  await page.getByRole('tab', { name: 'Reviews' }).click()
  await choose(page, 'Reply', 'Daria')
  await comment(page, 'Reply', 'Thank you, Daria')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  expect((await ask(page, '/_local.json')).outbox[0].text).toContain('Thank you, Daria')

  await choose(page, 'Reply', 'Paul')
  // The dialog opens for another review, and must not contain the text that was written to Daria.
  await expect(page.getByRole('textbox', { name: 'Comment' })).toBeEmpty()
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // The filter typed at the start is still there, so going back has closed the dialog without
  // leaving or reloading the list.
  await expect(page.getByRole('textbox', { name: 'Customer' })).toHaveValue('teo')

  await choose(page, 'Send message', 'Teodora Albu')
  await expect(page.getByRole('dialog').getByRole('textbox')).toBeVisible()
  // Going forward must close the open dialog, and must not bring back the one that was left
  // before.
  await page.goForward()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a specialist answers a request for help from its notice', async ({ page, other }) => {
  await Promise.all([arrive(page, 'specialist', '/provider'), arrive(other, 'client', '/customer/messages')])
  const { id: domainID } = (await ask(other, '/rest/v2/public/domains')).at(-1)
  const query = { languageID: 'EN', domainID, specialityIDs: [14], message: 'I cannot sleep' }
  await ask(other, '/rest/v2/client/startProactiveSearch', query)

  await page.getByRole('button', { name: 'Reply' }).click()
  const dialog = page.getByRole('dialog', { name: 'Reply - Maya Lindqvist' })
  await expect(dialog.getByRole('textbox')).toBeFocused()
  await page.keyboard.type('Shall we talk today?')
  // The second click must not send a second answer. The last check would fail on two visible
  // copies, because its locator has to match a single element.
  await dialog.getByRole('button', { name: 'Reply' }).dblclick()
  await expect(dialog).toBeHidden()
  await expect(other.getByText('Shall we talk today?')).toBeVisible()
})
