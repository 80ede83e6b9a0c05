/*
 * Draws the local panel's list of specialists who treat messages in a special way, with a button
 * that cuts the sockets.
 */
import { html } from 'hono/html'
import { button, type Panel } from '../local/panel'
import { nameOf, type Specialist } from '../people/person'
import { specialistsIn } from '../people/records'
import { unreachableSpecialist } from './seed'

/**
 * The first match wins, so a specialist with both a limit and a greeting shows only the limit. A
 * falsy result keeps the specialist off the list.
 */
function peculiarityOf({ id, practice: { greeting, messageLimits } }: Specialist) {
  if (id === unreachableSpecialist) return 'refuses every message'
  if (messageLimits?.newClient) return `takes ${messageLimits.newClient} free messages a day`
  return greeting && 'has a greeting of their own'
}

export const messagePanel: Panel = {
  title: 'Messages',
  draw: (state) => html`
    <ul>
      ${specialistsIn(state)
        .filter(peculiarityOf)
        .map(
          (specialist) => html`<li>${nameOf(specialist)} <small>${peculiarityOf(specialist)}</small></li>`,
        )}
    </ul>
    <p>An app finds its way back within 40 seconds.</p>
    ${button('Cut the message sockets', '/_local/cutMessageSockets', {})}
  `,
}
