/*
 * Lets a client start a request for help and follow its progress, and lets specialists list,
 * answer or reject the requests that they have received. Both sides share the set in `requestsIn`:
 * a client's request is found by `clientId`, and a specialist's by `waitingFor`. The rules for
 * choosing specialists and for ending a request are in `./rules`.
 */
import type { ProactiveSearchInfo, ProactiveSearchQuery } from '@/types/helpRequest'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import { reachOut, requestsIn, respond, secondsLeftOf, shownRequest, topicsOf, totalMinutes } from './rules'
import { failingTopicsIn } from './seed'

export const helpRequestRoutes = routes()

/**
 * One result is enough, because a client can't start a request while another is running.
 */
const requestOf = (state: State, id: number) => [...requestsIn(state)].find(({ clientId }) => clientId === id)

/**
 * Specialists can respond only to what this returns, so they can't answer a request that isn't
 * waiting for them. The result is a new array, which stays intact while responses change the set.
 */
const requestsFor = (state: State, specialistId: number) =>
  [...requestsIn(state)].filter(({ waitingFor }) => waitingFor.includes(specialistId))

helpRequestRoutes.get('/rest/v2/clientDashboard/proactiveSearchInfo', signedIn, (c) => {
  const limits = { levelOneHours: 24, levelTwoHours: 72, questionMinLength: 50 }
  const request = requestOf(c, c.var.user.id)
  if (!request) return c.json<ProactiveSearchInfo>({ ...limits, proactiveSearchInfo: null })
  const { level, reached, responded } = request
  const proactiveSearchInfo = { level, reached, responded, secondsLeft: secondsLeftOf(request) }
  return c.json<ProactiveSearchInfo>({ ...limits, proactiveSearchInfo })
})

helpRequestRoutes.post('/rest/v2/client/startProactiveSearch', signedIn, async (c) => {
  const query = await c.req.json<ProactiveSearchQuery>()
  const { id: clientId, isUnconfirmed } = c.var.user
  if (isUnconfirmed) throw new Refusal({ errorMessage: 'Please confirm your e-mail address first' })
  if (requestOf(c, clientId)) throw new Refusal({ errorMessage: 'Your last request is still running' })
  // `delete` returns true only if the topic was in the set, so each failing topic fails once and a
  // second try gets past it. This check comes last, so that a request refused for another reason
  // doesn't use up the failure.
  if (topicsOf(query).some((topic) => failingTopicsIn(c).delete(topic))) {
    throw new Refusal({ errorMessage: 'The request could not be started' })
  }

  const stats = { level: 0, reached: 0, responded: 0 }
  const request = {
    id: crypto.randomUUID(),
    clientId,
    query,
    startDate: Date.now(),
    waitingFor: [],
    ...stats,
  }
  // If `reachOut` reports no success, the request isn't kept, and the client can start another at
  // once. The counts start at 0 and are updated in `request` itself, which is why `reached` is
  // read afterwards.
  if (reachOut(c, request)) requestsIn(c).add(request)
  return c.json({ reached: request.reached, totalMinutes })
})

helpRequestRoutes.get('/rest/clientDashboard/proactiveSearchNotifications', signedIn, (c) =>
  c.json(requestsFor(c, c.var.user.id).map((request) => shownRequest(c, request))),
)

helpRequestRoutes.post('/rest/v2/specialist/respondToProactiveSearch', signedIn, async (c) => {
  const { id, data } = await c.req.json<{ id: string; data: string }>()
  const request = requestsFor(c, c.var.user.id).find((one) => one.id === id)
  // The request may have ended in the meantime. A late rejection then changes nothing and is
  // accepted, but a written answer is refused, so that the specialist learns that it wasn't
  // delivered.
  if (request) respond(c, request, c.var.user.id, data)
  else if (data) throw new Refusal({ errorMessage: 'This request has ended' })
  return c.json(true)
})

helpRequestRoutes.post('/rest/v2/specialist/rejectAllProactiveSearch', signedIn, async (c) => {
  const ids = await c.req.json<string[]>()
  for (const request of requestsFor(c, c.var.user.id)) {
    // An empty answer counts as a rejection. Ids of requests that have ended or aren't waiting for
    // this specialist are skipped.
    if (ids.includes(request.id)) respond(c, request, c.var.user.id, '')
  }
  return c.json(true)
})
