/*
 * Plays a client and a specialist in two pages, and checks that texts, files and notices reach the
 * other side. Further tests use one page to load older messages, clean up markup and keep drafts,
 * and interrupt requests to show that a message is neither lost nor doubled. The small helpers
 * find their elements in whichever page they are given, so they serve both sides of a
 * conversation.
 */
import { readFile } from 'node:fs/promises'
import type { Page, Route } from '@playwright/test'
import { demoConversation } from '../../backend/messages/demoConversation'
import { expect, failNext } from './support'
import { arrive, test } from './twoUsers'

const box = (page: Page) => page.getByRole('textbox', { name: 'Type a message' })
const conversation = (page: Page) => page.getByRole('log')
/**
 * Playwright matches `name` as a part of the accessible name, so a first name is enough to find a
 * row.
 */
const row = (page: Page, name: string) => page.getByRole('main').getByRole('button', { name })
const unreadMark = (page: Page, name: string) => row(page, name).getByRole('img', { name: 'Unread messages' })

async function write(page: Page, text: string) {
  await box(page).fill(text)
  await page.getByRole('button', { name: 'Send', exact: true }).click()
}

/**
 * Sends a file with a text, and compares its name and bytes with what the other side downloads.
 * Choosing the file also sends the text, so Send isn't clicked. The text must have arrived before
 * the last attachment is clicked, or an earlier file could be downloaded.
 */
async function passFile(from: Page, to: Page, name: string) {
  const buffer = Buffer.from(`The bytes of ${name}`)
  await box(from).fill(`Here is ${name}`)
  await from.locator('input[type=file]').setInputFiles({ name, mimeType: 'text/plain', buffer })
  await expect(conversation(to)).toContainText(`Here is ${name}`)
  const [download] = await Promise.all([
    to.waitForEvent('download'),
    conversation(to).getByRole('button', { name: 'Attachment' }).last().click(),
  ])
  expect([download.suggestedFilename(), await readFile(await download.path())]).toEqual([name, buffer])
}

test('a client and a specialist exchange messages and files', async ({ page: maya, other: andrei }) => {
  await Promise.all([
    arrive(maya, 'client', '/customer/messages'),
    arrive(andrei, 'specialist', '/provider/messages'),
  ])
  await row(maya, 'Andrei Munteanu').click()
  // The angle brackets must arrive as plain text. If they were read as a tag, `<again>` would be
  // missing from the texts compared below.
  await write(maya, 'Seven hours <again>!')
  await expect(box(maya)).toBeFocused()
  await expect(unreadMark(andrei, 'Maya')).toBeVisible()
  await expect(row(andrei, 'Maya')).toContainText('Seven hours <again>!')
  const notice = andrei.getByText('You have a new message from Maya')
  await expect(notice).toBeVisible()

  await row(andrei, 'Maya').click()
  await expect(conversation(andrei)).toContainText('Seven hours <again>!')
  await expect(notice).toBeHidden()
  // Typed key by key and without Enter, so that the client can see the typing indicator before the
  // message is sent.
  await box(andrei).pressSequentially('Well done')
  await expect(maya.getByRole('img', { name: 'Andrei Munteanu is typing' })).toBeVisible()
  await box(andrei).press('Enter')
  await expect(conversation(maya).getByText('Well done')).toBeInViewport()

  // A space and `#` have special meanings in URLs, but the name of the download must still be the
  // same.
  await passFile(maya, andrei, 'nights #1.txt')
  await passFile(andrei, maya, 'advice.txt')

  await andrei.getByRole('button', { name: 'Back' }).click()
  await expect(row(andrei, 'Maya')).toContainText('Here is advice.txt')
  await expect(unreadMark(andrei, 'Maya')).toBeHidden()
  await maya.goto('/customer/messages')
  // The row is awaited first, because `toBeHidden` would also pass while the list is still empty.
  await expect(row(maya, 'Andrei')).toBeVisible()
  await expect(unreadMark(maya, 'Andrei')).toBeHidden()
})

test('scrolling up loads the older messages, without jumps or gaps', async ({ page }) => {
  await arrive(page, 'client', '/customer/messages/chat-page/2001')
  const texts = conversation(page).locator('.rich-text')
  await expect(texts).toHaveCount(21)
  // The next message stays unsent. It must not be counted when older messages are requested.
  await failNext(page, '/rest/v2/user/cust/sendMessage', 'silence')
  await write(page, 'Still on its way')

  // The page starts with 21 messages, a second batch of 21 makes 42, and the remaining 18 make 60.
  // The unsent message isn't among them, as the comparison with the demo conversation confirms.
  for (const count of [42, 60]) {
    const oldest = await texts.first().elementHandle()
    const place = await oldest!.evaluate((text) => {
      // The browser clamps a value this far out of range, which leaves the log at its upper end.
      // The position is read in the same call, before older messages can be inserted above.
      text.closest('[role=log]')!.scrollTop = -100_000
      return text.getBoundingClientRect().top
    })
    await expect(texts).toHaveCount(count)
    // The message that used to be the oldest must stay where it was on the screen. Less than two
    // pixels of movement are tolerated.
    expect(Math.abs((await oldest!.boundingBox())!.y - place)).toBeLessThan(2)
  }
  expect(await texts.allInnerTexts()).toEqual(demoConversation.flat())
})

test('a message keeps its line breaks, bold text and links, but no other markup', async ({ page }) => {
  const message =
    '<b style="position:fixed">One</b><br><a href="https://example.com/">two</a><a href="tel:1">three</a><img src="/x"><input>'
  await page.route('**/getConversation', (route) =>
    route.fulfill({ json: { conversation: [{ date: 1, message, senderRole: 'PROV' }] } }),
  )
  await arrive(page, 'client', '/customer/messages/chat-page/2001')
  // `b`, `br` and the web link stay, but the style is dropped, the `tel:` link loses its address,
  // and the image and the input field disappear.
  expect(await conversation(page).locator('.rich-text').innerHTML()).toBe(
    '<b>One</b><br><a href="https://example.com/">two</a><a>three</a>',
  )
})

test('a lost connection disables the text field, and no text is lost', async ({ page }) => {
  // Installed before the page loads, so that the timers set by the page follow this clock and
  // `fastForward` can trigger them.
  await page.clock.install()
  await arrive(page, 'client', '/customer/messages/chat-page/2001')
  await failNext(page, '/rest/v2/user/cust/sendMessage', 'silence')
  await write(page, 'Still on its way')
  await box(page).fill('Half a thought')

  await page.request.post('/_local/cutMessageSockets')
  await expect(box(page)).toBeDisabled()
  await expect(page.getByText('we are trying to reconnect')).toBeVisible()

  // `fastForward` fires a due timer at most once. A timer that is set as a result of the first
  // jump therefore gets its turn in the second.
  await page.clock.fastForward(30_000)
  await page.clock.fastForward(8_000)
  await expect(page.getByText('The connection was restored!')).toBeVisible()
  await expect(page.getByText('we are trying to reconnect')).toBeHidden()
  await expect(box(page)).toBeEnabled()
  await expect(box(page)).toHaveValue('Half a thought')
  // The `s` flag lets `.*` run across line breaks. The pending message must still be there, below
  // the earlier one.
  await expect(conversation(page)).toContainText(/Sleep well\..*Still on its way/s)
})

test('a message arrives exactly once if its reply is lost, or if its page is left for a video session', async ({
  page: maya,
  other: andrei,
}) => {
  await maya.clock.install()
  await Promise.all([
    arrive(maya, 'client', '/customer/messages/chat-page/2001'),
    arrive(andrei, 'specialist', '/provider/messages/chat-page/1001'),
  ])
  // The server receives the message, but the sender sees a failed request. As the route is used
  // once, a later attempt gets through, and the server then has the same message twice to deal
  // with.
  const loseReply = (route: Route) => route.fetch().then(() => route.abort())
  await maya.route('**/sendMessage', loseReply, { times: 1 })
  await write(maya, 'Five minutes late')
  await expect(conversation(andrei)).toContainText('Five minutes late')
  await maya.clock.fastForward(10_000)
  await expect(conversation(maya).getByText('Sending…')).toBeHidden()

  await failNext(maya, '/rest/v2/user/cust/sendMessage', 'silence')
  await write(maya, 'Please wait')
  await expect(conversation(maya).getByText('Sending…')).toBeAttached()
  // The message is still pending when its page is left, and it must arrive all the same.
  await maya.goto('/customer-videoconference?idApp=none')
  await expect(conversation(andrei)).toContainText('Please wait')
  // Counted after the later message has arrived, so that a second copy of the earlier one would
  // have had time to appear.
  await expect(conversation(andrei).getByText('Five minutes late')).toHaveCount(1)
})

test('a tap on a notice opens the conversation with its sender, even from another conversation', async ({
  page,
}) => {
  await arrive(page, 'client', '/customer/messages')
  await row(page, 'Ngozi Okafor').click()
  await box(page).fill('Only for Ngozi')

  const data = { additionalData: { tag: 'NEW_MESSAGE_RECEIVED', id: 2001 } }
  await page.request.post('/_local/fire', { data: { type: 'noticeTapped', data } })
  await expect(page.getByRole('button', { name: /^Andrei Munteanu.*25\sReviews/ })).toBeVisible()
  await expect(conversation(page)).toContainText('Sleep well.')
  // A draft belongs to its conversation: the text meant for Ngozi must not show up here, and it
  // returns with the way back.
  await expect(box(page)).toHaveValue('')

  await page.goBack()
  await expect(box(page)).toHaveValue('Only for Ngozi')
})

test('the chat on a specialist’s profile shows a greeting, sends messages, and counts replies while it is closed', async ({
  page,
  other: andrei,
}) => {
  await Promise.all([
    arrive(page, 'company', '/customer/a/andrei-munteanu'),
    arrive(andrei, 'specialist', '/provider/messages'),
  ])
  const button = page.getByRole('button', { name: 'Messages: Andrei Munteanu' })
  // The same button opens and closes the chat. This click opens it, the next one closes it before
  // the replies are written, and the third opens it again, which clears the count.
  await button.click()
  await expect(conversation(page)).toContainText('Hello. I am here to help you!')
  await write(page, 'May I ask something?')
  await button.click()

  await row(andrei, 'Tomasz').click()
  // The greeting seen by the client is also part of the specialist's conversation, above the
  // question.
  await expect(conversation(andrei)).toContainText(/I am here to help you!.*May I ask something\?/s)
  for (const answer of ['Of course.', 'What is it?']) await write(andrei, answer)
  const count = page.getByRole('status', { name: 'Unread messages' })
  await expect(count).toHaveText('2')
  await button.click()
  await expect(conversation(page)).toContainText('What is it?')
  await expect(count).toBeHidden()

  // When the client has left the profile, new messages raise notices again.
  await page.getByRole('contentinfo').getByText('Find Specialists', { exact: true }).click()
  await expect(button).toBeHidden()
  await write(andrei, 'Are you still there?')
  const notice = page.getByText('You have a new message from Andrei Munteanu')
  await expect(notice).toBeVisible()

  // The screen only has room for the newest three.
  await page.evaluate(() => ['A', 'B', 'C'].forEach((text) => window.notify.info({ text })))
  await expect(notice).toBeHidden()
})
