/*
 * Lets the developer page start a session and play events in it. `simulatedEvents` maps each
 * event's name to a label and a function, and the `happen` route runs that function for each
 * session in which the chosen party has a heartbeat socket open. Some events change the stored
 * state, some close a socket, and the others send a message to the party's video window.
 */
import type { Party } from '@/types/videoSession'
import { addMeeting, makeReady, meetingsIn } from '../appointments/records'
import { demoAccount } from '../people/records'
import { Refusal, routes } from '../server/routes'
import { dropped, type SocketMessage } from '../server/sockets'
import type { State } from '../server/state'
import { minute } from '../server/time'
import { heartbeatOf, demoSettingsIn, videoSessionOf, videoSessionsIn, windowOf } from './records'
import { endOverdueSessions } from './rules'

type Play = (state: State, id: string, party: Party) => void

/**
 * Takes the message first and returns the `Play`, so that the table below can list such events as
 * plain data.
 */
const inWindow =
  (message: SocketMessage): Play =>
  (state, id, party) =>
    state.env.sockets.send(windowOf(id, party), message)

const nativeEvent = (...data: unknown[]) => inWindow({ type: 'event', data })

/**
 * Events that the developer page `/_local` can cause on one side of a running session, each with its button's label.
 */
export const simulatedEvents: Record<string, [label: string, play: Play]> = {
  timeUp: [
    'Its time is up',
    (state, id) => {
      const meeting = meetingsIn(state).find((candidate) => candidate.id === id)
      // Ends the session at once instead of at the next tick. With the end moved to the present,
      // `endOverdueSessions` treats it like one that ran its full length.
      if (meeting) meeting.endDate = Date.now()
      endOverdueSessions(state)
    },
  ],
  silence: [
    'Beats go unanswered',
    (state, id, party) => (videoSessionOf(state, id).seats[party].isIgnored = true),
  ],
  drop: ['The socket drops', (state, id, party) => state.env.sockets.close(heartbeatOf(id, party), dropped)],
  weakVideo: ['Video may be turned off', nativeEvent('SubscriberVideoDisableWarning', '')],
  videoOff: ['Video is turned off', nativeEvent('SubscriberVideoDisabled', 'quality')],
  reconnecting: ['Reconnecting', nativeEvent('Reconnecting')],
  nativeError: ['A native error', nativeEvent('Error', 'Played from /_local')],
  partnerTests: ['The partner tests devices', inWindow({ type: 'signal', data: ['videoTestStarted', '{}'] })],
}

export const happeningRoutes = routes()

/** Creates a session of the demo specialist that starts now, and replies with its id. */
happeningRoutes.post('/_local/video/session', async (c) => {
  // The name of a demo account, such as 'join-code' for the client who needs an SMS code.
  const { client = 'client' } = await c.req.json<{ client?: string }>()
  const { id: specialistId, practice } = demoAccount(c, 'specialist')
  const meeting = addMeeting(c, {
    title: 'Video session',
    status: 'BOOKED',
    specialistId,
    clientId: demoAccount(c, client).id,
    startDate: Date.now(),
    endDate: Date.now() + 50 * minute,
    sessionTypeCode: 'Online',
    price: practice!.price,
    currency: practice!.currency,
  })
  // `checkTime` refuses a BOOKED meeting, so nobody could join without this step.
  makeReady(c, meeting)
  demoSettingsIn(c).demoSessionId = meeting.id
  return c.json(meeting.id)
})

/** Simulates an event for the client or the specialist in all running sessions. Replies `false` if none is running. */
happeningRoutes.post('/_local/video/happen', async (c) => {
  const { what, party = 'customer' } = await c.req.json<{ what: string; party?: Party }>()
  // `Object.hasOwn` keeps inherited names such as "toString" from passing as events. For an
  // unknown name the empty array leaves `play` undefined, which the next line refuses.
  const [, play] = (Object.hasOwn(simulatedEvents, what) && simulatedEvents[what]) || []
  if (!play) throw new Refusal({ errorMessage: `Name one of ${Object.keys(simulatedEvents).join(', ')}` })
  // The map also holds sessions that nobody is connected to. Only an open heartbeat socket of this
  // party counts as running.
  const running = [...videoSessionsIn(c).keys()].filter((id) =>
    c.env.sockets.isOccupied(heartbeatOf(id, party)),
  )
  for (const id of running) play(c, id, party)
  return c.json(running.length > 0)
})

happeningRoutes.post('/_local/video/unsupported', async (c) => {
  demoSettingsIn(c).isEveryBrowserUnsupported = await c.req.json<boolean>()
  return c.json(true)
})
