import { paidChatsIn } from '../messages/records'
import { mail } from '../people/mail'
import { nameOf, type Person } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import { addCredit } from '../wallet/records'
import type { Item } from './order'

const day = 24 * 60 * 60 * 1000

/** It begins when the client's last one with that specialist ends. */
export function nextPaidChat(state: State, clientId: number | undefined, specialistId: number, days: number) {
  const own = paidChatsIn(state).filter(
    (chat) => chat.clientId === clientId && chat.specialistId === specialistId,
  )
  const startDate = Math.max(Date.now(), ...own.map(({ endDate }) => endDate))
  return { startDate, endDate: startDate + days * day }
}

export function deliverPaidChat(state: State, client: Person, item: Item & { kind: 'PAID_CHAT' }): void {
  const { specialistId, product, days } = item
  const period = nextPaidChat(state, client.id, specialistId, days)
  paidChatsIn(state).push({ clientId: client.id, specialistId, product, ...period })

  const specialist = personById(state, specialistId)
  const end = new Date(period.endDate).toDateString()
  const text = `${nameOf(client)} and ${nameOf(specialist)} can write to each other until ${end}.`
  for (const reader of [client, specialist]) mail(state, reader, text)
}

/** What a gift is worth, by its code. */
export const giftsIn = remember(() => new Map<string, { value: number; isUsed?: boolean }>())

export function deliverVoucher(state: State, buyer: Person, { value, isGift }: Item & { kind: 'VOUCHER' }) {
  if (!isGift) {
    addCredit(state, buyer.id, { name: 'Pemix', value })
    return mail(state, buyer, `Your voucher of ${value} RON has been added to your credit.`)
  }
  const code = `GIFT-${crypto.randomUUID().slice(0, 8).toUpperCase()}`
  giftsIn(state).set(code, { value })
  mail(state, buyer, `Here is your gift voucher of ${value} RON. It can be used once.`, code)
}
