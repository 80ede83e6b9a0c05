/*
 * Handles passwords, terms and the onboarding marks of an account. A person without a password
 * gets a mailed token from canLogin, and recoveryAccount trades that token for a new password.
 */
import { send } from '../outbox'
import { Refusal, routes, signedIn } from '../routes'

export const accountRoutes = routes()

/** False only for a person who never set a password; that person gets a link to do so. */
accountRoutes.post('/rest/v2/public/account/canLogin', async (c) => {
  const email = (await c.req.text()).trim().toLowerCase()
  const account = c.var.state.accounts.find((candidate) => candidate.email === email)
  // An unknown address gets the same answer as an account that has a password.
  if (!account || account.password) return c.json(true)

  const token = crypto.randomUUID()
  // A repeated request replaces the token, so the link in an older mail stops working.
  account.resetToken = token
  send(c.var.state, {
    kind: 'mail',
    to: email,
    text: `Hello ${account.details.firstName}, your account has no password yet. Set one here.`,
    link: `${new URL(c.req.url).origin}/en/reset?token=${token}`,
  })
  return c.json(false)
})

accountRoutes.post('/rest/public/recoveryAccount/:token', async (c) => {
  const account = c.var.state.accounts.find(({ resetToken }) => resetToken === c.req.param('token'))
  if (!account) throw new Refusal({ translationKey: 'generic.resetPassword.tokenInfo' })
  account.password = await c.req.text()
  // Clearing the token makes the link work once; a second use finds no account and is refused.
  account.resetToken = undefined
  return c.json(true)
})

accountRoutes.post('/rest/v2/account/changePassword', signedIn, async (c) => {
  const { oldPassword, newPassword } = await c.req.json<Record<string, string>>()
  if (oldPassword !== c.var.user.password) throw new Refusal({ errorMessage: 'The old password is wrong' })
  c.var.user.password = newPassword
  return c.json(true)
})

accountRoutes.get('/rest/v2/account/newTerms', signedIn, (c) => c.json(c.var.user.terms))

accountRoutes.get('/rest/account/:role/onboard', signedIn, (c) => {
  const which = c.req.param('role') === 'prov' ? 'specialist' : 'client'
  const done = c.var.user.details.onboarding ?? { client: false, specialist: false }
  // Spreading the earlier marks first keeps the other role's. With the specialist already done, a
  // client's call leaves both true.
  c.var.user.details.onboarding = { ...done, [which]: true }
  return c.json(true)
})
