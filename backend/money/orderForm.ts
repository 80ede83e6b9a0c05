/*
 * Turns the submitted booking form into a placed order. The form names what is bought, a meeting
 * if it has an `appID` and otherwise a paid chat, while title, price, currency and provider come
 * from the sale built by `meetingSale` or `acceptedSale`. The way to pay, the credits, the
 * external method and the proof are then checked against that sale, and each failed check throws a
 * refusal. Updating the meeting, storing the proof and placing the order come after these checks,
 * so a form refused here causes none of the three.
 */
import { roundToCents } from '@/core/formats/money'
import type { PaymentTypeCode } from '@/types/booking'
import { checkBooking } from '../booking/rules'
import { paymentTermsOf } from '../booking/seed'
import { storeFile } from '../files/store'
import type { Person } from '../people/person'
import { Refusal } from '../server/routes'
import type { State } from '../server/state'
import { creditsOf } from '../wallet/records'
import { amountDue, leastByCard, stillProcessing, type Order } from './order'
import { placeOrder, processingOrderFor, unpaidOrderFor, type NewOrder } from './orders'
import { acceptedSale } from './paidChats'

/** An item for sale, with its price from the back end's own records, and the ways in which it can be paid. */
interface Sale extends Pick<NewOrder, 'item' | 'title' | 'price' | 'currency' | 'provider'> {
  ways: Partial<Record<PaymentTypeCode, boolean>>
  externalMethods?: { code: string; name: string }[]
  /** Updates the appointment's price and place (online or at the office) after the order has passed all checks. */
  prepare?(): void
}

const proofTypes = ['application/pdf', 'image/png', 'image/jpeg']

const refusal = (errorMessage: string) => new Refusal({ errorCode: -2434, errorMessage })

/** Places an order from the booking page. The price comes from the back end's records, so the buyer can't change it. */
export function orderFromForm(state: State, buyer: Person, form: FormData): Order {
  // Takes off what only the checks need, so that `...sale` below spreads just the fields that an
  // order keeps.
  const { ways, externalMethods, prepare, ...sale }: Sale = form.has('appID')
    ? meetingSale(state, buyer, form)
    : { ...acceptedSale(state, buyer, form.get('saleID')), ways: { Card: true } }
  // `placeOrder` ends an older unpaid order for the same item, so this check must come first. An
  // older order that is open, or pending by another way than card, passes and gets replaced.
  if (processingOrderFor(state, buyer.id, sale.item)) throw stillProcessing()
  const payment = (Object.keys(ways) as PaymentTypeCode[]).find(
    (way) => ways[way] && way === form.get('payment'),
  )
  if (!payment) throw refusal('This way to pay isn’t offered here')

  // With `Full` someone else pays, so credits in the form are ignored, not refused.
  const credits = payment === 'Full' ? [] : checkedCredits(state, buyer, sale, form)
  const due = amountDue({ ...sale, credits })
  if (due < 0) throw refusal('The credits are more than the price')
  // With a price of 50, a credit of 49 leaves 1 and is refused. A credit of 48 leaves 2 and one of
  // 50 leaves 0, and both pass.
  if (payment === 'Card' && due > 0 && due < leastByCard) {
    throw refusal(`The least that a card can pay is ${leastByCard} ${sale.currency}`)
  }
  const externalMethod = payment === 'Full' ? chosenMethod(externalMethods, form) : undefined
  // If credits cover the whole price, there is nothing to transfer and so nothing to prove.
  const proof = payment === 'DirectTransfer' && due > 0 ? checkedProof(form) : undefined

  prepare?.()
  return placeOrder(state, {
    ...sale,
    credits,
    payment,
    externalMethod,
    buyerId: buyer.id,
    billingMethod: form.get('billingMethod') === 'LGL' ? 'LGL' : 'PRSN',
    proofId: proof && storeFile(state, proof, [buyer.id]).id,
  })
}

function meetingSale(state: State, buyer: Person, form: FormData): Sale {
  const booking = checkBooking(state, buyer, form.get('appID'), form.get('sessionType'))
  const { meeting, specialist, place, price } = booking
  if (!price) throw refusal('This meeting is free for you')
  const { provider, takesCash, takesTransfer, externalMethods } = paymentTermsOf(specialist, meeting.currency)
  const { id, title, currency } = meeting
  return {
    title,
    price,
    currency,
    provider,
    externalMethods,
    item: { kind: 'APPOINTMENT', specialistId: specialist.id, meetingId: id },
    ways: {
      Card: true,
      Cash: takesCash && place === 'Offline',
      DirectTransfer: takesTransfer && currency === 'RON',
      Full: !!externalMethods,
    } satisfies Record<PaymentTypeCode, unknown>,
    // Runs later, because the order can still be refused after the sale is built. It writes to the
    // meeting itself.
    prepare: () => Object.assign(meeting, { sessionTypeCode: place, price }),
  }
}

/**
 * Reads both kinds of credit from the form and checks them against the wallet, without taking
 * anything out yet.
 */
function checkedCredits(state: State, buyer: Person, sale: Pick<Sale, 'item' | 'currency'>, form: FormData) {
  const asked = [
    ...form.getAll('creditsConsumed').map((value) => ({ name: 'Pemix', value })),
    ...form.getAll('externalCredit').map(recordOf),
  ]
  // An empty or zero field is dropped, so it can't trigger the currency check or the check for
  // duplicates.
  const credits = asked
    .map(({ name, value }) => ({ name: String(name), value: roundToCents(Number(value)) }))
    .filter(({ value }) => value !== 0)
  if (credits.length && sale.currency !== 'RON') throw refusal('Credit pays prices in RON only')
  // The loop below compares each credit with the full balance. Two entries of 30 would both pass
  // with a balance of 40.
  if (new Set(credits.map(({ name }) => name)).size < credits.length) throw refusal('A credit is named twice')

  // If this order replaces a pending one, the credits of the old order can be used again.
  const older = unpaidOrderFor(state, buyer.id, sale.item)
  // Only a pending order has had its credits taken out. Those of an open order are still in the
  // wallet and would be counted twice.
  const comingBack = older?.status === 'pending' ? older.credits : []
  for (const { name, value } of credits) {
    const own = creditsOf(state, buyer.id).find((credit) => credit.name === name)
    const balance = roundToCents(
      (own?.value ?? 0) + (comingBack.find((one) => one.name === name)?.value ?? 0),
    )
    // A missing or zero `buyLimit` means no limit. With 10 in the wallet and 40 coming back, the
    // balance is 50, but a `buyLimit` of 30 allows at most 30.
    const isAllowed = value > 0 && value <= Math.min(balance, own?.buyLimit || Infinity)
    if (!isAllowed) throw refusal(`You can’t use this much of your ${name} credit`)
  }
  return credits
}

function chosenMethod(methods: Sale['externalMethods'], form: FormData): string {
  const { code } = recordOf(form.get('externalPayMethod'))
  const method = methods?.find((one) => one.code === code)
  if (!method) throw refusal('This way to pay isn’t offered here')
  return method.name
}

function checkedProof(form: FormData): File {
  const proof = form.get('uploadPayment')
  if (!proof || typeof proof === 'string' || !proofTypes.includes(proof.type) || proof.size > 10 * 2 ** 20) {
    throw refusal('A transfer needs its proof: a PDF, PNG or JPEG of at most 10 MB')
  }
  return proof
}

/**
 * The spread turns JSON such as `null` or `5` into an empty record. A missing form field becomes
 * the text "null", so callers get a record without the expected keys, and only malformed JSON
 * throws here.
 */
function recordOf(part: unknown): Record<string, unknown> {
  try {
    return { ...JSON.parse(String(part)) }
  } catch {
    throw refusal('The order can’t be read')
  }
}
