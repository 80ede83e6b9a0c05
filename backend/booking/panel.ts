import { html } from 'hono/html'
import { partiesOf, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import type { Panel } from '../local/panel'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import type { State } from '../server/state'

function entry(state: State, meeting: Meeting) {
  const { status, startDate, sessionTypeCode, price, currency, freeReason } = meeting
  const names = partiesOf(meeting).map((id) => nameOf(personById(state, id)))
  return html`<li>
    <strong>${status}</strong> ${names.join(' and ')}<br />
    <small
      >${new Date(startDate).toUTCString()}, ${sessionTypeCode},
      ${freeReason ?? `${price} ${currency}`}</small
    >
  </li>`
}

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
