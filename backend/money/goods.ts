/*
 * Hands over what a buyer has ordered: a period of paid chat, a voucher, free meetings or premium
 * months. The functions write directly to the backend's state or to the specialist's own record,
 * and chats and vouchers are also announced by mail. They don't check whether an order was
 * delivered before, so a second call delivers again.
 */
import { offeredVoucher } from '../benefits/campaigns'
import { paidChatsIn } from '../messages/records'
import { mail } from '../people/mail'
import { nameOf, type Person } from '../people/person'
import { asSpecialist, personById } from '../people/records'
import { remember, type State } from '../server/state'
import { day } from '../server/time'
import { addCredit } from '../wallet/records'
import type { Item, PackItem } from './order'

/** The period of a new paid chat. It begins now, or when the client's current one with the same specialist ends. */
export function nextPaidChat(state: State, clientId: number | undefined, specialistId: number, days: number) {
  const own = paidChatsIn(state).filter(
    (chat) => chat.clientId === clientId && chat.specialistId === specialistId,
  )
  // A chat that has already ended loses against the current time. If the current chat ends in 3
  // days, a new one of 7 days runs from day 3 to day 10.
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

const aYearAhead = () => Date.now() + 365 * day

/** The value of each gift voucher, by its code. */
export const giftsIn = remember(() => {
  const { voucherCode, voucherValue, expirationDate } = offeredVoucher
  // Besides the offered voucher, whose parsed expiry date is extended by a day, there is a code
  // for each case: valid, already used and expired since yesterday.
  return new Map<string, { value: number; expires: number; isUsed?: boolean }>([
    [voucherCode, { value: voucherValue, expires: Date.parse(expirationDate) + day }],
    ['WELCOME-100', { value: 100, expires: aYearAhead() }],
    ['SPRING-200', { value: 200, expires: aYearAhead(), isUsed: true }],
    ['WINTER-50', { value: 50, expires: Date.now() - day }],
  ])
})

export function deliverVoucher(state: State, buyer: Person, { value, isGift }: Item & { kind: 'VOUCHER' }) {
  // A voucher for the buyer becomes credit at once and gets no code. What counts is its value,
  // which can differ from the price paid.
  if (!isGift) {
    addCredit(state, buyer.id, { name: 'Pemix', value })
    return mail(state, buyer, `Your voucher of ${value} RON has been added to your credit.`)
  }
  // The first 8 characters of a UUID come before its first dash, so the code looks like
  // GIFT-1A2B3C4D.
  const code = `GIFT-${crypto.randomUUID().slice(0, 8).toUpperCase()}`
  giftsIn(state).set(code, { value, expires: aYearAhead() })
  mail(state, buyer, `Here is your gift voucher of ${value} RON. It can be used once, within a year.`, code)
}

/** Gives a specialist free meetings or premium access. New premium months begin when the current ones end. */
export function deliverPack(buyer: Person, item: PackItem): void {
  const { practice, details } = asSpecialist(buyer)
  if (item.kind === 'PACK') {
    practice.freeMeets += item.meetings
    return
  }
  // Premium that has run out, or never existed, starts from now.
  const end = new Date(Math.max(Date.now(), practice.premium?.until ?? 0))
  // The order of the spread matters: autoRenew is false only if no earlier premium set it, while
  // the new end replaces the old one. setMonth returns a timestamp and carries over into the next
  // year, so December plus 3 months is March.
  practice.premium = {
    autoRenew: false,
    ...practice.premium,
    until: end.setMonth(end.getMonth() + item.months),
  }
  details.premium = true
}
