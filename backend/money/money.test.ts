// @vitest-environment node
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { meetingsIn, setStatus } from '../appointments/records'
import { slotsOf } from '../appointments/slots'
import { benefitsOf } from '../benefits/records'
import { outboxIn } from '../local/outbox'
import { messagesIn, paidChatsIn } from '../messages/records'
import { demoAccount, findSpecialist } from '../people/records'
import { creditsOf } from '../wallet/records'
import { ordersIn } from './orders'

const backend = createBackend()
beforeEach(() => backend.reset())

const andrei = 'andrei-munteanu'
const proof = new File(['paid'], 'proof.pdf', { type: 'application/pdf' })
/**
 * Computes the slots anew on each call, so a test sees the effect of a hold or a release.
 */
const slotsAt = (slug: string) => slotsOf(backend, findSpecialist(backend, 'pemixUrl', slug)!)
const meeting = (id: string) => meetingsIn(backend).find((one) => one.id === id)
/**
 * Sends requests without an account. The provider's page needs only the secret in its address.
 */
const visitor = askAs(backend)

function formOf(fields: Record<string, string | File>) {
  const form = new FormData()
  Object.entries(fields).forEach(([name, value]) => form.append(name, value))
  return form
}

/** A client, with the requests that the booking page sends for her. */
function client(word: string) {
  const ask = askAs(backend, word)
  const json = async (path: string, body?: unknown) => (await ask(path, body)).json()
  // Takes the specialist's last free slot unless a test passes one. A held slot leaves the list,
  // so holding twice in a row gets two different slots.
  const slot = (slug: string, { startDate } = slotsAt(slug).at(-1)!) =>
    `/rest/v2/public/bookingWizard/slot/${slug}/${startDate}`
  return {
    ask,
    json,
    slot,
    hold: async (slug: string): Promise<string> => (await json(`${slot(slug)}/acceptBookingTerms`)).appUUID,
    // An accepted order answers with its id in "obj", and a refused one has no such property. The
    // tests tell the two apart by that.
    order: (fields: Record<string, string | File>) =>
      json('/rest/bookings', formOf({ sessionType: 'Online', payment: 'Card', ...fields })),
    // Returns the address that the order redirects to without following it. That is the provider's
    // page if a card has to be charged, or the app if credit, cash or a transfer settles the
    // order.
    open: async (id: string, more = '') =>
      (await ask(`/rest/bookings?orderID=${id}${more}`)).headers.get('Location') ?? '',
    // Answers true for a paid order, and an object with an error code for one that failed.
    verify: (id: string) => json(`/rest/v2/appointment/info/verifyBookingOrder/${id}`),
    credit: (name = 'Pemix') =>
      creditsOf(backend, demoAccount(backend, word).id).find((one) => one.name === name)?.value ?? 0,
  }
}

const maya = client('client')
const livia = client('two-credits')
const choose = (page: string, choice: string) => visitor(page, formOf({ choice }))
/**
 * Pays the newest order, no matter whose it is, so it has to follow the request that creates the
 * order. The card number decides the outcome: the default one pays, and the tests below use others
 * for a refused and a pending payment.
 */
const payLastOrder = (number = '4242 4242 4242 4242') =>
  visitor('/_local/card/confirm', { clientSecret: ordersIn(backend).at(-1)!.secret, number })

describe('a slot that is held for a client', () => {
  it('can’t be booked by others until the client’s time has run out', async () => {
    // Has to be read before the hold, which takes this same slot out of the list.
    const slot = slotsAt(andrei).at(-1)!
    const appID = await maya.hold(andrei)
    const { obj } = await maya.order({ appID })
    const page = await maya.open(obj)

    expect(slotsAt(andrei)).not.toContainEqual(slot)
    // The client who holds the slot can still open it, and finds her own meeting there.
    expect(await maya.json(`${maya.slot(andrei, slot)}/details`)).toMatchObject({ appUUID: appID })
    // Another client must be turned away from the slot, the meeting and the order, even with the
    // right ids.
    for (const path of [
      `${livia.slot(andrei, slot)}/acceptBookingTerms`,
      `/rest/v2/public/bookingWizard/app/${appID}`,
      `/rest/bookings?orderID=${obj}`,
      `/rest/v2/appointment/info/verifyBookingOrder/${obj}`,
    ]) {
      expect((await livia.ask(path)).status, path).toBe(400)
    }

    // Moves the clock 21 minutes ahead, past the time for which a slot is held. Only Date is
    // faked, so that real timers keep working for the requests.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 21 * 60_000 })
    backend.tick()
    // The provider's page is still open at this point. Paying there must not book the slot that
    // has just been released.
    await choose(page, 'pay')
    expect(slotsAt(andrei)).toContainEqual(slot)
    expect(await maya.verify(obj)).toMatchObject({ errorCode: -877 })
  })

  it('can be booked by others again when the client picks another time', async () => {
    const slot = slotsAt(andrei).at(-1)!
    await maya.hold(andrei)
    // The second hold takes the next slot from the end, which must free the first one.
    await maya.hold(andrei)
    expect(slotsAt(andrei)).toContainEqual(slot)
  })

  it('has no trace of the client in its history if she gives up an appointment that the specialist offers', async () => {
    const history = () => meeting('open-offer')!.audit
    // Copies the history, because the later steps may change the same array.
    const before = structuredClone(history())
    const { appUUID: appID } = await maya.json('/rest/v2/appointment/open-offer/acceptBookingTerms')
    await choose(await maya.open((await maya.order({ appID })).obj), 'decline')
    // A declined card doesn't release the meeting: the accepted terms remain, and the client could
    // try again.
    expect(history().at(-1)).toEqual({ date: expect.any(Number), status: 'TERMS ACCEPTED' })

    // Holding another slot gives up the offer. Its history must then lose the accepted terms and
    // end with a single new entry.
    await maya.hold(andrei)
    expect(history()).toEqual([...before, { date: expect.any(Number), status: 'WAITING' }])
  })

  it('is invoiced by the company that the specialist chose for these hours', async () => {
    const clinic = 20011
    const { weekdays } = demoAccount(backend, 'specialist').practice!.week
    // Sets the company on all weekday ranges, so it doesn't matter which of them the last slot
    // falls in.
    for (const range of weekdays.flatMap((weekday) => weekday.range)) range.billingLegal = clinic
    expect(meeting(await maya.hold(andrei))).toMatchObject({ billingLegal: clinic, serviceType: 'FFS' })
  })
})

describe('an order', () => {
  // Builds a credit from outside the app, which the order form carries as JSON text.
  const norvela = (value: number) => JSON.stringify({ name: 'Norvela', value, buyLimit: 0 })

  // Most amounts lie just past a limit. Livia has 150 in credit, so 150.01 is too much. For the
  // specialist in the fourth and fifth rows, 121 exceeds the price, and 119 leaves less than 2 RON
  // to charge.
  it.each<[string, string, Record<string, string | File>]>([
    ['more credit than the client has', andrei, { creditsConsumed: '150.01' }],
    ['more credit than its limit', andrei, { externalCredit: norvela(101) }],
    ['a negative credit', andrei, { creditsConsumed: '-5' }],
    ['more credit than the price', 'ruxandra-ionascu', { creditsConsumed: '121' }],
    ['less than 2 RON for the card', 'ruxandra-ionascu', { creditsConsumed: '119' }],
    ['credit for a price in EUR', 'marco-bellini', { creditsConsumed: '5' }],
    ['cash for an online meeting', andrei, { payment: 'Cash' }],
    ['a transfer without proof', andrei, { payment: 'DirectTransfer' }],
    ['a transfer that isn’t offered', 'marco-bellini', { payment: 'DirectTransfer', uploadPayment: proof }],
    ['an external method that isn’t offered', andrei, { payment: 'Full' }],
    ['a place that isn’t offered', 'marco-bellini', { sessionType: 'Offline' }],
  ])('is refused with %s', async (_, slug, fields) => {
    const appID = await livia.hold(slug)
    expect(await livia.order({ appID, ...fields })).not.toHaveProperty('obj')
    // The same meeting can be ordered without the extra fields. This shows that they caused the
    // refusal, and that a refused order doesn't use up the hold.
    expect(await livia.order({ appID })).toHaveProperty('obj')
  })

  // The last column is Maya's credit afterwards. She starts with 400, so 320 leaves 80, cash
  // leaves 400, and 20.5 leaves 379.5.
  it.each<[string, Record<string, string | File>, string, string, number]>([
    ['credits', { creditsConsumed: '320' }, 'rediFrom=mobilpay', 'BOOKED', 80],
    ['cash', { payment: 'Cash', sessionType: 'Offline' }, 'offpay=y', 'BOOKED', 400],
    [
      'transfer',
      { payment: 'DirectTransfer', uploadPayment: proof, creditsConsumed: '20.5' },
      'directpay=y',
      'AWAITING VALIDATION',
      379.5,
    ],
  ])('paid by %s returns to the app, and takes credit only once', async (_, fields, mark, status, credit) => {
    const appID = await maya.hold(andrei)
    const { obj } = await maya.order({ appID, ...fields })
    // The address is opened twice, as after a reload. The second visit must return to the app
    // again without taking more credit.
    await maya.open(obj)
    expect(await maya.open(obj)).toContain(mark)
    expect([meeting(appID)?.status, maya.credit()]).toEqual([status, credit])
  })

  it('gives its credits back when it is refused or replaced, and can’t be paid afterwards', async () => {
    const appID = await maya.hold(andrei)
    const transfer = { appID, payment: 'DirectTransfer', uploadPayment: proof, creditsConsumed: '300' }
    const refused = (await maya.order(transfer)).obj
    await maya.open(refused)
    await visitor(`/_local/orders/${refused}`, { hasArrived: false })
    // Opening the transfer took 300 of the 400, and the refusal has returned it. The meeting is
    // still held, so it can be ordered again below.
    expect([meeting(appID)?.status, maya.credit()]).toEqual(['TERMS ACCEPTED', 400])

    // This transfer takes 300 once more. The order for 250 replaces it, and the one for 100
    // replaces that in turn. Only the last one may keep its credit, which leaves 400 - 100 = 300.
    await maya.open((await maya.order(transfer)).obj)
    const oldPage = await maya.open((await maya.order({ appID, creditsConsumed: '250' })).obj)
    const { obj } = await maya.order({ appID, creditsConsumed: '100' })
    const page = await maya.open(obj)
    // Tries the replaced order's page first, then pays the current one twice. Neither the old page
    // nor the repeat may have an effect.
    for (const address of [oldPage, page, page]) await choose(address, 'pay')

    expect(ordersIn(backend).map(({ status }) => status)).toEqual([
      'failed',
      'replaced',
      'replaced',
      'completed',
    ])
    expect([await maya.verify(obj), maya.credit()]).toEqual([true, 300])
    expect(await maya.order({ appID })).not.toHaveProperty('obj')
  })

  it('paid by transfer reserves the slot until the meeting begins, and then fails with a mail if no money has arrived', async () => {
    const appID = await maya.hold(andrei)
    const transfer = { payment: 'DirectTransfer', uploadPayment: proof, creditsConsumed: '300' }
    const { obj } = await maya.order({ appID, ...transfer })
    await maya.open(obj)
    const { startDate } = meeting(appID)!
    // One millisecond before the start, the slot is still reserved and the 300 in credit is still
    // taken.
    vi.useFakeTimers({ toFake: ['Date'], now: startDate - 1 })
    backend.tick()
    expect([meeting(appID)?.status, maya.credit()]).toEqual(['AWAITING VALIDATION', 100])

    // The start itself is the limit: the meeting is gone and the credit is back at 400.
    vi.setSystemTime(startDate)
    backend.tick()
    // The extra tick must not refund or write again. The expected list below has one mail, and its
    // length is compared too.
    backend.tick()
    expect([meeting(appID), maya.credit()]).toEqual([undefined, 400])
    const mails = outboxIn(backend).filter(({ text }) => text.includes('wasn’t confirmed'))
    expect(mails).toMatchObject([{ to: demoAccount(backend, 'client').email }])
  })

  // Covers both kinds of card payment: the meeting is left pending on the provider's page, and the
  // voucher by the number of its card.
  it('isn’t replaced by a new order while its card payment is being processed', async () => {
    const appID = await maya.hold(andrei)
    const { obj } = await maya.order({ appID })
    await choose(await maya.open(obj), 'pending')
    const voucher = '/rest/v2/store/payProduct?product=VOUCHER&code=VOUCHER_500'
    await maya.ask(voucher)
    await payLastOrder('4000 0000 0000 0077')

    expect(await maya.order({ appID })).toMatchObject({ translationKey: 'app.payment.processing' })
    const mine = await maya.json('/rest/v2/client/getMyAppointments', {})
    expect(mine).toContainEqual(expect.objectContaining({ id: appID, canBeBooked: false }))
    // Asking for the same voucher again leads back to the app instead of to a new payment. The two
    // statuses below confirm that no third order was added.
    expect((await maya.ask(voucher)).headers.get('Location')).toContain('rediFrom=stripe')
    expect(ordersIn(backend).map(({ status }) => status)).toEqual(['pending', 'pending'])
  })

  // Both orders are accepted, because credit is only taken on payment. The first one uses up the
  // 150, so the second must fail instead of bringing the credit below zero.
  it('can’t spend credit that another order has spent meanwhile', async () => {
    const first = await livia.order({ appID: await livia.hold(andrei), creditsConsumed: '150' })
    const second = await livia.order({ appID: await livia.hold('zsofia-kertesz'), creditsConsumed: '150' })
    for (const { obj } of [first, second]) await choose(await livia.open(obj), 'pay')
    expect(await livia.verify(second.obj)).toMatchObject({ errorCode: -877 })
    expect(livia.credit()).toBe(0)
  })

  // The order takes 320 of 400, and the first tick after the cancellation returns it. The second
  // tick must leave the credit at 400.
  it('is refunded once when its meeting is cancelled', async () => {
    const appID = await maya.hold(andrei)
    await maya.open((await maya.order({ appID, creditsConsumed: '320' })).obj)
    setStatus(backend, meeting(appID)!, 'CANCELED')
    backend.tick()
    backend.tick()
    expect(maya.credit()).toBe(400)
  })

  // The "pf" parameter stands for the choice to save or reuse a card, and "pm" names the saved
  // card. The first payment names none, so it saves a new one.
  it('saves a card, and pays with a saved card, only with "Pay Faster"', async () => {
    const { obj } = await livia.order({ appID: await livia.hold(andrei) })
    await choose(await livia.open(obj, '&pm=null&pf=true'), 'pay')
    const { panMasked } = await livia.json('/rest/v2/public/bookingWizard/client/details')

    const next = await livia.order({ appID: await livia.hold(andrei) })
    const pageWith = async (pf: boolean) =>
      (await visitor(await livia.open(next.obj, `&pm=${panMasked}&pf=${pf}`))).text()
    expect(await pageWith(true)).toContain(`saved card ${panMasked}`)
    expect(await pageWith(false)).not.toContain('saved card')
  })
})

describe('the price', () => {
  const details = async (word: string, slug: string, serviceType?: string) => {
    // Without a service type, this is simply the last slot. With one, it is the last slot of that
    // type, as a specialist may offer several.
    const slot = slotsAt(slug).findLast((one) => !serviceType || one.serviceType === serviceType)
    return client(word).json(`${maya.slot(slug, slot)}/details`)
  }

  it.each<[string, string, string | undefined, object]>([
    ['company', 'serban-stoica', undefined, { free: true, isFreeReason: 'companyBenefits' }],
    ['benefit-used', 'serban-stoica', undefined, { free: false, initialPrice: 210 }],
    ['subscriber', 'elena-voicu', 'SUB', { free: true, isFreeReason: 'subscription' }],
    ['two-credits', 'elena-voicu', 'FFSUB', { initialPrice: 280 }],
    ['two-credits', 'elena-voicu', 'SUB', { translationKey: 'appointments.appointmentForSubscriberOnly' }],
  ])('depends on the benefits of "%s" at %s (service type %s)', async (word, slug, serviceType, expected) => {
    expect(await details(word, slug, serviceType)).toMatchObject(expected)
  })

  // The first request uses up the free meeting with this specialist, so the same request for
  // another of her slots is refused.
  it('is zero only for the first meeting, and the specialist receives the client’s message', async () => {
    const bookFree = (uuid: string) =>
      livia.ask('/rest/v2/appointment/action/bookFree', {
        uuid,
        sessionTypeCode: 'Online',
        bookingMessage: 'Hi',
      })
    expect((await bookFree(await livia.hold('oksana-melnyk'))).status).toBe(200)
    expect(messagesIn(backend).at(-1)).toMatchObject({ to: 2010, text: 'Hi' })
    expect((await bookFree(await livia.hold('oksana-melnyk'))).status).toBe(400)
  })

  it('is paid by a company that allows only online meetings, as long as the client has free sessions left', async () => {
    const noor = client('online-only')
    const [benefit] = benefitsOf(backend, 1102)
    // Changes the stored benefit directly, so that one booking uses it up. The same object is read
    // again at the end.
    benefit!.sessionsLeft = 1
    const book = async (appointmentUUID: string, sessionType: string) =>
      (await noor.ask('/rest/v2/client/company/book', { appointmentUUID, sessionType })).status

    const id = await noor.hold('kofi-mensah')
    // The offline attempt comes first and must not cost the session, or the online booking after
    // it would be refused too.
    expect([await book(id, 'Offline'), await book(id, 'Online')]).toEqual([400, 200])
    expect(await book(await noor.hold('kofi-mensah'), 'Online')).toBe(400)

    setStatus(backend, meeting(id)!, 'CANCELED')
    backend.tick()
    backend.tick()
    // The cancelled meeting gives its session back, and the second tick must not add another.
    expect(benefit!.sessionsLeft).toBe(1)
  })
})

// Livia starts with 150. The refused card adds nothing, and the good card adds 500 once although
// it is sent twice, which makes 650. Her gift then raises Maya's credit from 400 to 900 and leaves
// her own unchanged.
it('a voucher adds credit, and the code of a gift adds credit once', async () => {
  const buy = '/rest/v2/store/payProduct?product=VOUCHER&code=VOUCHER_500&billingType=PRSN&buyForMe='
  await livia.ask(`${buy}true`)
  await payLastOrder('4000 0000 0000 0002')
  expect(livia.credit()).toBe(150)
  await payLastOrder()
  await payLastOrder()
  expect(livia.credit()).toBe(650)

  await livia.ask(`${buy}false`)
  await payLastOrder()
  // Reads the code from the first mail in the outbox, where the newest one is expected. The second
  // attempt sends the same code and is refused.
  const redeem = async () =>
    (await maya.ask(`/rest/v2/account/useVoucher/${outboxIn(backend)[0]?.code}`)).status
  expect([await redeem(), await redeem(), maya.credit(), livia.credit()]).toEqual([200, 400, 900, 650])
})

it('a second paid chat begins when the first ends', async () => {
  const question = { profileID: 7020, productName: 'oneWeek' }
  const { saleID } = await livia.json('/rest/v2/specialist/store/getPaidChatWizardDetails', question)
  await livia.ask(`/rest/v2/specialist/store/acceptPaidChatTerms/${saleID}`)
  // Runs twice with the same sale, so the client buys the chat again while her first one has
  // hardly begun.
  for (let times = 2; times--;) {
    await livia.order({ saleID })
    await payLastOrder()
  }
  const [first, second] = paidChatsIn(backend).filter(({ clientId }) => clientId === 1100)
  // The second period is added to the end of the first, so no paid day is lost to an overlap.
  expect(second).toMatchObject({ specialistId: 2020, startDate: first!.endDate })
})
