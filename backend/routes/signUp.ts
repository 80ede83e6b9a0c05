/*
 * Handles everything before a visitor has an account: whether an address is taken, whether it
 * belongs to an employer, and the sign-up itself. The first check and the sign-up share
 * hasAccount, so both judge an address alike. A successful sign-up adds the account to the state
 * and mails a welcome with a link for changing the password.
 */
import type { SignupRequest } from '@/features/accounts/signUp/signUpRequest'
import { checkCaptcha } from '../captcha'
import { Refusal, routes } from '../routes'
import { accountOf } from '../seed/accounts'
import type { State } from '../state'
import { mailResetLink } from './account'

export const signUpRoutes = routes()

/**
 * Only the given address is trimmed and lower-cased. The stored one is compared as it is, so it
 * has to be in lower case to be found.
 */
const hasAccount = ({ accounts }: State, address: string) =>
  accounts.some(({ email }) => email === address.trim().toLowerCase())

signUpRoutes.post('/rest/v2/public/check', async (c) => c.json(hasAccount(c.var.state, await c.req.text())))

/** Whoever's employer pays signs up with an address that the employer can't read: not with "…@pelka.example". */
signUpRoutes.get('/api/customer-company/v1/client/company/benefits/check-email', (c) => {
  const company = /@(\w+)\./.exec(c.req.query('email') ?? '')?.[1]?.toUpperCase()
  const usePersonalEmail = c.var.state.accounts.some(
    ({ details }) => !!company && details.businessUnit === company,
  )
  return c.json({ usePersonalEmail })
})

signUpRoutes.post('/rest/v2/public/signup', async (c) => {
  const { username, password, specialist, langCode, reCaptchaResp } = await c.req.json<SignupRequest>()
  const { state } = c.var
  // The result is not used, so a failed check can stop the sign-up only by throwing. It comes
  // first, before the answer reveals whether the account exists.
  checkCaptcha(state, reCaptchaResp)
  if (hasAccount(state, username)) throw new Refusal({ errorMessage: 'This account exists' }, 406)

  // The id follows from the length of the list: with 12 accounts the next one is 5012. Removing
  // accounts from the list would make ids repeat.
  const account = accountOf({
    case: specialist ? 'new specialist' : 'new client',
    name: username.split('@')[0] ?? '',
    email: username.toLowerCase(),
    id: 5000 + state.accounts.length,
    details: {
      language: langCode,
      // A specialist begins with the own profile, and as a client until it is checked.
      onboarding: { client: specialist, specialist: false },
      wizardStarted: specialist,
    },
    account: { password },
  })
  state.accounts.push(account)
  mailResetLink(c, account, 'welcome to Orvia! Here you can change your password.')
  return c.json(true)
})
