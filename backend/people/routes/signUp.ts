import type { SignupRequest } from '@/types/signupRequest'
import { checkCaptcha } from '../../captcha/rules'
import { Refusal, routes } from '../../server/routes'
import { accountByEmail, addAccount } from '../records'
import { mailResetLink } from './account'
import { isTimeZone } from './personalDetails'

export const signUpRoutes = routes()

signUpRoutes.post('/rest/v2/public/check', async (c) => c.json(!!accountByEmail(c, await c.req.text())))

signUpRoutes.post('/rest/v2/public/signup', async (c) => {
  const { username, password, specialist, langCode, refCode, reCaptchaResp, tzString } =
    await c.req.json<SignupRequest>()
  checkCaptcha(c, reCaptchaResp)
  if (accountByEmail(c, username)) throw new Refusal({ errorMessage: 'This account exists' }, 406)

  const account = addAccount(c, {
    case: specialist ? 'new specialist' : 'new client',
    // Public reviews show the first name, so it must not be the whole "first.last" of the address.
    name: /[\p{L}\p{N}]+/u.exec(username)?.[0] ?? '',
    email: username.toLowerCase(),
    password,
    timezone: isTimeZone(tzString) ? tzString : undefined,
    referredWith: refCode ?? undefined,
    details: {
      language: langCode,
      // `true` means that the user has seen the introduction. New specialists needn't see the one for clients.
      onboarding: { client: specialist, specialist: false },
      wizardStarted: specialist,
    },
  })
  mailResetLink(c, account, 'welcome to Orvia! Here you can change your password.')
  return c.json(true)
})
