/*
 * Creates the chat messages that the back end starts with. Three builders return messages without
 * `id` and `asClient`, and `seedMessages` merges them, sorts them by date and only then adds both
 * fields. The dates are relative to the current time, so the chats look recent at each start.
 */
import { storeFile } from '../files/store'
import { correspondents } from '../people/seed/correspondents'
import type { State } from '../server/state'
import { day, hour, minute } from '../server/time'
import { demoConversation } from './demoConversation'
import type { StoredMessage } from './message'

const [maya, andrei, ngozi] = [1001, 2001, 3001]

/** Marco Bellini's id. He refuses every message, so that the app's error can be tried out. */
export const unreachableSpecialist = 2021

type Seed = Omit<StoredMessage, 'id' | 'asClient'>

function withMaya(state: State): Seed[] {
  const diary = new File(['Day\tIn bed\tAsleep\tAwake\n'], 'Sleep diary.txt', { type: 'text/plain' })
  // Each inner list is one day's talk, in which Maya begins and the two take turns three minutes
  // apart. The days lie two days apart, and the last begins two hours ago: with three of them, the
  // first begins four days and two hours ago. The diary is attached by the opening words of a
  // text, so rewording that message would drop the file.
  return demoConversation.flatMap((texts, dayNumber) =>
    texts.map((text, turn) => ({
      ...(turn % 2 ? { from: andrei, to: maya } : { from: maya, to: andrei }),
      date: Date.now() - 2 * hour - (demoConversation.length - 1 - dayNumber) * 2 * day + turn * 3 * minute,
      text,
      fileId: text.startsWith('Here it is') ? storeFile(state, diary, [maya, andrei]).id : undefined,
      isRead: true,
    })),
  )
}

const lastWords = [
  'Could we move our session to the afternoon?',
  'The new dose makes me a little dizzy in the morning. Is that normal?',
  'Thank you, it has been a much better week.',
  'I have the results of my blood test now.',
  'Do you also see people in the evening?',
  'I tried the breathing exercise on the train, and it worked.',
  'See you on Thursday!',
]

/** One message from each of many clients to the demo specialist, Andrei. He hasn't read the first three messages. */
const withOtherClients = (): Seed[] =>
  [...correspondents.map(({ id }) => id), 1003, 1004, 1005, 1007].map((from, place) => ({
    from,
    to: andrei,
    date: Date.now() - (3 + place * 17) * hour,
    text: lastWords[place % lastWords.length]!,
    isRead: place >= 3,
  }))

const withCoach = (): Seed[] =>
  [
    { from: maya, to: ngozi, text: 'I lead a team now, and I have never done that. Is this your field?' },
    { from: ngozi, to: maya, text: 'Very much so. Write to me whenever you would like to start.' },
  ].map((message, turn) => ({ ...message, date: Date.now() - 12 * day + turn * hour, isRead: true }))

/**
 * Ids must run from 1 without gaps in order of date, because `storeMessage` gives the next message
 * the list's length plus one.
 */
export const seedMessages = (state: State): StoredMessage[] =>
  [...withMaya(state), ...withOtherClients(), ...withCoach()]
    .sort((one, other) => one.date - other.date)
    // Maya is the only client who has received messages.
    .map((message, place) => ({ ...message, id: place + 1, asClient: message.to !== maya }))
