/*
 * Draws a local panel with the running requests for help, and handles its two buttons. One sends a
 * prepared question to the demo specialist, and the other ends a request early. Both work on the
 * same set of requests as the real routes, so their effects show up in the app.
 */
import { html } from 'hono/html'
import { button, type Panel } from '../local/panel'
import { nameOf } from '../people/person'
import { demoAccount, personById } from '../people/records'
import { routes } from '../server/routes'
import type { State } from '../server/state'
import { announce, finish, requestsIn, shownRequest, stagedRequest, type RunningRequest } from './rules'
import { questions } from './seed'

/**
 * Shows the request as `shownRequest` prepares it for specialists, with the names of those who
 * haven't responded yet.
 */
function entry(state: State, request: RunningRequest) {
  const { clientName, message } = shownRequest(state, request)
  const names = request.waitingFor.map((id) => nameOf(personById(state, id)))
  return html`<li>
    <small>${clientName}, to ${names.join(', ') || 'nobody any more'}</small><br />${message}<br />
    ${button('Finish', '/_local/helpRequests/finish', { id: request.id })}
  </li>`
}

export const helpRequestPanel: Panel = {
  title: 'Requests for help',
  draw: (state) => html`
    ${button('Somebody asks the demo specialist', '/_local/helpRequests/send', {})}
    <ul>
      ${[...requestsIn(state)].map((request) => entry(state, request))}
    </ul>
  `,
}

export const panelRoutes = routes()

panelRoutes.post('/_local/helpRequests/send', (c) => {
  const { id } = demoAccount(c, 'specialist')
  // The number of running requests picks the question: the first when there are none, and the
  // first again once there are as many requests as questions.
  const request = stagedRequest(questions[requestsIn(c).size % questions.length]!, id)
  requestsIn(c).add(request)
  announce(c, request, id)
  return c.json(true)
})

panelRoutes.post('/_local/helpRequests/finish', async (c) => {
  const { id } = await c.req.json<{ id: string }>()
  // An id that no longer exists matches nothing, so pressing the button for a request that has
  // already ended does no harm.
  for (const request of requestsIn(c)) if (request.id === id) finish(c, request)
  return c.json(true)
})
