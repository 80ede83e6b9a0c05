import type { Phone } from '@/types/phone'
import { newCode, send } from '../../local/outbox'
import { Refusal, routes } from '../../server/routes'
import { remember, type State } from '../../server/state'
import type { Person } from '../person'
import { signedIn } from '../signedIn'

/** The last SMS code that a person has asked for, with the number that it was sent to. */
const smsCodesIn = remember(() => new Map<number, { reference: string; code: string; triesLeft: number }>())

/** The phone numbers that were confirmed by SMS. Each entry is the person's id, a space and the number. */
export const validatedIn = remember(() => new Set<string>())

/** Turns "Romania (+40)====0712345678" into "+40712345678". */
function referenceOf(phone: string): string | undefined {
  const [, prefix, digits] = /\((\+[\d ]+)\)====(\d+)$/.exec(phone) ?? []
  return prefix && digits && prefix.replace(' ', '') + digits.replace(/^0/, '')
}

const hasValidated = (state: State, { id }: Person, { phoneCountryCode, phoneNumber }: Phone) =>
  validatedIn(state).has(`${id} ${referenceOf(`${phoneCountryCode}====${phoneNumber}`)}`)

/**
 * Returns the phone number from a form. Throws if the number is new and wasn't confirmed by SMS, or if a client who
 * joins sessions with a code removes the number.
 */
export function checkedPhone(state: State, user: Person, sent: Phone & { name?: string; surname?: string }) {
  const { name, surname, phoneCountryCode, phoneNumber } = sent
  if (!phoneNumber || phoneNumber === 'null') {
    // Without a number, this client would get no codes and could join no session any more.
    if (user.joinsWithCode)
      throw new Refusal({ errorMessage: 'Turn off Two Factor Authentication in your settings first' })
    return undefined
  }
  const held = user.contact
  // If no dial code is stored, the form fills one in. The number still counts as unchanged.
  const isOnFile =
    phoneNumber === held?.phoneNumber &&
    (phoneCountryCode === held.phoneCountryCode || !held.phoneCountryCode)
  const isTester = process.env.VITE_TEST_IDENTITY?.replace(/, /g, ',').startsWith(`${name},${surname},`)
  if (!isOnFile && !isTester && !user.roles.isAdmin && !hasValidated(state, user, sent))
    throw new Refusal({ translationKey: 'generic.alertValidatePhoneNo' })
  return { phoneCountryCode, phoneNumber }
}

export const phoneRoutes = routes()

phoneRoutes.post('/rest/v2/client/sendValidationCode', signedIn, async (c) => {
  const { phoneNumber } = await c.req.json<{ phoneNumber: string }>()
  const reference = referenceOf(phoneNumber)
  if (!reference) throw new Refusal({ errorMessage: `"${phoneNumber}" is no phone number` })

  const code = newCode()
  smsCodesIn(c).set(c.var.user.id, { reference, code, triesLeft: 5 })
  send(c, { kind: 'sms', to: reference, text: 'Your Orvia code is', code })
  return c.json({ phoneNumber: reference })
})

/** Only the newest code is valid. It works once, and only five tries are allowed. */
phoneRoutes.post('/rest/v2/client/validatePhoneNumber', signedIn, async (c) => {
  const { smsCode, phoneNumber } = await c.req.json<Record<string, string>>()
  const sent = smsCodesIn(c).get(c.var.user.id)
  if (!sent || sent.triesLeft-- <= 0 || sent.reference !== phoneNumber || sent.code !== smsCode) {
    throw new Refusal({ translationKey: 'generic.wrongCodeTryAgain' })
  }
  smsCodesIn(c).delete(c.var.user.id)
  validatedIn(c).add(`${c.var.user.id} ${phoneNumber}`)
  c.var.user.terms.shouldValidatePhone = false
  return c.json(true)
})

phoneRoutes.post('/rest/v2/client/isPhoneNumberValidated', signedIn, async (c) => {
  return c.json(hasValidated(c, c.var.user, await c.req.json<Phone>()))
})
