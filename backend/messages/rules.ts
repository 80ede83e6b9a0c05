import type { MessageReceipt } from '@/types/chatMessage'
import { refuseBlocked } from '../people/blocking'
import type { Person } from '../people/person'
import { textFor } from '../server/localeText'
import { Refusal, type Call } from '../server/routes'
import type { State } from '../server/state'
import { fromToday } from '../server/time'
import { storeMessage, messagesBetween, paidChatsIn } from './records'
import { unreachableSpecialist } from './seed'

const contactDetails = [
  /[\w.+-]+@[\w-]+(\.[\w-]+)+/g,
  /\b[A-Z]{2}\d{2}( ?[A-Z\d]{4}){3,7}( ?\d{1,3}\b)?/g,
  // Matches phone numbers of nine digits or more, but not a date that is followed by a time.
  /(?<![\d.-])(?!\d\d[.-]\d\d[.-]\d{4}\b|\d{4}-\d\d-\d\d\b)[+(]?\d([ ().-]{0,2}\d){8,}/g,
]

/** Hides e-mail addresses, bank accounts and phone numbers in a message. */
export const masked = (text: string) =>
  contactDetails.reduce((rest, detail) => rest.replace(detail, '*****'), text)

/** Stores the specialist's greeting as a message from the specialist to the client. */
export function greet(c: Call, specialist: Person, client: Person, { isRead = false } = {}): void {
  const text =
    specialist.practice?.greeting ??
    textFor(c)({ en: 'Hello. I am here to help you!', ro: 'Bună ziua. Sunt aici să vă ajut!' })
  storeMessage(c, { from: specialist.id, to: client.id, asClient: false, text }, isRead)
}

/** Returns how many free messages a day the specialist accepts, or `undefined` if there is no limit. */
export function limitFor(
  state: State,
  sender: Person,
  partner: Person,
): MessageReceipt['freeMsgNumberDetails'] {
  const bought = paidChatsIn(state).filter(
    ({ clientId, specialistId }) => clientId === sender.id && specialistId === partner.id,
  )
  if (bought.some(({ startDate, endDate }) => startDate <= Date.now() && Date.now() < endDate)) return

  const { messageLimits, buyers, pemixUrl = '' } = partner.practice ?? {}
  const limit = messageLimits?.[bought.length || buyers?.includes(sender.id) ? 'client' : 'newClient']
  return limit === undefined ? undefined : { id: limit, data: pemixUrl }
}

export function checkMayWrite(state: State, sender: Person, partner: Person, asClient = true): void {
  const isOutOfReach = partner.id === unreachableSpecialist || partner.status === 'deleted'
  const specialist = asClient ? partner : sender
  if (!specialist.practice || sender.id === partner.id || isOutOfReach) {
    throw new Refusal({ errorMessage: 'This person doesn’t take your messages' })
  }
  if (!asClient) return
  refuseBlocked(state, partner.id, sender.id)
  const limit = limitFor(state, sender, partner)?.id
  const midnight = fromToday(0)
  const today = messagesBetween(state, sender.id, partner.id).filter(
    ({ from, date }) => from === sender.id && date >= midnight,
  )
  if (limit !== undefined && today.length >= limit) {
    throw new Refusal({ translationKey: 'messages.dailyMsgLimitReached', translationParams: [limit] })
  }
}
