import { checkCaptcha } from '../captcha/rules'
import { send } from '../local/outbox'
import { Refusal, routes } from '../server/routes'

export const downloadLinkRoutes = routes()

/** Sending to this number fails, so that the form's error can be tried out. */
const FAILING_NUMBER = '0700000000'

downloadLinkRoutes.post('/rest/v2/public/sendAppDownloadLink', async (c) => {
  const { countryCode, phoneNumber, reCaptcha } = await c.req.json()
  // The number is checked before the captcha's token is used up, so the visitor can correct it and send again.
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
