import type { FreeMeeting } from '@/types/user'
import { meetingsOf } from '../appointments/records'
import { slotsOf } from '../appointments/slots'
import { demoAccount, findSpecialist } from '../people/records'
import { guide } from '../people/seed/guide'
import { currentUser } from '../people/signedIn'
import { routes } from '../server/routes'
import { remember, type State } from '../server/state'
import { day } from '../server/time'

/** Free guidance sessions that clients chose on the website before they signed up, by the client's id. */
const reservationsIn = remember(
  (state) => new Map([[demoAccount(state, 'reserved').id, demoReservation(state)]]),
)

function demoReservation(state: State): FreeMeeting {
  const inFiveDays = Date.now() + 5 * day
  const [slot] = slotsOf(state, findSpecialist(state, 'id', guide.id)!, inFiveDays)
  return {
    startDate: String(slot?.startDate),
    endDate: String(slot?.endDate),
    timestamp: Date.now(),
    bookingMessage: 'I have been sleeping badly since the move, and I don’t know whom to ask about it.',
  }
}

export const reservationRoutes = routes()

/**
 * Returns the free guidance session that the client chose before signing up. Once a guidance session is booked, the
 * reply is empty.
 */
reservationRoutes.get('/rest/v2/public/freeMeeting', (c) => {
  const client = currentUser(c)
  const isOpen = client && !meetingsOf(c, client.id).some(({ specialistId }) => specialistId === guide.id)
  return c.json((isOpen && reservationsIn(c).get(client.id)) || {})
})
