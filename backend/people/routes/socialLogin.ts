import type { SocialLoginSettings } from '@/types/socialLogin'
import { Refusal, routes } from '../../server/routes'
import { accountByEmail } from '../records'
import { startSession } from './session'

export const socialLoginRoutes = routes()

socialLoginRoutes.get('/api/v2/settings/:provider', (c) => {
  const provider = c.req.param('provider')
  return c.json({
    clientIds: ['web', 'android', 'ios'].map((client) => ({ client, clientId: `${provider}-${client}` })),
    scopes: ['email', 'profile'],
  } satisfies SocialLoginSettings)
})

/** Logs a user in with a code from Google or Apple. In the demo, a code looks like "google:maya@example.com". */
socialLoginRoutes.get('/api/:provider/login', async (c) => {
  const [provider, email] = (c.req.query('code') ?? '').split(':')
  if (provider !== c.req.param('provider')) throw new Refusal({ errorMessage: 'The code is not valid' }, 418)
  return startSession(c, accountByEmail(c, email))
})
