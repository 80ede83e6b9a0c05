import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { Notify } from 'quasar'
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { createRouter, createWebHistory, RouterView } from 'vue-router'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { eventBus } from '@/core/eventBus'
import { book } from '@/core/navigation/appointmentPages'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { askConfirmation } from '@/core/notices/confirmation'
import { BillingInfo } from '@/features/billing'
import { PersonalInformationMinimal } from '@/features/personalDetails'
import { getLocalStorage } from '@/core/storage'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { createStore } from '@/store'
import type { AvailabilitySlot } from '@/types/slot'
import { meetingsOf } from '../../../backend/appointments/records'
import { failures } from '../../../backend/money/order'
import { awaitMoney, completeOrder, failOrder, ordersIn } from '../../../backend/money/orders'
import { asSpecialist, personById } from '../../../backend/people/records'
import { addCredit } from '../../../backend/wallet/records'
import { askAs } from '../../../tests/support/askBackend'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import BookingPage from './BookingPage.vue'
import { toTimeOption } from './choice/timeOptions'

vi.mock('@/plugins/inAppBrowser')
vi.mock('@/core/notices/confirmation', () => ({ askConfirmation: vi.fn(async () => true) }))

const backend = useLocalBackend()
const specialists = {
  'andrei-munteanu': 2001,
  'elena-voicu': 2003,
  'mateo-ferrer': 2004,
  'oksana-melnyk': 2010,
  'adela-nistor': 2022,
  'serban-stoica': 2018,
  pemix: 3,
}
type Slug = keyof typeof specialists

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'log').mockImplementation(() => {})
  Element.prototype.scrollIntoView = () => {}
  // The client closes each payment window at once.
  vi.mocked(openBrowserWindow)
    .mockReset()
    .mockReturnValue({
      addEventListener: (name, handler) => name === 'exit' && handler({} as never),
      close() {},
    })
})

/** Those of the last day, the first of which is an appointment. */
async function slotsOf(slug: Slug): Promise<AvailabilitySlot[]> {
  const reply = await askAs(backend)(`/rest/v2/public/availableSlots/${specialists[slug]}`)
  const { slots }: { slots: AvailabilitySlot[] } = await reply.json()
  return slots.slice(slots.findLastIndex(({ id, startDate }) => id?.endsWith(`-${startDate}`)))
}
const slotPath = async (slug: Slug = 'andrei-munteanu', index = 1) =>
  `/${slug}/slot/${(await slotsOf(slug))[index]?.startDate}`
const detailsOf = (path: string) =>
  `GET /rest/v2/public/bookingWizard/slot${path.replace('/slot', '')}/details`

async function open(path: string, { as = 'client', replies = {} as Record<string, unknown> } = {}) {
  if (as) await backend.signIn(as)
  const answer = vi.fn(backend.answer)
  const asked = answerRequests(replies, answer)
  const routes = Object.entries({
    bookingWizard: '/:specialistUrl/app/:appId/:productId?',
    bookingWizardSlot: '/:specialistUrl/slot/:slotStart/:productId?',
    bookingWizardChat: '/:specialistUrl/paidChat/:paidChatProduct/:profileId',
    bookingWizardVoucher: '/voucher/:voucherCode',
  }).map(([name, path]) => ({ name, path, component: BookingPage }))
  const router = createRouter({ history: createWebHistory(), routes })
  await router.push(path)
  const store = createStore()
  const wrapper: VueWrapper = await mountApp(RouterView, {
    router,
    store,
    plugins: [pemixRoute, pemixAnalytics],
  })
  const notices = vi.spyOn(Notify, 'create')

  /** Until no further request goes out. */
  async function settle() {
    for (let quiet = 0; quiet < 5;) {
      const count = asked.length
      await Promise.all(answer.mock.results.map(({ value }) => value))
      await flushPromises()
      quiet = asked.length === count ? quiet + 1 : 0
    }
  }
  const control = (name: string) => wrapper.get(`[data-tst=${name}]`)
  const tap = (name: string) => control(name).trigger('click').then(settle)
  await settle()

  return {
    wrapper,
    router,
    store,
    settle,
    control,
    tap,
    goTo: (path: string) => router.push(path).then(settle),
    sent: (ending: string) => asked.filter(({ request }) => request.endsWith(ending)).map(({ body }) => body),
    lastNotice: () => (notices.mock.lastCall?.[0] as { message?: string } | undefined)?.message,
    async press() {
      for (const box of wrapper.findAll('#booking-terms [aria-checked=false]')) await box.trigger('click')
      await tap('COMPLETE_BOOKING')
    },
    async pickTime(slot?: AvailabilitySlot) {
      wrapper.getComponent({ name: 'QPemixSelect' }).vm.$emit('update:modelValue', toTimeOption(slot!))
      await settle()
    },
    async useCredit(index: number, amount: string) {
      await wrapper.findAll('[data-tst=USE_CREDITS]')[index]?.trigger('click')
      await wrapper.findAll('[data-tst=CREDITS_TO_USE]').at(-1)?.setValue(amount)
      await settle()
    },
  }
}

describe('another time', () => {
  it('isn’t booked while its details load or after they failed; Back leads to the one before', async () => {
    const [first, second] = [await slotPath(), await slotPath('andrei-munteanu', 2)]
    const details = laterReply()
    const page = await open(`${first}/product-7`, { replies: { [detailsOf(second)]: details.reply } })
    await page.pickTime((await slotsOf('andrei-munteanu'))[2])
    expect(page.router.currentRoute.value.path).toBe(`${second}/product-7`)

    await page.press()
    expect(page.lastNotice()).toBe('Please select the time when the meeting will take place')
    expect(document.activeElement?.closest('#meeting-time')).not.toBeNull()
    details.arrive(Response.json({ errorMessage: 'Just taken' }, { status: 400 }))
    await page.settle()
    expect(page.lastNotice()).toBe('Just taken')
    await page.press()
    expect(page.sent('acceptBookingTerms')).toEqual([])

    await page.goTo(`${first}/product-7`)
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.press()
    expect(page.sent(`${first.split('/').at(-1)}/acceptBookingTerms`)).toEqual([
      ["Dasolin's Terms and conditions", "Dasolin's information note"],
    ])
    expect(page.sent('/rest/bookings')).toMatchObject([{ corporateProductId: 'product-7' }])
  })

  it('must be chosen after another day', async () => {
    const page = await open(await slotPath())
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.wrapper.get('.picker-field').trigger('click').then(page.settle)
    page.wrapper.getComponent({ name: 'QDate' }).vm.$emit('update:modelValue', '2099/01/05', 'month')
    await page.settle()
    await page.press()
    expect(page.lastNotice()).toBe('Please select the time when the meeting will take place')
  })

  it('keeps who is billed, and takes away the cash that an online meeting can’t be paid with', async () => {
    const page = await open(await slotPath())
    page.wrapper.getComponent(BillingInfo).vm.$emit('selectedMethod', 'LGL')
    await page.settle()
    page.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
    await page.tap('MEETING_LOCATION_OFFLINE')
    await page.tap('PAYMENT_TYPE_Cash')
    await page.pickTime((await slotsOf('andrei-munteanu'))[2])
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.press()
    expect(page.sent('/rest/bookings')).toMatchObject([
      { billingMethod: 'LGL', payment: 'Card', sessionType: 'Online' },
    ])
  })
})

describe('what has changed since the page was opened is shown before it is booked', () => {
  const practiceOf = (id: number) => asSpecialist(personById(backend, id)).practice
  function askForAnHour(price: number) {
    for (const range of practiceOf(2001).week.weekdays.flatMap(({ range }) => range)) range.price = price
  }

  it('a price, which then stays as it is', async () => {
    const page = await open(await slotPath())
    await page.tap('MEETING_LOCATION_OFFLINE')
    await page.tap('PAYMENT_TYPE_Cash')
    askForAnHour(480)
    await page.press()
    expect(page.lastNotice()).toBe(
      'The price has changed: it is now 480 RON. Please check the total before you book.',
    )
    expect(page.control('INFO_TOTAL_PRICE').text()).toBe('480 RON')
    expect(page.sent('/rest/bookings')).toEqual([])

    askForAnHour(500)
    await page.press()
    expect(page.sent('/rest/bookings')).toMatchObject([{ sessionType: 'Offline', payment: 'Cash' }])
    expect(ordersIn(backend).at(-1)).toMatchObject({ price: 480 })
  })

  it('the time of an appointment', async () => {
    const page = await open('/andrei-munteanu/app/open-offer')
    await page.tap('MEETING_LOCATION_ONLINE')
    meetingsOf(backend, 2001).find(({ id }) => id === 'open-offer')!.startDate += 15 * 60_000
    await page.press()
    expect(page.lastNotice()).toContain('The specialist has changed this meeting')
    expect(page.sent('/rest/bookings')).toEqual([])
  })

  it('a paid chat’s price', async () => {
    const page = await open('/ioana-parvulescu/paidChat/oneWeek/7005')
    for (const offer of practiceOf(2005).paidChat.offers) offer.price = 260
    await page.press()
    expect(page.control('INFO_TOTAL_PRICE').text()).toBe('260 RON')
    expect(page.sent('/rest/bookings')).toEqual([])
    await page.press()
    expect(page.sent('/rest/bookings')).toHaveLength(1)
  })
})

it('orders the paid chat whose terms were accepted, though each reading begins a sale of its own', async () => {
  let saleID = 0
  const page = await open('/ioana-parvulescu/paidChat/oneWeek/7005', {
    replies: {
      'POST /rest/v2/specialist/store/getPaidChatWizardDetails': () => ({
        saleID: ++saleID,
        initialPrice: 90,
      }),
      'GET /rest/v2/specialist/store/acceptPaidChatTerms/2': true,
    },
  })
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([{ saleID: '2' }])
  expect(page.sent('/acceptPaidChatTerms/2')).toHaveLength(1)
})

it('offers another time in place of one that somebody else has taken', async () => {
  const path = await slotPath()
  const page = await open(path)
  await page.tap('MEETING_LOCATION_ONLINE')
  const other = askAs(backend, 'two-credits')
  await other(`/rest/v2/public/bookingWizard/slot${path.replace('/slot', '')}/acceptBookingTerms`)
  await page.press()
  expect(page.lastNotice()).toBe('This appointment is no longer available')
  expect(page.wrapper.get('#meeting-time').text()).toContain('Please select the time')
  const { options } = page.wrapper.getComponent({ name: 'QPemixSelect' }).props()
  expect(options).not.toContainEqual(expect.objectContaining({ value: Number(path.split('/').at(-1)) }))
})

it('keeps the place that a visitor chose before signing in', async () => {
  const page = await open(await slotPath(), { as: '' })
  await page.tap('MEETING_LOCATION_OFFLINE')
  await backend.signIn('client')
  page.store.commit('userInfo/updateIsLoggedIn', true)
  await page.settle()
  expect(page.control('MEETING_LOCATION_OFFLINE').attributes('aria-checked')).toBe('true')
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([{ sessionType: 'Offline' }])
})

it('books in the chosen place, whatever the back end calls a free choice in the client’s language', async () => {
  const [offer] = meetingsOf(backend, 2001).filter(({ id }) => id === 'open-offer')
  const details = { ...offer, sessionTypeCode: 'Both', sessionType: 'Ambele', initialPrice: 320 }
  const replies = { 'GET /rest/v2/public/bookingWizard/app/open-offer': details }
  const page = await open('/andrei-munteanu/app/open-offer', { replies })
  await page.tap('MEETING_LOCATION_OFFLINE')
  await page.press()
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([{ sessionType: 'Offline' }, { sessionType: 'Online' }])
})

it('spends the credits that are ticked, within their limits and the price', async () => {
  const page = await open(await slotPath('adela-nistor'), { as: 'two-credits' })
  expect(page.wrapper.text()).toContain('Orvia credits — 150 Ron')
  const total = () => page.control('INFO_TOTAL_PRICE').text()
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.useCredit(0, '900')
  expect(total()).toBe('90 RON')
  await page.useCredit(1, '95')
  expect(total()).toBe('90 RON')
  expect(
    page.wrapper.findAll<HTMLInputElement>('[data-tst=CREDITS_TO_USE]').map(({ element }) => element.value),
  ).toEqual(['150', '0'])

  await page.wrapper.findAll('[data-tst=CREDITS_TO_USE]')[1]?.setValue('89')
  expect(total()).toBe('1 RON')
  expect(page.wrapper.get('#payment-total').text()).toContain('with the card is 2 RON')
  await page.wrapper.findAll('[data-tst=CREDITS_TO_USE]')[1]?.setValue('40.5')
  await page.tap('USE_CREDITS')
  expect(total()).toBe('199.5 RON')
  await page.press()
  const [order] = page.sent('/rest/bookings')
  expect(order).not.toHaveProperty('creditsConsumed')
  expect(order).toMatchObject({ externalCredit: expect.stringMatching(/"Norvela".*"value":40.5/) })
})

it('offers the specialist’s own method for an appointment alone, and spends no credit with it', async () => {
  const page = await open(await slotPath('adela-nistor'))
  expect(page.wrapper.text()).not.toContain('Full payment')
  await page.pickTime((await slotsOf('adela-nistor'))[0])
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.useCredit(0, '50')
  await page.tap('PAYMENT_TYPE_Full')
  expect(page.control('INFO_TOTAL_PRICE').text()).toBe('240 RON')
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([
    { payment: 'Full', creditsConsumed: '0', externalPayMethod: expect.stringContaining('"value":1') },
  ])
})

it.each([
  ['too large', 'application/pdf', 10 * 1024 * 1024 + 1, 'must not exceed 10mb'],
  ['of another type', 'image/gif', 1024, 'type not supported'],
])('sends no transfer whose proof is %s', async (_, type, size, told) => {
  const page = await open(await slotPath())
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.tap('PAYMENT_TYPE_DirectTransfer')
  const proof = new File([new Uint8Array(size)], 'proof', { type })
  page.wrapper.getComponent({ name: 'QFile' }).vm.$emit('update:modelValue', proof)
  expect(page.lastNotice()).toContain(told)
  await page.press()
  expect(page.lastNotice()).toBe('Please upload bank statement')
})

it('marks the name and the dial code that a booking lacks', async () => {
  const page = await open(await slotPath())
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.control('USER_LAST_NAME').setValue(' ')
  await page.control('PHONE_NO').setValue('07700900111')
  await page.press()
  expect(page.lastNotice()).toContain('personal information')
  expect(page.wrapper.findAll('#personal-info-section .q-field--error')).toHaveLength(2)
})

it.each([
  [PersonalInformationMinimal, 'personal information'],
  [BillingInfo, 'person tab'],
])('holds the booking until a save has succeeded (%#)', async (form, name) => {
  const page = await open(await slotPath())
  const { vm } = page.wrapper.getComponent(form as typeof BillingInfo)
  await page.tap('MEETING_LOCATION_ONLINE')
  vm.$emit('personalDirty', true)
  vm.$emit('saved', false)
  await page.press()
  expect(page.lastNotice()).toBe(`Please save the data added on ${name}`)
  vm.$emit('saved', true)
  await page.press()
  expect(page.sent('/rest/bookings')).toHaveLength(1)
})

it('charges a saved card once the billing details have address and phone, and never stops cash for them', async () => {
  let personDetails = ['Petru Sandu']
  const client = () => ({ panMasked: '5*** &44', payFaster: true, billingMethod: 'PRSN', personDetails })
  const page = await open(await slotPath(), {
    replies: { 'GET /rest/v2/public/bookingWizard/client/details': client },
  })
  await page.tap('MEETING_LOCATION_OFFLINE')
  await page.press()
  expect(page.lastNotice()).toContain('Pay Faster')
  expect(openBrowserWindow).not.toHaveBeenCalled()

  await page.tap('PAYMENT_TYPE_Cash')
  await page.press()
  expect(openBrowserWindow).toHaveBeenCalledOnce()

  await page.pickTime((await slotsOf('andrei-munteanu'))[2])
  await page.tap('MEETING_LOCATION_ONLINE')
  personDetails = ['Petru Sandu', 'RO', 'Strada Lungă 1', '', '', '', '', '0722000000']
  page.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
  await page.press()
  expect(openBrowserWindow).toHaveBeenLastCalledWith(
    expect.stringContaining('&pm=5***+%2644&pf=true&langCode=en'),
  )
})

it('books the slot anew once the hold of an earlier try has run out', async () => {
  const page = await open(await slotPath())
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  page.store.commit('booking/setAppId', 'released')
  await page.press()
  expect(page.lastNotice()).toBe('Please try to book this meeting again')
  await page.press()
  expect(page.sent('/rest/bookings')).toHaveLength(2)
})

it('orders nothing while the e-mail address isn’t validated', async () => {
  const replies = { 'GET /rest/v2/client/invalidEmail': { email: 'maya@example.com' } }
  const page = await open(await slotPath(), { replies })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  expect(page.lastNotice()).toContain('resend you the validation email to maya@example.com')
  expect(page.sent('/rest/bookings')).toEqual([])
})

it('sends a message to the specialist it was written for, once', async () => {
  const page = await open(await slotPath('oksana-melnyk'))
  const startDate = (await slotsOf('mateo-ferrer'))[1]?.startDate
  book(() => {}, { specialist: 'mateo-ferrer', startDate, bookingMessage: 'For Mateo' })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  await page.goTo(`/mateo-ferrer/slot/${startDate}`)
  await page.press()

  const [other, his] = page.sent('/bookFree')
  expect(other).not.toHaveProperty('bookingMessage')
  expect(his).toHaveProperty('bookingMessage', 'For Mateo')
  expect(page.store.state.appointments.bookingMessage).toBeNull()
})

it.each([
  ['takes along a message that was sent off', true],
  ['leaves alone a message that was not sent off', false],
])('after a reload, a guidance session %s', async (_, isHandedOver) => {
  const draft = JSON.stringify({ message: 'I can’t sleep', isHandedOver })
  getLocalStorage().setItem('freeMeetingState', draft)
  const page = await open(await slotPath('pemix'))
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  const words = page.sent('/bookFree').map((booking) => Object(booking).bookingMessage)
  expect(words).toEqual([isHandedOver ? 'I can’t sleep' : undefined])
  expect(getLocalStorage().getItem('freeMeetingState')).toBe(isHandedOver ? null : draft)
})

describe('a payment’s return', () => {
  const verify = 'GET /rest/v2/appointment/info/verifyBookingOrder/7'
  const gone = () => Response.json({ errorMessage: 'Gone' }, { status: 400 })

  it.each([
    ['rediFrom=stripe&orderId=7', 'Your booking is set'],
    ['rediFrom=directtransfer&directpay=y&orderId=%3Cimg%20src%3E', 'Use the payment code <img src> as'],
  ])('keeps its outcome when the details fail: %s', async (query, text) => {
    const path = await slotPath()
    const page = await open(`${path}?${query}`, { replies: { [verify]: true, [detailsOf(path)]: gone } })
    expect(page.wrapper.text()).toContain(text)
    // Only who has ordered here knows what the credits left to transfer.
    expect(page.wrapper.text()).not.toContain('Amount:')
  })

  it('sends the mail again after a failed try, but not twice in a row', async () => {
    const resend = 'POST /rest/v2/client/resendOnBookingEmail'
    const replies: Record<string, unknown> = { [verify]: true, [resend]: new Error('offline') }
    const appId = (await slotsOf('andrei-munteanu'))[0]?.id
    const page = await open(`/andrei-munteanu/app/${appId}?rediFrom=stripe&orderId=7`, { replies })
    for (let taps = 0; taps < 3; taps++) {
      await page.wrapper.get('button.link').trigger('click').then(page.settle)
      replies[resend] = true
    }
    expect(page.sent('resendOnBookingEmail')).toEqual([appId, appId])
  })

  it('is counted once, a reload of it not again', async () => {
    window.dataLayer = []
    const page = await open(await slotPath(), { replies: { [verify]: true } })
    await page.goTo(`${location.pathname}?rediFrom=mobilpay&orderId=7`)
    expect(location.search).toBe('?rediFrom=mobilpay&orderId=7&context=success')
    page.wrapper.unmount()
    await open(location.pathname + location.search, { replies: { [verify]: true } })
    expect(window.dataLayer).toMatchObject([
      { event: 'thankYouPage', specialist: 'Andrei Munteanu' },
      {
        event: 'purchase',
        ecommerce: { transaction_id: '7', value: 320, items: [{ item_category: 'appointment' }] },
      },
    ])
  })
})

describe('a payment whose return never comes', () => {
  const ioana = '/ioana-parvulescu/paidChat/oneWeek/7005'
  const lastOrder = () => ordersIn(backend).at(-1)!
  const whatHappens = {
    'is charged': () => completeOrder(backend, lastOrder()),
    'is on its way': () => awaitMoney(backend, lastOrder()),
    'is declined': () => failOrder(backend, lastOrder(), failures.declined),
    'isn’t touched': () => {},
  }
  type Happening = keyof typeof whatHappens

  /** The payment window opens, that happens to the money, and she closes the window. */
  function closeAfter(happening: Happening) {
    vi.mocked(openBrowserWindow).mockImplementation((url) => {
      const handlers: Record<string, (event: never) => void> = {}
      async function run() {
        const { pathname, search } = new URL(url)
        const reply = await askAs(backend, 'client')(pathname + search)
        const next = reply.headers.get('Location')!
        if (next.includes('/payment/')) handlers.loadstart?.({ url: location.origin + next } as never)
        whatHappens[happening]()
        handlers.exit?.({} as never)
      }
      void Promise.resolve().then(run)
      return { addEventListener: (name, handler) => void (handlers[name] = handler), close() {} }
    })
  }

  async function order(path: string, way: string, happening: Happening, replies = {}) {
    const page = await open(path, { replies })
    const isMeeting = path.includes('/slot/')
    if (isMeeting) await page.tap(`MEETING_LOCATION_${way === 'Cash' ? 'OFFLINE' : 'ONLINE'}`)
    if (way === 'Credits') await page.useCredit(0, '320')
    else if (isMeeting) await page.tap(`PAYMENT_TYPE_${way}`)
    if (way === 'DirectTransfer') {
      const proof = new File(['paid'], 'proof.pdf', { type: 'application/pdf' })
      page.wrapper.getComponent({ name: 'QFile' }).vm.$emit('update:modelValue', proof)
    }
    closeAfter(happening)
    await page.press()
    await vi.waitFor(() => expect(page.wrapper.find('.booking-setup[inert]').exists()).toBe(false))
    await page.settle()
    return page
  }

  it.each<[goods: string, way: string, happening: Happening, context: string, text: string]>([
    ['', 'Card', 'is charged', 'success', 'The payment was confirmed'],
    ['', 'Card', 'is on its way', 'pending', 'no need to pay again'],
    ['', 'Card', 'is declined', 'setup', 'Complete your booking'],
    ['', 'Card', 'isn’t touched', 'setup', 'Complete your booking'],
    ['', 'Credits', 'isn’t touched', 'success', 'Payment method:Orvia credits'],
    ['', 'Cash', 'isn’t touched', 'success', 'Pay at specialists office after the meeting'],
    ['', 'DirectTransfer', 'isn’t touched', 'pending', 'Amount:320 RON'],
    [ioana, 'Card', 'is charged', 'success', '7 days of written conversation'],
    [ioana, 'Card', 'isn’t touched', 'setup', 'Complete your booking'],
    ['/voucher/VOUCHER_500', 'Card', 'is charged', 'success', 'Your voucher has been successfully processed'],
    ['/voucher/VOUCHER_500', 'Card', 'is declined', 'setup', 'Complete your booking'],
  ])('for "%s" by %s that %s leads to "%s"', async (goods, way, happening, context, text) => {
    const page = await order(goods || (await slotPath()), way, happening)
    expect(page.control(`BOOKING_STATUS_${context}`)).toBeDefined()
    expect(page.wrapper.text()).toContain(text)
    if (context === 'setup') expect(page.lastNotice()).toBeUndefined()
  })

  it('stands in the form’s place while a transfer is under way, until she wants to pay beside it', async () => {
    const path = await slotPath()
    const { wrapper } = await order(path, 'DirectTransfer', 'isn’t touched')
    wrapper.unmount()
    const page = await open(path)
    const payByCard = () => page.wrapper.get('.q-item[role=button]').trigger('click').then(page.settle)
    vi.mocked(askConfirmation).mockResolvedValueOnce(false)
    await payByCard()
    expect(page.control('BOOKING_STATUS_pending')).toBeDefined()
    await payByCard()
    expect(page.control('BOOKING_STATUS_setup')).toBeDefined()
    expect(vi.mocked(askConfirmation).mock.lastCall?.[0]).toContain('on top of that transfer')
  })

  it.each([
    ['when she books again', (page: Awaited<ReturnType<typeof open>>) => page.press()],
    ['when Back returns the form as it was left', () => eventBus.emit('reload')],
    [
      'when she turns to something else',
      async ({ goTo }: { goTo(path: string): Promise<void> }) => goTo(await slotPath()),
    ],
  ])('is shown %s, though the money moved after the window had closed', async (_, comeBack) => {
    const page = await order(ioana, 'Card', 'isn’t touched')
    whatHappens['is charged']()
    await comeBack(page)
    await page.settle()
    expect(page.control('BOOKING_STATUS_success')).toBeDefined()
    expect(ordersIn(backend)).toHaveLength(1)
  })

  it('is shown once at the next form, when the phone ends the app behind the bank’s', async () => {
    const page = await open(ioana)
    vi.mocked(openBrowserWindow).mockReturnValue({ addEventListener() {}, close() {} })
    await page.press()
    page.wrapper.unmount()
    whatHappens['is charged']()

    const next = await open(await slotPath())
    expect(next.control('BOOKING_STATUS_success')).toBeDefined()
    expect(location.pathname).toBe(ioana)
    await next.goTo(await slotPath())
    expect(next.control('BOOKING_STATUS_setup')).toBeDefined()
  })

  it.each<[string, happening: Happening, next: Happening, minutes: number, asked: number]>([
    ['half an hour after she left it unpaid, asked for once more', 'isn’t touched', 'isn’t touched', 31, 1],
    ['a week after it was said to be on its way', 'is on its way', 'is charged', 8 * 24 * 60, 0],
  ])('stands in nobody’s way %s', async (_, happening, next, minutes, asked) => {
    const { wrapper } = await order(ioana, 'Card', happening)
    wrapper.unmount()
    whatHappens[next]()
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + minutes * 60_000 })
    onTestFinished(() => void vi.useRealTimers())
    vi.mocked(openBrowserWindow).mockReturnValue({ addEventListener() {}, close() {} })
    const page = await open(ioana)
    await page.press()
    expect(page.sent('ORV-100001')).toHaveLength(asked)
    expect(ordersIn(backend)).toHaveLength(2)
  })

  it('is asked for again when nobody can say what became of it', async () => {
    const replies: Record<string, unknown> = {}
    const path = 'GET /rest/v2/appointment/info/verifyBookingOrder/ORV-100001'
    replies[path] = new Error('offline')
    const page = await order(await slotPath(), 'Card', 'is charged', replies)
    expect(page.control('BOOKING_STATUS_failed').text()).toBe('Your payment couldn’t be checked')
    delete replies[path]
    await page.wrapper.get('.booking-wizard > .q-btn').trigger('click').then(page.settle)
    expect(page.control('BOOKING_STATUS_success')).toBeDefined()
  })

  it('holds back the next payment, not the form, when nobody can say what became of it', async () => {
    const { wrapper } = await order(ioana, 'Card', 'isn’t touched')
    wrapper.unmount()
    const replies = { 'GET /rest/v2/appointment/info/verifyBookingOrder/ORV-100001': new Error('offline') }
    const page = await open(ioana, { replies })
    expect(page.control('BOOKING_STATUS_setup')).toBeDefined()
    await page.press()
    expect(page.control('BOOKING_STATUS_failed').text()).toBe('Your payment couldn’t be checked')
    expect(ordersIn(backend)).toHaveLength(1)
  })
})

const benefit = { as: 'company', slug: 'serban-stoica', path: 'POST /rest/v2/client/company/book' } as const
const free = {
  as: 'client',
  slug: 'oksana-melnyk',
  path: 'POST /rest/v2/appointment/action/bookFree',
} as const
it.each([
  ['a benefit', benefit, 'no answer', 'Your booking couldn’t be checked', 'Appointments'],
  ['a benefit', benefit, 500, 'Your booking couldn’t be checked', 'Appointments'],
  ['a benefit', benefit, 400, 'Uh-oh! Booking failed', 'Return to previous page'],
  ['a free meeting', free, 'no answer', 'Your booking couldn’t be checked', 'Appointments'],
  ['a free meeting', free, 400, 'Complete your booking', 'Create booking'],
])('booking %s (%o) with %s as reply leads to "%s"', async (_, { as, slug, path }, status, title, way) => {
  const reply = () =>
    typeof status === 'number' ? Response.json({ errorMessage: 'No' }, { status }) : new Error(status)
  const page = await open(await slotPath(slug), { as, replies: { [path]: reply } })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  expect(page.wrapper.get('h1').text()).toBe(title)
  expect(page.wrapper.get('.booking-wizard > .q-btn').text()).toBe(way)
})

it.each([
  ['the credits of the first', 0, '20 RON', '300'],
  ['what is left of them', -250, '170 RON', '150'],
])('a second try comes with %s, on a page loaded anew too', async (_, change, total, creditsConsumed) => {
  const path = await slotPath()
  const page = await open(path)
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.useCredit(0, '300')
  page.wrapper.getComponent(BillingInfo).vm.$emit('selectedMethod', 'LGL')
  await page.settle()
  page.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
  await page.press()
  page.wrapper.unmount()
  const [order] = ordersIn(backend)
  failOrder(backend, order!, failures.declined)
  addCredit(backend, order!.buyerId, { name: 'Pemix', value: change })

  const next = await open(`${path}?rediFrom=mobilpay&orderId=${order!.id}`)
  await next.wrapper.get('.q-item[role=button]').trigger('click').then(next.settle)
  expect(next.control('INFO_TOTAL_PRICE').text()).toBe(total)
  next.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
  await next.press()
  expect(next.sent('/rest/bookings')).toMatchObject([{ creditsConsumed }])
})

it('tells a meeting for subscribers from a server in trouble', async () => {
  const path = await slotPath('elena-voicu', 1)
  const replies: Record<string, unknown> = {
    [detailsOf(path)]: Response.json({ errorMessage: 'Oops' }, { status: 500 }),
  }
  const page = await open(path, { replies })
  delete replies[detailsOf(path)]
  await page.wrapper.get('[role=alert] button').trigger('click').then(page.settle)
  expect(page.wrapper.text()).toContain('can be booked for free if you have an active Dasolin subscription')

  page.wrapper.unmount()
  const refused = await open(await slotPath('elena-voicu', 2))
  expect(refused.control('BOOKING_STATUS_failed').text()).toBe('Uh-oh! Meeting unavailable')
  expect(refused.wrapper.text()).toContain('requires a Dasolin subscription associated')
  expect(refused.lastNotice()).toBe('The selected meeting requires an active Dasolin subscription')
})

it('sells the voucher that the route names, for whom the client says', async () => {
  const page = await open('/voucher/VOUCHER_500')
  await page.goTo('/voucher/VOUCHER_800')
  await page.tap('VOUCHER_FOR_SOMEBODY_ELSE')
  expect(page.control('INFO_TOTAL_PRICE').text()).toBe('750 RON')
  await page.press()
  expect(openBrowserWindow).toHaveBeenCalledWith(
    expect.stringContaining('code=VOUCHER_800&billingType=PRSN&buyForMe=false'),
  )
})

it('lets the client choose another voucher when the link’s is no longer sold', async () => {
  const page = await open('/voucher/VOUCHER_1')
  expect(page.wrapper.get('[role=alert]').text()).toBe('There is no such voucher')
  expect(page.control('COMPLETE_BOOKING').attributes('disabled')).toBeDefined()
  page.wrapper.getComponent({ name: 'QSelect' }).vm.$emit('update:modelValue', 'VOUCHER_500')
  await page.settle()
  expect(page.control('INFO_TOTAL_PRICE').text()).toBe('475 RON')
  expect(page.control('COMPLETE_BOOKING').attributes('disabled')).toBeUndefined()
})

it.each([
  ['/ioana-parvulescu/paidChat/oneWeek/7005', 'Ioana'],
  ['/adela-nistor/app/', 'Adela'],
])('names who sells %s, whatever name the address has', async (start, seller) => {
  const path = start.endsWith('/') ? start + (await slotsOf('adela-nistor'))[0]?.id : start
  const { wrapper, router } = await open(path.replace(/[\w-]+/, 'andrei-munteanu'))
  expect(router.currentRoute.value.path).toBe(path)
  expect(wrapper.get('.meeting-specialist').text()).toContain(seller)
})

it('shows a visitor what is on offer, and in place of the form the way to an account', async () => {
  const { wrapper, control } = await open('/ioana-parvulescu/paidChat/oneWeek/7005', { as: '' })
  expect(control('APP_PRICE').text()).toBe('200')
  expect(wrapper.findAll('h2').map((title) => title.text())).toEqual([
    '1 Paid chat information',
    'Log in to your account',
  ])
  expect(wrapper.findAll('.q-btn').map((button) => button.text())).toEqual(['Sign in', 'Create account'])
})
