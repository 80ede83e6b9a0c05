/*
 * Lets clients activate benefits with a company address, a phone number or a code, or by buying a
 * Corvane package. Codes from the seed data take effect at once. The other ways first send a
 * one-time code and return an id, and a second request must bring both back. Each client has one
 * pending verification, so starting another claim or purchase replaces it.
 */
import { signedIn } from '../../people/signedIn'
import { routes } from '../../server/routes'
import { activate, confirm, corvaneNumber, refusal, sendCode, verificationOf } from './rules'
import { claimCodes, corvanePackages, corvaneSubscriber, employerDomains } from './seed'

type Fields = Record<string, string | undefined>

export const claimRoutes = routes()

claimRoutes.post('/api/customer-company/v1/client/company/benefits', signedIn, async (c) => {
  const fields = await c.req.json<Fields>()
  const clientId = c.var.user.id

  if (fields.partner === 'corvane') {
    const proof = corvaneNumber(fields)
    // Malformed and refused numbers have already thrown in corvaneNumber. "069 123 456" becomes
    // "+37369123456", which matches the subscriber.
    if (proof !== `+373${corvaneSubscriber}`) throw refusal('NOT_FOUND')
    const validationId = sendCode(c, { clientId, sponsor: 'corvane', proof, kind: 'sms' })
    return c.json({ showValidationCode: 'sms', validationId })
  }

  const address = fields.companyEmailOrCode?.toLowerCase() ?? ''
  // The @ is part of the comparison, so an address at a subdomain doesn't match. The lower-case
  // address becomes the proof, so other capitals can't make it count as a new one.
  const [, employer] =
    Object.entries(employerDomains).find(([domain]) => address.endsWith(`@${domain}`)) ?? []
  if (employer) {
    const validationId = sendCode(c, { clientId, sponsor: employer, proof: address, kind: 'email' })
    return c.json({ showValidationCode: 'email', validationId })
  }

  const entered = fields.companyEmailOrCode ?? fields.qrCode ?? fields.pin
  // A partner's code counts only if that partner was selected, and other codes only if none was:
  // "PRAD-5530" needs the partner "pradelis".
  const known = claimCodes.find(
    ({ code, sponsor, isPartner }) =>
      code === entered?.toUpperCase() && fields.partner === (isPartner ? sponsor : undefined),
  )
  if (!known) throw refusal('NOT_FOUND')
  // Without a proof, a shared code isn't marked as used. The same client still can't claim it
  // twice, because the sponsor is checked too.
  activate(c, { clientId, sponsor: known.sponsor, proof: known.isShared ? undefined : known.code })
  return c.json({})
})

claimRoutes.post(
  '/api/customer-company/v1/client/company/validate/:channel{email|sms}',
  signedIn,
  async (c) => {
    const { validationId, code } = await c.req.json<Fields>()
    const verification = verificationOf(c, c.var.user.id, validationId, c.req.param('channel'))
    if (!verification || verification.code !== code) throw refusal('NOT_VALID')
    // This checks the claim again, since another client may have used the same proof after the
    // code was sent.
    confirm(c, verification)
    return c.json(true)
  },
)

claimRoutes.post(
  '/api/customer-company/v1/client/company/resendCode/:channel{email|sms}',
  signedIn,
  async (c) => {
    const { validationId } = await c.req.json<Fields>()
    const verification = verificationOf(c, c.var.user.id, validationId, c.req.param('channel'))
    if (!verification) throw refusal('NOT_FOUND')
    // The stored verification brings its id along, so the app's id stays valid while a new code
    // replaces the old one.
    sendCode(c, verification)
    return c.json(true)
  },
)

claimRoutes.post('/api/customer-company/v1/corvane/initiateBuy', signedIn, async (c) => {
  const fields = await c.req.json<Fields>()
  if (!corvanePackages.includes(fields.benefitOption ?? '')) throw refusal('NOT_FOUND')
  const proof = corvaneNumber(fields)
  // The reverse of the claim above: only a number without a subscription can buy one.
  if (proof === `+373${corvaneSubscriber}`) throw refusal('SERVICE_ALREADY_ACTIVE')
  return c.json({
    requestId: sendCode(c, { clientId: c.var.user.id, sponsor: 'corvane', proof, kind: 'purchase' }),
  })
})

claimRoutes.post('/api/customer-company/v1/corvane/confirmBuy', signedIn, async (c) => {
  const { requestId, otpCode } = await c.req.json<Fields>()
  // The kind keeps the id of an SMS claim from confirming a purchase.
  const verification = verificationOf(c, c.var.user.id, requestId, 'purchase')
  if (!verification || verification.code !== otpCode) throw refusal('INVALID_OTP')
  confirm(c, verification)
  return c.json(true)
})
