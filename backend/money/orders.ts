import { isHeld } from '../appointments/meeting'
import { meetingsOf, setStatus } from '../appointments/records'
import { billingIn } from '../billing/records'
import { renewHold } from '../booking/holds'
import { confirmBooking, mailBooking } from '../booking/rules'
import { mail } from '../people/mail'
import { personById } from '../people/records'
import type { LocaleText } from '../server/localeText'
import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import { addCredit, creditsOf } from '../wallet/records'
import { deliverPack, deliverPaidChat, deliverVoucher } from './goods'
import { invoiceOrder, listPurchase } from './invoicing'
import { failures, isPack, isUnpaid, type Item, type Order } from './order'

/** All orders, the oldest first. Their status changes only in this file. */
export const ordersIn = remember((): Order[] => [])

/** Finds an order of this buyer. Others can't even tell whether it exists. */
export function orderFor(state: State, id: string | undefined, buyerId: number): Order {
  const order = ordersIn(state).find((one) => one.id === id && one.buyerId === buyerId)
  if (!order) throw new Refusal({ errorCode: -2434, errorMessage: 'There is no such order' })
  return order
}

export type NewOrder = Omit<Order, 'id' | 'status' | 'secret' | 'createdAt'>

function thingOf(item: Item): string {
  if (item.kind === 'APPOINTMENT') return `meeting ${item.meetingId}`
  return item.kind === 'PAID_CHAT' ? `chat with ${item.specialistId}` : `${item.kind} ${item.code}`
}

/** The unpaid order that a new order for the same item would replace. */
export const unpaidOrderFor = (state: State, buyerId: number, item: Item) =>
  ordersIn(state).find(
    (one) => isUnpaid(one) && one.buyerId === buyerId && thingOf(one.item) === thingOf(item),
  )

/**
 * Finds the buyer's order for `item` if its card payment is still being processed. Call this before placing a new
 * order for the same item. Otherwise the buyer could pay twice.
 */
export function processingOrderFor(state: State, buyerId: number, item: Item): Order | undefined {
  const older = unpaidOrderFor(state, buyerId, item)
  return older?.status === 'pending' && older.payment === 'Card' ? older : undefined
}

export function placeOrder(state: State, fields: NewOrder): Order {
  const older = unpaidOrderFor(state, fields.buyerId, fields.item)
  if (older) endUnpaid(state, older, 'replaced', failures.replaced)

  const id = `ORV-${100_001 + ordersIn(state).length}`
  const order: Order = { ...fields, id, status: 'open', secret: crypto.randomUUID(), createdAt: Date.now() }
  const { person, legal } = billingIn(state).get(order.buyerId) ?? {}
  order.billedTo = structuredClone(order.billingMethod === 'LGL' ? legal : person)
  ordersIn(state).push(order)
  listPurchase(state, order)
  const meeting = heldMeetingOf(state, order)
  if (meeting) {
    renewHold(state, meeting)
    setStatus(state, meeting, 'BOOKING IN PROGRESS', { by: order.buyerId })
  }
  return order
}

/** Marks an order as pending, until a developer confirms or refuses the payment on the developer page `/_local`. */
export function awaitMoney(state: State, order: Order): void {
  if (order.status !== 'open' || !begin(state, order)) return
  order.status = 'pending'
  const meeting = heldMeetingOf(state, order)
  if (!meeting) return
  renewHold(state, meeting, { awaitsPayment: true })
  if (order.payment !== 'DirectTransfer') return
  setStatus(state, meeting, 'AWAITING VALIDATION', { by: order.buyerId })
  mailBooking(state, meeting, personById(state, order.buyerId))
}

/** Completes an order and delivers what was ordered, only once. */
export function completeOrder(state: State, order: Order): void {
  if (!isUnpaid(order) || !begin(state, order)) return
  order.status = 'completed'
  order.completedAt = Date.now()

  const { item, buyerId } = order
  const meeting = heldMeetingOf(state, order)
  if (meeting) confirmBooking(state, meeting)
  else if (item.kind === 'PAID_CHAT') deliverPaidChat(state, personById(state, buyerId), item)
  else if (item.kind === 'VOUCHER') deliverVoucher(state, personById(state, buyerId), item)
  else if (isPack(item)) deliverPack(personById(state, buyerId), item)
  invoiceOrder(state, order, meeting)
}

/** Marks an order as failed. Its meeting stays reserved, so that the buyer can try again. */
export function failOrder(state: State, order: Order, failure: LocaleText): void {
  if (!isUnpaid(order)) return
  if (order.status === 'pending' && order.payment === 'DirectTransfer') mailRefusal(state, order, failure)
  endUnpaid(state, order, 'failed', failure)
  const meeting = heldMeetingOf(state, order)
  if (!meeting) return
  renewHold(state, meeting)
  setStatus(state, meeting, 'TERMS ACCEPTED')
}

/** Tells the buyer by mail that her transfer wasn't confirmed. The check can take days, so no page waits for it. */
function mailRefusal(state: State, { buyerId, title, credits }: Order, failure: LocaleText): void {
  const text = [
    `Your transfer for "${title}" wasn’t confirmed. ${failure.en}`,
    credits.length && 'Your credit is back in your wallet.',
    'If your money still arrives, we send it back.',
  ]
  mail(state, personById(state, buyerId), text.filter(Boolean).join(' '))
}

/** Updates orders whose meeting was closed or cancelled, or wasn't booked in time. */
export function followMeetings(state: State): void {
  for (const order of ordersIn(state)) {
    if (isUnpaid(order) && isOrphaned(state, order)) failOrder(state, order, failures.gone)
    const meeting = order.status === 'completed' && meetingOf(state, order)
    if (!meeting) continue
    if (order.payment === 'Cash') invoiceOrder(state, order, meeting)
    if (meeting.status !== 'CANCELED') continue
    Object.assign(order, { status: 'refunded', failure: failures.cancelled })
    moveCredits(state, order, +1)
  }
}

const isOrphaned = (state: State, order: Order) =>
  order.item.kind === 'APPOINTMENT' && !heldMeetingOf(state, order)

const meetingOf = (state: State, { item, buyerId }: Order) =>
  item.kind === 'APPOINTMENT' ? meetingsOf(state, buyerId).find(({ id }) => id === item.meetingId) : undefined

function heldMeetingOf(state: State, order: Order) {
  const meeting = meetingOf(state, order)
  return meeting && isHeld(meeting) ? meeting : undefined
}

export const isCovered = (state: State, { buyerId, credits }: Order) =>
  credits.every(({ name, value }) =>
    creditsOf(state, buyerId).some((credit) => credit.name === name && credit.value >= value),
  )

/** Takes the credits of an open order out of the wallet. Returns whether the order can go on. */
function begin(state: State, order: Order): boolean {
  const isOpen = order.status === 'open'
  if (isOrphaned(state, order)) failOrder(state, order, failures.gone)
  else if (isOpen && !isCovered(state, order)) failOrder(state, order, failures.credit)
  else if (isOpen) moveCredits(state, order, -1)
  return isUnpaid(order)
}

function endUnpaid(state: State, order: Order, status: 'failed' | 'replaced', failure: LocaleText): void {
  if (order.status === 'pending') moveCredits(state, order, +1)
  Object.assign(order, { status, failure })
  listPurchase(state, order)
}

function moveCredits(state: State, { buyerId, credits }: Order, sign: number): void {
  for (const { name, value } of credits) addCredit(state, buyerId, { name, value: sign * value })
}
