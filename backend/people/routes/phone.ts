import type { Phone } from '@/types/phone'
import { newCode, send } from '../../local/outbox'
import { Refusal, routes } from '../../server/routes'
import { remember } from '../../server/state'
import { signedIn } from '../signedIn'

/** The newest code sent to each phone number. */
const smsCodesIn = remember(() => new Map<string, string>())

/** Each as the person's id and the number. */
export const validatedIn = remember(() => new Set<string>())

/** From "Romania (+40)====0712345678" to "+40712345678". */
function referenceOf(phone: string): string | undefined {
  const [, prefix, digits] = /\((\+[\d ]+)\)====(\d+)$/.exec(phone) ?? []
  return prefix && digits && prefix.replace(' ', '') + digits.replace(/^0/, '')
}

export const phoneRoutes = routes()

phoneRoutes.post('/rest/v2/client/sendValidationCode', signedIn, async (c) => {
  const { phoneNumber } = await c.req.json<{ phoneNumber: string }>()
  const reference = referenceOf(phoneNumber)
  if (!reference) throw new Refusal({ errorMessage: `"${phoneNumber}" is no phone number` })

  const code = newCode()
  smsCodesIn(c).set(reference, code)
  send(c, { kind: 'sms', to: reference, text: 'Your Orvia code is', code })
  return c.json({ phoneNumber: reference })
})

/** The newest code counts, once. */
phoneRoutes.post('/rest/v2/client/validatePhoneNumber', signedIn, async (c) => {
  const { smsCode, phoneNumber } = await c.req.json<Record<string, string>>()
  const smsCodes = smsCodesIn(c)
  if (!phoneNumber || !smsCode || smsCodes.get(phoneNumber) !== smsCode) {
    throw new Refusal({ translationKey: 'generic.wrongCodeTryAgain' })
  }
  smsCodes.delete(phoneNumber)
  validatedIn(c).add(`${c.var.user.id} ${phoneNumber}`)
  c.var.user.terms.shouldValidatePhone = false
  return c.json(true)
})

phoneRoutes.post('/rest/v2/client/isPhoneNumberValidated', signedIn, async (c) => {
  const { phoneCountryCode, phoneNumber } = await c.req.json<Phone>()
  return c.json(
    validatedIn(c).has(`${c.var.user.id} ${referenceOf(`${phoneCountryCode}====${phoneNumber}`)}`),
  )
})
