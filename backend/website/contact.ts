/*
 * Serves the contact form: the subjects to choose from, and the sending of a message. A message
 * isn't mailed from here but handed to the local outbox as one line of text. One fixed address is
 * refused instead.
 */
import type { ContactMessage } from '@/features/contactForm'
import { send } from '../local/outbox'
import { translated } from '../server/localeText'
import { Refusal, routes } from '../server/routes'

export const contactRoutes = routes()

/** What a message can be about. */
const natures = translated([
  { code: 'CLIENT_SUPPORT', en: 'Help with my account', ro: 'Ajutor cu contul meu' },
  { code: 'SPECIALIST', en: 'Working as a specialist', ro: 'Colaborare ca specialist' },
  { code: 'CLINIC', en: 'Orvia for my clinic', ro: 'Orvia pentru clinica mea' },
  { code: 'COMPANY', en: 'Wellbeing at my company', ro: 'Stare de bine în compania mea' },
  { code: 'PRESS', en: 'Press and events', ro: 'Presă și evenimente' },
  { code: 'OTHER', en: 'Something else', ro: 'Altceva' },
])

/** Messages from this e-mail address fail, so that the form's error can be tried out. */
const FAILING_ADDRESS = 'fail@example.com'

contactRoutes.get('/rest/v2/public/naturesOfInterest', (c) => c.json(natures(c)))

contactRoutes.post('/rest/v2/public/contact', async (c) => {
  const message: ContactMessage = await c.req.json()
  // Throws before `send`, so a refused message never reaches the outbox.
  if (message.email === FAILING_ADDRESS) throw new Refusal({ errorMessage: 'The mail could not be sent' })
  // Takes whatever fields the form sends, in their order. An empty one shows a dash: `{ name:
  // 'Ana', phone: '' }` becomes `name: Ana · phone: –`.
  const text = Object.entries(message)
    .map(([field, value]) => `${field}: ${value === '' ? '–' : value}`)
    .join(' · ')
  send(c, { kind: 'mail', to: 'the team', text })
  return c.json(true)
})
