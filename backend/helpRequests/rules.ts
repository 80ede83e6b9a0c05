import type { HelpRequest, ProactiveSearchQuery, ProactiveSearchStats } from '@/types/helpRequest'
import { domains, specialities } from '../catalogs/fields'
import { storeMessage, sendMessage } from '../messages/records'
import { masked } from '../messages/rules'
import { isBlocked } from '../people/blocking'
import { push } from '../people/messageSocket'
import { nameOf, type Practice } from '../people/person'
import { personById, specialistsIn } from '../people/records'
import { remember, type State } from '../server/state'
import { minute } from '../server/time'
import { askedSpecialist, eagerAnswer, eagerSpecialists, questions, topicThatReachesNobody } from './seed'

export interface RunningRequest extends ProactiveSearchStats {
  id: string
  clientId: number
  query: ProactiveSearchQuery
  startDate: number
  /** Ids of the specialists who have received the request and haven't answered yet. */
  waitingFor: number[]
  /** A demo request for help, which doesn't end after three minutes as others do. */
  isStaged?: boolean
}

export const stagedRequest = (
  question: (typeof questions)[number],
  specialistId: number,
): RunningRequest => ({
  id: crypto.randomUUID(),
  clientId: question.clientId,
  query: { languageID: 'EN', domainID: null, specialityIDs: null, message: question.message },
  startDate: Date.now(),
  waitingFor: [specialistId],
  isStaged: true,
  level: 0,
  reached: 1,
  responded: 0,
})

export const requestsIn = remember(
  () => new Set(questions.map((question) => stagedRequest(question, askedSpecialist))),
)

export const totalMinutes = 3

export const secondsLeftOf = ({ startDate }: RunningRequest) =>
  Math.max(0, Math.round((startDate + totalMinutes * minute - Date.now()) / 1000))

export const topicsOf = ({ specialityIDs }: ProactiveSearchQuery) =>
  specialities.filter(({ id }) => specialityIDs?.includes(id)).map(({ code }) => code)

/**
 * A request for help goes first to the specialists at level 0, who know the topic and speak the language. Level 1 (only
 * the language) gets it a minute later, and level 2 (everybody else in the field) after another minute.
 */
function levelOf(practice: Practice, query: ProactiveSearchQuery): number | undefined {
  if (practice.domain !== domains.find(({ id }) => id === query.domainID)?.code) return undefined
  if (!practice.languages.includes(query.languageID ?? '')) return 2
  const topics = topicsOf(query).filter((topic) => topic !== topicThatReachesNobody)
  return topics.some((topic) => practice.specialities.includes(topic)) ? 0 : 1
}

const wordsOf = ({ message }: ProactiveSearchQuery) => masked(message ?? '')

export const shownRequest = (state: State, { id, clientId, query }: RunningRequest): HelpRequest => ({
  proSearchID: id,
  clientName: nameOf(personById(state, clientId)),
  message: wordsOf(query),
})

export const announce = (state: State, request: RunningRequest, specialistId: number) =>
  push(state, specialistId, {
    type: 'level_0_proactiveSearch_notification',
    data: shownRequest(state, request),
  })

/** Sends the request for help to the next group of specialists, and returns how many they are. */
export function reachOut(state: State, request: RunningRequest): number {
  const fitting = specialistsIn(state).filter(
    ({ id, practice }) =>
      id !== request.clientId &&
      !isBlocked(state, id, request.clientId) &&
      practice.preferences.proactiveSearch &&
      levelOf(practice, request.query) === request.level,
  )
  for (const { id } of fitting) {
    request.waitingFor.push(id)
    announce(state, request, id)
  }
  request.reached += fitting.length
  return fitting.length
}

/** Removes the request from the lists on all of a specialist's devices. */
const withdraw = (state: State, { id }: RunningRequest, specialistId: number) =>
  push(state, specialistId, { type: 'proactiveSearchFinished', data: id })

const update = (state: State, { clientId }: RunningRequest, data: Partial<ProactiveSearchStats>) =>
  push(state, clientId, { type: 'proactiveSearchUpdates', data })

/**
 * An empty text rejects the request. Any other text answers it, in a conversation that begins with the client's
 * message.
 */
export function respond(state: State, request: RunningRequest, specialistId: number, text: string): void {
  request.waitingFor = request.waitingFor.filter((id) => id !== specialistId)
  withdraw(state, request, specialistId)
  if (!text) return
  const { clientId, query } = request
  storeMessage(state, { from: clientId, to: specialistId, asClient: true, text: wordsOf(query) }, true)
  sendMessage(state, { from: specialistId, to: clientId, asClient: false, text: masked(text) })
  update(state, request, { level: 0, reached: 0, responded: ++request.responded })
}

export function finish(state: State, request: RunningRequest): void {
  requestsIn(state).delete(request)
  for (const id of request.waitingFor) withdraw(state, request, id)
  update(state, request, { level: -1 })
}

/** After each minute, a request for help goes to more specialists. After three minutes, it ends. */
export function advanceRequests(state: State): void {
  for (const request of requestsIn(state)) {
    if (request.isStaged) continue
    const age = Date.now() - request.startDate
    const eager = request.waitingFor.find((id) => eagerSpecialists.includes(id))
    if (eager && age > 3000) respond(state, request, eager, eagerAnswer)

    if (age >= totalMinutes * minute) finish(state, request)
    else if (age >= (request.level + 1) * minute) {
      request.level++
      update(state, request, { level: request.level, reached: reachOut(state, request) })
    }
  }
}
