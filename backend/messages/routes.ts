/*
 * Handles the chat's requests: counting unread messages, listing partners, reading a conversation,
 * sending and downloading. The `:role` in a URL decides which of a user's messages count, those as
 * a client or those as a specialist, so one person can have two separate conversations with the
 * same colleague. Sending checks the rules first, then stores the greeting and the file, and
 * finally the masked message, which is also pushed to the receiver. Stored text stays plain and
 * becomes HTML only on its way out.
 */
import { searchText } from '@/core/formats/text'
import type { ConversationPage, MessageReceipt } from '@/types/chatMessage'
import type { ChatPartner } from '@/types/chatPartner'
import { withoutMetadata } from '../files/jpeg'
import { makePdf } from '../files/pdf'
import { fileReply } from '../files/replies'
import { storeFile } from '../files/store'
import { timeText } from '../files/wording'
import { cutMessageSocket } from '../people/messageSocket'
import { nameOf, photoOf, type Person } from '../people/person'
import { peopleIn, personById } from '../people/records'
import { signedIn } from '../people/signedIn'
import { Refusal, routes, type Call } from '../server/routes'
import type { State } from '../server/state'
import { markupOf } from './message'
import { messagesBetween, messagesOf, roleOf, sendMessage } from './records'
import { checkMayWrite, greet, limitFor, masked } from './rules'

export const messageRoutes = routes()

messageRoutes.get('/rest/v2/account/:role/unreadMessagesCount', signedIn, (c) => {
  const { id } = c.var.user
  // `messagesOf` also returns what the user has sent, so the receiver must be checked here.
  return c.json(messagesOf(c, id, asksAsClient(c)).filter(({ to, isRead }) => to === id && !isRead).length)
})

messageRoutes.post('/rest/v2/user/:role/getPartnersWithMessages', signedIn, async (c) => {
  // The name filter runs before the page is cut, so `offset` and `count` refer to the matching
  // partners.
  const { count, offset, partnerName = '' } = await c.req.json()
  const partners = partnersOf(c, c.var.user, asksAsClient(c)).filter(({ name }) =>
    searchText(name).includes(searchText(partnerName)),
  )
  return c.json(partners.slice(offset, offset + count))
})

/** Returns a person's details. Specialists are visible to everybody, but clients only to their chat partners. */
messageRoutes.get('/rest/messages/userDetails/:id', signedIn, (c) => {
  const partner = findPartner(c, c.req.param('id'))
  // `false` makes the user the specialist of the conversation, so one message between them in
  // those roles is enough to see a client. The refusal is the same as for an unknown id.
  if (!partner.practice && !messagesBetween(c, c.var.user.id, partner.id, false).length) throw nobody()
  return c.json({ obj: shown(partner) })
})

messageRoutes.post('/rest/v2/user/:role/getConversation', signedIn, async (c) => {
  const { userID, count, offset } = await c.req.json()
  const { user } = c.var
  const partner = findPartner(c, userID)
  // Newest first, so that offset 0 is the latest page; the page is then turned round again for
  // display. With 25 messages and a count of 10, the first page holds numbers 16 to 25 in order of
  // time. The filtered list is a new array, so the stored order isn't touched.
  const messages = messagesBetween(c, user.id, partner.id, asksAsClient(c)).reverse()
  // Marks the whole conversation as read, not only the requested page. These are the stored
  // objects themselves, so the change lasts.
  for (const message of messages) if (message.to === user.id) message.isRead = true

  return c.json<ConversationPage>({
    conversation: messages
      .slice(offset, offset + count)
      .reverse()
      .map((message) => ({
        id: message.id,
        date: message.date,
        message: markupOf(message),
        senderRole: roleOf(message.asClient),
        docID: message.fileId ?? 0,
      })),
    myPhoto: photoOf(user),
    partyPhoto: photoOf(partner),
  })
})

messageRoutes.post('/rest/v2/user/:role/sendMessage', signedIn, async (c) => {
  // `clientID` is the receiver in both areas, even when a client writes to a specialist.
  const { clientID, comments = '', file, proactiveSearchMessage } = await c.req.parseBody()
  const { user } = c.var
  const asClient = asksAsClient(c)
  const partner = findPartner(c, clientID)
  const typed = String(comments)
  const attachment = typeof file === 'object' ? await withoutPlace(file) : undefined
  if (!typed.trim() && !attachment) throw new Refusal({ translationKey: 'messages.messageCannotBeEmpty' })
  // Must come before the greeting and the file are stored, so that a refused message leaves
  // neither behind.
  checkMayWrite(c, user, partner, asClient)

  // The app sends the greeting that the client has seen. This text isn't trusted, so `greet` stores the specialist's
  // own greeting.
  const isFirst = !messagesBetween(c, user.id, partner.id).length
  // Runs before `sendMessage`, so that the greeting precedes the client's first message in the
  // conversation.
  if (proactiveSearchMessage && isFirst && asClient) greet(c, partner, user, { isRead: true })

  const fileId = attachment && storeFile(c, attachment, [user.id, partner.id]).id
  const sent = sendMessage(c, { from: user.id, to: partner.id, asClient, text: masked(typed), fileId })
  return c.json<MessageReceipt>({
    sentMessage: { id: sent.id, message: markupOf(sent), docID: fileId, obfuscated: sent.text !== typed },
    freeMsgNumberDetails: asClient ? limitFor(c, user, partner) : undefined,
  })
})

for (const area of ['client', 'specialist/profile']) {
  messageRoutes.get(`/rest/v2/${area}/downloadConversation/:id`, signedIn, async (c) => {
    const { id, timezone } = c.var.user
    // Prints the plain text rather than the markup, with times in the downloading user's time
    // zone. Nothing is marked as read.
    const lines = messagesBetween(c, id, Number(c.req.param('id')), area === 'client').map(
      ({ from, date, text }) => `${timeText(date, timezone)}, ${nameOf(personById(c, from))}: ${text}`,
    )
    return fileReply(await makePdf('Conversation', lines))
  })
}

messageRoutes.post('/_local/cutMessageSockets', (c) => {
  for (const { id } of peopleIn(c)) cutMessageSocket(c, id)
  return c.json(true)
})

/** The URL names the area in which the user is. In the clients' area, specialists are clients, too. */
const asksAsClient = (c: Call) => c.req.param('role') === 'cust'

const nobody = () => new Refusal({ errorMessage: 'There is no such person' })

/** Removes from a photo where it was taken, because that may be somebody's home. */
const withoutPlace = async (file: File) =>
  new File([withoutMetadata(Buffer.from(await file.arrayBuffer()))], file.name, { type: file.type })

/**
 * Accepts an id as text from a URL or a form, or as a number from JSON. Anything that isn't a
 * number becomes NaN, which equals no id, and is refused.
 */
function findPartner(state: State, id: unknown): Person {
  const partner = peopleIn(state).find((person) => person.id === Number(id))
  if (!partner) throw nobody()
  return partner
}

const shown = (person: Person): ChatPartner => ({
  id: person.id,
  name: nameOf(person),
  imgSrc: photoOf(person),
  pemixURL: person.practice?.pemixUrl ?? '',
  userUUID: person.uuid,
})

/** The user's chat partners. Those with unread messages come first, then those with the latest message. */
function partnersOf(state: State, user: Person, isClient: boolean): ChatPartner[] {
  // The messages come newest first, so the first one met for a partner supplies `lastMessage`, and
  // older ones only add to the unread count. Setting a key again keeps its place in the map, so
  // the partners stay in order of their latest message.
  const partners = new Map<number, ChatPartner & { unreadCount: number }>()
  for (const message of messagesOf(state, user.id, isClient).reverse()) {
    const { id: lastMessageID, from, to, date, isRead } = message
    const id = from === user.id ? to : from
    const partner = partners.get(id) ?? {
      ...shown(personById(state, id)),
      unreadCount: 0,
      lastMessage: { date, message: markupOf(message) },
      lastMessageID,
    }
    if (from === id && !isRead) partner.unreadCount++
    partners.set(id, partner)
  }
  // The sign reduces each count to 0 or 1, so five unread messages don't outrank one. The sort is
  // stable and keeps the order by latest message within both groups.
  return [...partners.values()].sort(
    (one, other) => Math.sign(other.unreadCount) - Math.sign(one.unreadCount),
  )
}
