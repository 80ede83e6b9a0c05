import { checkCaptcha } from '../../captcha/rules'
import { send } from '../../local/outbox'
import { languageOf } from '../../server/localeText'
import { Refusal, routes, type Call } from '../../server/routes'
import { cutMessageSocket } from '../messageSocket'
import type { Person } from '../person'
import { accountByEmail, accountsIn } from '../records'
import { signedIn } from '../signedIn'

export const accountRoutes = routes()

/** Replies `false` only if the person has never set a password, and then mails a link to set one. */
accountRoutes.post('/rest/v2/public/account/canLogin', async (c) => {
  const account = accountByEmail(c, await c.req.text())
  if (!account || account.password) return c.json(true)

  mailResetLink(c, account, 'your account has no password yet. Set one here.')
  return c.json(false)
})

/** Always replies `true`, so that strangers can't find out who has an account. */
accountRoutes.post('/rest/v2/public/account/createRecovery', async (c) => {
  const { email, recaptcha } = await c.req.json<Record<string, string>>()
  checkCaptcha(c, recaptcha)
  const account = accountByEmail(c, email)
  if (account) mailResetLink(c, account, 'here you can set a new password.')
  return c.json(true)
})

export function mailResetLink(c: Call, account: Person, text: string) {
  // "/" and "?" are added as a test: the app must encode them when it sends the token.
  account.resetToken = `${crypto.randomUUID()}/?`
  send(c, {
    kind: 'mail',
    to: account.email,
    text: `Hello ${account.firstName}, ${text}`,
    link: `${new URL(c.req.url).origin}/${languageOf(c)}/reset?token=${encodeURIComponent(account.resetToken)}`,
  })
}

accountRoutes.post('/rest/public/recoveryAccount/:token', async (c) => {
  const account = accountsIn(c).find(({ resetToken }) => resetToken === c.req.param('token'))
  if (!account) throw new Refusal({ translationKey: 'generic.resetPassword.tokenInfo' })
  setPassword(c, account, await c.req.text())
  account.resetToken = undefined
  // Setting a new password also reactivates an account that is inactive or suspended.
  account.status = 'active'
  return c.json(true)
})

accountRoutes.post('/rest/v2/account/changePassword', signedIn, async (c) => {
  const { oldPassword, newPassword } = await c.req.json<Record<string, string>>()
  if (oldPassword !== c.var.user.password) throw new Refusal({ errorMessage: 'The old password is wrong' })
  setPassword(c, c.var.user, newPassword)
  return c.json(true)
})

/** Ends the account's other sessions, because somebody else may have signed in with the old password. */
function setPassword(c: Call, account: Person, password?: string): void {
  account.password = password
  c.env.sessions.endOthers(account.uuid, c.var.token)
  // An app whose session continues opens the socket again.
  cutMessageSocket(c, account.id)
}

accountRoutes.get('/rest/v2/account/newTerms', signedIn, (c) => c.json(c.var.user.terms))

accountRoutes.get('/rest/account/:role/onboard', signedIn, (c) => {
  const which = c.req.param('role') === 'prov' ? 'specialist' : 'client'
  const done = c.var.user.details.onboarding ?? { client: false, specialist: false }
  c.var.user.details.onboarding = { ...done, [which]: true }
  return c.json(true)
})
