import { checkCaptcha } from '../captcha/rules'
import { send } from '../local/outbox'
import { Refusal, routes } from '../server/routes'

export const downloadLinkRoutes = routes()

/** No message ever reaches it. */
const FAILING_NUMBER = '0700000000'

downloadLinkRoutes.post('/rest/v2/public/sendAppDownloadLink', async (c) => {
  const { countryCode, phoneNumber, reCaptcha } = await c.req.json()
  // Before the token is looked at: the visitor may correct the number and send again.
  if (phoneNumber.replace(/\D/g, '') === FAILING_NUMBER)
    throw new Refusal({ errorMessage: 'This number can’t be reached' })
  checkCaptcha(c, reCaptcha)
  send(c, {
    kind: 'sms',
    to: `${phoneNumber} (${countryCode})`,
    text: 'Your way to Orvia:',
    link: '/_local/outside/app-stores',
  })
  return c.json(true)
})
