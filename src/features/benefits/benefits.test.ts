/*
 * Tests both benefits dialogs through what the client sees and types, with replies from a local
 * back end or from canned answers. `openClaim` starts a claim at its entry field, while
 * `openPurchaseAtCode` walks through a purchase until an SMS has been requested. The helpers
 * search the whole document body, so a dialog must be unmounted before another one's text can be
 * checked reliably. Tests about timing hold a reply back with `laterReply` and close or leave the
 * dialog in between.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { benefitsOf } from '../../../backend/benefits/records'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { notify } from '@/core/notices/notify'
import ClaimBenefits from './claim/ClaimBenefits.vue'
import BuyCorvaneSubscription from './purchase/BuyCorvaneSubscription.vue'

const backend = useLocalBackend()
const service = 'POST /api/customer-company/v1'
const page = new DOMWrapper(document.body)
/**
 * The text must match exactly. Despite the `!`, the result is undefined if there is no such
 * button, which one test uses to prove that "Back" is absent.
 */
const button = (text: string) => page.findAll('button').find((one) => one.text() === text)!
const shows = (text: string) => vi.waitFor(() => expect(page.text()).toContain(text))
/**
 * Fills the last input on the page, so the field for the current step must come last.
 */
const type = (text: string) => page.findAll('.q-input input').at(-1)!.setValue(text)

let clientId: number
beforeEach(async () => void (clientId = (await backend.signIn('survey')).id))

async function press(text: string) {
  await button(text).trigger('click')
  await flushPromises()
}

/**
 * Skips the choice of an option. Without `partner`, the form asks for an email address or a
 * company code.
 */
const openClaim = (benefitsOption: string, partner?: string) =>
  mountApp(ClaimBenefits, {
    props: { modelValue: true, step: 'activate-benefits', benefitsOption, partner },
    router: createRouter({
      history: createMemoryHistory(),
      routes: [{ path: '/', name: 'vouchers', component: { render: () => null } }],
    }),
  })

async function openPurchaseAtCode() {
  const dialog = await mountApp(BuyCorvaneSubscription, { props: { modelValue: true } })
  await page.findAll('.choice-card')[1]!.trigger('click')
  await press('Next step')
  await type('69555123')
  // The number is complete here, but `canGoOn` also needs the accepted terms.
  expect(button('Send SMS code').element.disabled).toBe(true)
  await page.get('.consent-box').trigger('click')
  await press('Send SMS code')
  await shows('Resend in 01:00')
  return dialog
}

// The values are compared as strings, because "0045120987" would lose its zeros as a number. The
// phone number loses "+373", the spaces and the dash.
it.each([
  ['dasolin', ' 0045120987 ', { partner: 'dasolin', qrCode: '0045120987' }],
  [
    'corvane',
    '+373 69 123-456',
    { partner: 'corvane', countryCode: 'Moldova (+373)', phoneNumber: '69123456' },
  ],
])('sends the fields that identify a member of %s, as strings', async (partner, typed, body) => {
  // An empty reply has no `showValidationCode`, so the claim succeeds at once without a code step.
  const asked = answerRequests({ '*': {} })
  await openClaim('partner', partner)
  await type(typed)
  await page.get('.q-input input').trigger('keydown.enter')
  await shows('successfully activated')
  expect(asked.map((one) => one.body)).toEqual([body])
})

it.each(['0722123456', '+40722123456', '6912'])('refuses %s as a Corvane phone number', async (number) => {
  await openClaim('partner', 'corvane')
  await type(number)
  expect(button('Next step').element.disabled).toBe(true)
  // Enter works even while the button is disabled. It must show the error instead of sending the
  // claim.
  await page.get('.q-input input').trigger('keydown.enter')
  await shows('Invalid mobile phone number')
})

it('stays on the same step if the back end says that the claim is not valid', async () => {
  const told = vi.spyOn(notify, 'error')
  answerRequests({ '*': Response.json({ errorCode: 'NOT_VALID' }, { status: 400 }) })
  await openClaim('employer')
  await type('ABC')
  await press('Next step')
  await vi.waitFor(() =>
    expect(told).toHaveBeenCalledWith({ text: expect.stringContaining('not be identified') }),
  )
  // The claim isn't ended by NOT_VALID, so the typed text stays and can be corrected and sent
  // again.
  expect(button('Next step').element.disabled).toBe(false)
})

it('asks for the code that was sent before the phone closed the app, but lets the client correct the address', async () => {
  const first = await openClaim('employer')
  await type('greta@tilmara.example')
  await press('Next step')
  await shows('Resend in')
  // "Back" is offered only for a code restored from storage, not for one sent by this dialog.
  expect(button('Back')).toBeUndefined()
  first.unmount()

  // The stored code belongs to "employer", the same source as this dialog's, so the dialog opens
  // at the code step.
  const second = await openClaim('employer')
  await shows('Resend in')
  await type('Wrong')
  await press('Back')
  await shows('Email address or company code')
  await type('greta@norvela.example')
  await press('Next step')
  await shows('Resend in')
  // The second claim has its own `validationId`, so "Wrong", typed for the first one, must be
  // gone.
  expect(page.findAll('input').at(-1)!.element.value).toBe('')
  second.unmount()

  // The stored code came from the employer claim. Its source differs from "dasolin", so this
  // dialog ignores it and asks for the partner's field.
  await openClaim('partner', 'dasolin')
  await shows('Cod de bare')
})

it('accepts a voucher only once', async () => {
  for (const [account, text] of [
    ['survey', 'successfully activated'],
    ['unconfirmed', 'were already used'],
  ] as const) {
    await backend.signIn(account)
    const dialog = await openClaim('employer')
    await type('quillo-7421')
    await press('Next step')
    await shows(text)
    // Otherwise the first account's success text would still be in the body during the second
    // round.
    dialog.unmount()
  }
})

// The last column is the number of "addBenefits" events. It is undefined for the error, because
// `emitted` has no entry for an event that never occurred.
it.each([
  ['success', {}, 1],
  ['error', Response.json({ errorCode: 'ALREADY_USED' }, { status: 400 }), undefined],
] as const)('a closed dialog shows "%s" in a notice, and reopens empty', async (kind, reply, added) => {
  const told = vi.spyOn(notify, kind)
  const late = laterReply()
  answerRequests({ '*': late.reply })
  const dialog = await openClaim('employer')
  await type('CODE')
  await press('Next step')
  // Closing makes the pending answer late, so `finish` uses a notice instead of the dialog's
  // result.
  await dialog.setProps({ modelValue: false })
  await vi.waitFor(() => expect(dialog.emitted('hide')).toBeDefined())
  late.arrive(reply)
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce())
  expect(dialog.emitted('addBenefits')?.length).toBe(added)

  await dialog.setProps({ modelValue: true })
  await shows('Through my employer')
})

// A request without a reply may still have worked. Therefore "addBenefits" is emitted although no
// success is shown.
it('says after a missing reply that the benefits may be active, and has them reloaded', async () => {
  const claim = await openClaim('employer')
  answerRequests({ '*': new TypeError('offline') })
  await type('QUILLO-7421')
  await press('Next step')
  await shows('They may be active already')
  expect(claim.emitted('addBenefits')).toHaveLength(1)
  claim.unmount()

  // Requesting the SMS code has to work again before the confirmation can fail.
  answerRequests({}, backend.answer)
  const purchase = await openPurchaseAtCode()
  // A gateway timeout counts as a missing reply, just like the network error above.
  answerRequests({ '*': new Response('', { status: 504 }) })
  await type('123456')
  await press('Activate subscription')
  await shows('They may be active already')
  expect(purchase.emitted('addBenefits')).toHaveLength(1)
})

it('shows a notice if a purchase fails after the user has left the page', async () => {
  const told = vi.spyOn(notify, 'error')
  const dialog = await openPurchaseAtCode()
  const late = laterReply()
  answerRequests({ '*': late.reply })
  await type('123456')
  await press('Activate subscription')
  // The page is left here without closing the dialog first, so the failure can only appear in a
  // notice.
  dialog.unmount()
  late.arrive(Response.json({ errorCode: 'SUBSCRIBER_LOW_BALANCE' }, { status: 400 }))
  await vi.waitFor(() =>
    expect(told).toHaveBeenCalledWith({
      title: 'Subscription could not be bought',
      caption: 'Subscriber has a low balance.',
    }),
  )
})

it('confirms a purchase with the code of the newest SMS, also after a failed resend', async () => {
  // Only the countdown's interval and the clock are faked. `setTimeout` stays real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] })
  const told = vi.spyOn(notify, 'error')
  const dialog = await openPurchaseAtCode()
  const resend = async () => {
    await vi.advanceTimersByTimeAsync(60_000)
    await press('Click to resend')
  }
  await resend()
  await vi.waitFor(() => expect(backend.state.outbox).toHaveLength(2))
  // Only the request for a new SMS fails. The confirmation still reaches the local back end.
  answerRequests({ [`${service}/corvane/initiateBuy`]: new TypeError('offline') }, backend.answer)
  await resend()
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce())

  // The failed resend leaves `requestId` as the second SMS set it, so the code has to be that
  // SMS's. The newest message comes first in the outbox.
  await type(backend.state.outbox[0]!.code!)
  await press('Activate subscription')
  await shows('successfully bought')
  expect(dialog.emitted('addBenefits')).toHaveLength(1)
  expect(benefitsOf(backend, clientId).map(({ sponsor }) => sponsor)).toEqual(['corvane'])
})

it('offers no resend while a purchase is being confirmed', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] })
  await openPurchaseAtCode()
  await vi.advanceTimersByTimeAsync(60_000)
  const confirmation = laterReply()
  answerRequests({ '*': confirmation.reply })
  await type('123456')
  await press('Activate subscription')
  // The countdown is over, so only the running confirmation can disable the button. A new SMS now
  // would replace the code being checked.
  expect(button('Click to resend').element.disabled).toBe(true)

  confirmation.arrive(Response.json({ errorCode: 'INVALID_OTP' }, { status: 400 }))
  await vi.waitFor(() => expect(button('Click to resend').element.disabled).toBe(false))
})
