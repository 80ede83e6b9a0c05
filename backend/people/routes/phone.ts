import type { Phone } from '@/types/phone'
import { newCode, send } from '../../local/outbox'
import { Refusal, routes } from '../../server/routes'
import { remember, type State } from '../../server/state'
import type { Person } from '../person'
import { signedIn } from '../signedIn'

/** The newest code that a person has asked for, with the number that it went to. */
const smsCodesIn = remember(() => new Map<number, { reference: string; code: string; triesLeft: number }>())

/** Each as the person's id and the number. */
export const validatedIn = remember(() => new Set<string>())

/** From "Romania (+40)====0712345678" to "+40712345678". */
function referenceOf(phone: string): string | undefined {
  const [, prefix, digits] = /\((\+[\d ]+)\)====(\d+)$/.exec(phone) ?? []
  return prefix && digits && prefix.replace(' ', '') + digits.replace(/^0/, '')
}

const hasValidated = (state: State, { id }: Person, { phoneCountryCode, phoneNumber }: Phone) =>
  validatedIn(state).has(`${id} ${referenceOf(`${phoneCountryCode}====${phoneNumber}`)}`)

/** The phone of a form that a person saves. Codes for joining a session go to it, so a new one must have had its SMS. */
export function checkedPhone(state: State, user: Person, sent: Phone & { name?: string; surname?: string }) {
  const { name, surname, phoneCountryCode, phoneNumber } = sent
  if (!phoneNumber || phoneNumber === 'null') {
    // The code would go nowhere, and no session could be joined any more.
    if (user.joinsWithCode)
      throw new Refusal({ errorMessage: 'Turn off Two Factor Authentication in your settings first' })
    return undefined
  }
  const held = user.contact
  // Where the record has no dial code, the form shows one of its own choice.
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

/** The newest code counts, once, and can't be found by trying. */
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
