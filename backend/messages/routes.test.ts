// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { demoAccount } from '../people/records'
import { markupOf } from './message'
import { paidChatsIn } from './records'
import { masked } from './rules'

/**
 * All tests share this back end, so it is reset before each one. Otherwise messages from one test
 * would count towards the daily limit or the unread messages in another.
 */
const backend = createBackend()
beforeEach(backend.reset)

/**
 * Posts a message in the clients' area, so the sender counts as a client even if the account is a
 * specialist's. `clientID` is the receiver. Passing `fields` replaces the default text altogether,
 * so a test that gives only a file sends no text.
 */
async function write(
  clientID: number,
  fields: Record<string, string | File> = { comments: 'Hello' },
  word = 'client',
) {
  const body = new FormData()
  for (const [name, value] of Object.entries({ clientID: String(clientID), ...fields })) body.set(name, value)
  return askAs(backend, word)('/rest/v2/user/cust/sendMessage', body)
}

// The last row guards against masking too much: dates followed by a time, and a dose, must come
// through unchanged although they hold many digits close together.
it.each([
  ['Call +40 722 123 456.', 'Call *****.'],
  ['(021) 312-45-67 or 06.12.34.56.78', '***** or *****'],
  ['maya.l+x@mail.example.com, then', '*****, then'],
  ['RO49 AAAA 1B31 0075 9384 0000 is mine', '***** is mine'],
  ['On 26.12.2026 14:00 or 2026-12-27 10:30, 150 mg', 'On 26.12.2026 14:00 or 2026-12-27 10:30, 150 mg'],
])('masks contact details in "%s"', (typed, stored) => expect(masked(typed)).toBe(stored))

// The double quote ends the web address, so what follows it stays plain text outside the link and
// can't become an attribute.
it('escapes what was typed, and keeps its line breaks and links', () => {
  expect(markupOf({ text: '<b>&\nhttps://a.example/?x=1&y"onclick=z' })).toBe(
    '&lt;b&gt;&amp;<br><a href="https://a.example/?x=1&amp;y">https://a.example/?x=1&amp;y</a>&quot;onclick=z',
  )
})

it('gives an attachment only to the two people of the chat, and shows a client only to her chat partners', async () => {
  // The receiver is 2002, so the account "specialist" is a stranger to this file and is refused.
  const { sentMessage } = await (await write(2002, { file: new File(['x'], 'a.txt') })).json()
  const download = `/rest/client/fileDownload?fileID=${sentMessage.docID}`
  expect((await askAs(backend, 'client')(download)).status).toBe(200)
  expect((await askAs(backend, 'specialist')(download)).status).toBe(400)

  // The client is visible to the specialist because they have seeded messages with each other. The
  // company account has none with her.
  expect((await askAs(backend, 'specialist')('/rest/messages/userDetails/1001')).status).toBe(200)
  expect((await askAs(backend, 'company')('/rest/messages/userDetails/1001')).status).toBe(400)
})

it('removes from a photo what the camera has noted, such as the place', async () => {
  // The photo is these three pieces joined, and the download must equal the first and the last,
  // without `note`.
  const [start, note, picture] = ['ffd8', 'fffe0006486f6d65', 'ffda0002abcdffd9']
  const photo = new File([Buffer.from(start + note + picture, 'hex')], 'a.jpg', { type: 'image/jpeg' })
  const { sentMessage } = await (await write(2002, { file: photo })).json()
  const reply = await askAs(backend, 'client')(`/rest/client/fileDownload?fileID=${sentMessage.docID}`)
  expect(Buffer.from(await reply.arrayBuffer()).toString('hex')).toBe(start + picture)
  expect(reply.headers.get('Content-Type')).toBe('image/jpeg')
})

it('limits how many messages a client can write a day, until she has paid', async () => {
  // The limit is checked before a message is stored: the first three attempts find 0, 1 and 2
  // earlier ones, and the fourth finds 3 and is refused. The `id` in the reply is the limit
  // itself, not what is left of it.
  for (let count = 0; count < 3; count++) {
    expect(await (await write(2005)).json()).toMatchObject({ freeMsgNumberDetails: { id: 3 } })
  }
  expect(await (await write(2005)).json()).toMatchObject({ translationKey: 'messages.dailyMsgLimitReached' })

  const period = { startDate: Date.now(), endDate: Date.now() + 60_000 }
  paidChatsIn(backend).push({ clientId: 1001, specialistId: 2005, product: 'oneWeek', ...period })
  // With a paid period there is no limit, and JSON leaves out the undefined
  // `freeMsgNumberDetails`.
  expect(Object.keys(await (await write(2005)).json())).toEqual(['sentMessage'])
})

it('shows a specialist’s messages to a colleague in her area for clients, and in his area for specialists', async () => {
  await write(2001, undefined, 'premium')
  const { id } = demoAccount(backend, 'premium')
  const seenBy = async (word: string, role: string, userID: number) => {
    const ask = askAs(backend, word)
    // The count must be asked for before the conversation, because opening the conversation marks
    // its messages as read.
    const unread = await (await ask(`/rest/v2/account/${role}/unreadMessagesCount`)).json()
    const page = { count: 9, offset: 0 }
    const partners = await (await ask(`/rest/v2/user/${role}/getPartnersWithMessages`, page)).json()
    const reply = await ask(`/rest/v2/user/${role}/getConversation`, { userID, ...page })
    const { conversation } = await reply.json()
    const senders = conversation.map(({ senderRole }: { senderRole: string }) => senderRole)
    return [unread, partners.some((partner: { id: number }) => partner.id === userID), senders]
  }
  expect(await seenBy('premium', 'cust', 2001)).toEqual([0, true, ['CUST']])
  expect(await seenBy('premium', 'prov', 2001)).toEqual([0, false, []])
  expect(await seenBy('specialist', 'cust', id)).toEqual([0, false, []])
  // The four unread messages are the three seeded ones and the one written above.
  expect(await seenBy('specialist', 'prov', id)).toEqual([4, true, ['CUST']])
})
