import type { Party } from '@/types/videoSession'
import { remember, type State } from '../server/state'

/** One participant's side of a video session. */
export interface Seat {
  /** The participant's video window needs this token to join the call. */
  token: string
  /** The SMS code that was sent last, and whether it has been typed in. */
  code?: string
  isCodeChecked?: boolean
  /** This participant has asked to close the session, and waits for the other participant's answer. */
  asksToClose?: boolean
  streamId?: string
  /** Heartbeats get no reply, as if the connection were lost. A button on the developer page `/_local` sets this. */
  isIgnored?: boolean
}

export interface VideoSession {
  seats: Record<Party, Seat>
  /** What the two participants' browsers have reported, the oldest report first. */
  log: string[]
}

/** All video sessions, by the appointment's id. */
export const videoSessionsIn = remember(() => new Map<string, VideoSession>())

export function videoSessionOf(state: State, id: string): VideoSession {
  const seat = () => ({ token: crypto.randomUUID() })
  const session = videoSessionsIn(state).get(id) ?? { seats: { customer: seat(), provider: seat() }, log: [] }
  videoSessionsIn(state).set(id, session)
  return session
}

/** Settings that can be changed on the developer page `/_local`. */
export const demoSettingsIn = remember(() => ({ demoSessionId: 'ready', isEveryBrowserUnsupported: false }))

export const parties: Party[] = ['customer', 'provider']

export const otherThan = (party: Party): Party => (party === 'customer' ? 'provider' : 'customer')

/** Names for each participant's two web sockets: one for heartbeats, one for the video. */
export const heartbeatOf = (id: string, party: Party) => `heartbeat of the ${party} in ${id}`
export const windowOf = (id: string, party: Party) => `video of the ${party} in ${id}`
