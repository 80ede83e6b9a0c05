import { newCode, send } from '../../local/outbox'
import { Refusal, routes } from '../../server/routes'
import { remember } from '../../server/state'
import { signedIn } from '../signedIn'

/** The newest code sent to each phone number. */
const smsCodesIn = remember(() => new Map<string, string>())

export const phoneRoutes = routes()

phoneRoutes.post('/rest/v2/client/sendValidationCode', signedIn, async (c) => {
  const { phoneNumber } = await c.req.json<{ phoneNumber: string }>()
  const [, prefix, digits] = /\((\+[\d ]+)\)====(\d+)$/.exec(phoneNumber) ?? []
  if (!prefix || !digits) throw new Refusal({ errorMessage: `"${phoneNumber}" is no phone number` })

  const reference = prefix.replace(' ', '') + digits.replace(/^0/, '')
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
  c.var.user.terms.shouldValidatePhone = false
  return c.json(true)
})
