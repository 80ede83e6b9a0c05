/*
 * Lets specialists ask for verification and gives the local panel the buttons to decide on it.
 * There is no separate queue: the profile status alone says who is waiting. It goes from ACTIVE or
 * REQUEST REJECTED to VALIDATION REQUESTED, and from there to VERIFIED or back to REQUEST
 * REJECTED.
 */
import { html } from 'hono/html'
import { button, type Panel } from '../local/panel'
import { mail } from '../people/mail'
import { nameOf } from '../people/person'
import { accountsIn, asSpecialist } from '../people/records'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'

export const validationRoutes = routes()

const waitingIn = (state: State) =>
  accountsIn(state).filter(({ details }) => details.providerProfileStatus === 'VALIDATION REQUESTED')

/** A specialist asks the administrators to verify their profile. */
validationRoutes.get('/rest/v2/specWizard/requestValidation', signedIn, (c) => {
  const specialist = asSpecialist(c.var.user)
  // Must come before the next check, which would also refuse a waiting specialist, but with the
  // wrong message.
  if (waitingIn(c).includes(c.var.user))
    throw new Refusal({ translationKey: 'provider.specialistProfile.alertAlreadySentRequest' })
  // Refuses verified specialists too, since they have nothing left to ask for.
  if (!['ACTIVE', 'REQUEST REJECTED'].includes(specialist.details.providerProfileStatus))
    throw new Refusal({ translationKey: 'provider.specialistProfile.alertProfileNotActivated' })

  specialist.details.providerProfileStatus = 'VALIDATION REQUESTED'
  // The app sends this name to the administrators, so that they know who wants to be verified.
  return c.json({ from: nameOf(specialist) })
})

validationRoutes.post('/_local/validation', async (c) => {
  const { id, isAccepted } = await c.req.json<{ id: number; isAccepted: boolean }>()
  // Looks only among those who wait, so a second click on a button finds nobody, answers false and
  // sends no second mail.
  const specialist = waitingIn(c).find((candidate) => candidate.id === id)
  if (!specialist) return c.json(false)
  specialist.details.providerProfileStatus = isAccepted ? 'VERIFIED' : 'REQUEST REJECTED'
  mail(c, specialist, isAccepted ? 'Your profile is verified.' : 'We could not verify your profile yet.')
  return c.json(true)
})

export const validationPanel: Panel = {
  title: 'Profiles to validate',
  // The inner templates are `html` too, so their markup is kept while the names in them are
  // escaped.
  draw: (state) => html`
    <p>A specialist who isn't verified asks for it on "My profile".</p>
    <ul>
      ${waitingIn(state).map(
        (specialist) =>
          html`<li>
            ${nameOf(specialist)}
            ${button('Accept', '/_local/validation', { id: specialist.id, isAccepted: true })}
            ${button('Reject', '/_local/validation', { id: specialist.id, isAccepted: false })}
          </li>`,
      )}
    </ul>
  `,
}
