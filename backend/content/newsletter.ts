/*
 * Accepts the newsletter form, puts a welcome mail into the local outbox and answers with `true`.
 */
import { send } from '../local/outbox'
import { routes } from '../server/routes'

export const newsletterRoutes = routes()

newsletterRoutes.post('/form/submit', async (c) => {
  const form = await c.req.formData()
  const to = String(form.get('mauticform[email]'))
  send(c, { kind: 'mail', to, text: 'Welcome! Our next newsletter comes on Sunday.' })
  return c.json(true)
})
