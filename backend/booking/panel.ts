/*
 * Adds a panel that lists the appointments to come, with a button on the booked ones that posts
 * back to the route here. That route changes the stored meeting in place, so the next drawing of
 * the panel shows the new time.
 */
import { html } from 'hono/html'
import { partiesOf, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { timeText } from '../files/wording'
import { button, type Panel } from '../local/panel'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { routes } from '../server/routes'
import type { State } from '../server/state'

export const bookingPanelRoutes = routes()

/**
 * Moves a booked appointment to the present, so that nobody has to wait to try it. It can be joined within a second.
 */
bookingPanelRoutes.post('/_local/appointments/startNow', async (c) => {
  const { id } = await c.req.json<{ id: string }>()
  const meeting = meetingsIn(c).find((candidate) => candidate.id === id && candidate.status === 'BOOKED')
  if (!meeting) return c.json(false)
  const startDate = Date.now()
  // The right-hand side is worked out before anything is assigned, so `meeting.startDate` is still
  // the old start and the length is kept: a meeting from 14:00 to 14:50, moved to 9:10, ends at
  // 10:00.
  Object.assign(meeting, { startDate, endDate: startDate + meeting.endDate - meeting.startDate })
  return c.json(true)
})

function entry(state: State, meeting: Meeting) {
  const { id, status, startDate, sessionTypeCode, price, currency, freeReason } = meeting
  const names = partiesOf(meeting).map((id) => nameOf(personById(state, id)))
  return html`<li>
    <strong>${status}</strong> ${names.join(' and ')}<br />
    <small>${timeText(startDate)}, ${sessionTypeCode}, ${freeReason ?? `${price} ${currency}`}</small>
    ${status === 'BOOKED' ? html`<br />${button('It starts now', '/_local/appointments/startNow', { id })}` : ''}
  </li>`
}

/**
 * Tests the end, not the start, so a meeting that is under way stays listed. Offers without a
 * client are left out. The filter returns a new array, which lets the panel reverse it without
 * reordering the stored meetings.
 */
const toCome = (state: State) =>
  meetingsIn(state).filter(({ clientId, endDate }) => clientId && endDate > Date.now())

export const bookingPanel: Panel = {
  title: 'Appointments to come',
  draw: (state) =>
    html`<ul>
      ${toCome(state)
        .reverse()
        .map((meeting) => entry(state, meeting))}
    </ul>`,
}
