import type { Party } from '@/types/videoSession'
import { remember, type State } from '../server/state'

/** What is known of one side of a session. */
export interface Seat {
  /** Admits to the room in which the two windows find each other. */
  token: string
  /** The SMS code that was sent last, and whether it has been typed in. */
  code?: string
  isCodeChecked?: boolean
  /** This side has asked to close, and waits for the other's answer. */
  asksToClose?: boolean
  streamId?: string
  /** `/_local` plays a lost connection. */
  isIgnored?: boolean
}

export interface VideoSession {
  seats: Record<Party, Seat>
  /** What the two pages have reported, the oldest first. */
  log: string[]
}

/** By the appointment's id. */
export const videoSessionsIn = remember(() => new Map<string, VideoSession>())

export function videoSessionOf(state: State, id: string): VideoSession {
  const seat = () => ({ token: crypto.randomUUID() })
  const session = videoSessionsIn(state).get(id) ?? { seats: { customer: seat(), provider: seat() }, log: [] }
  videoSessionsIn(state).set(id, session)
  return session
}

/** What `/_local` has arranged. Until it starts a session, the seed's ready one is meant. */
export const stageIn = remember(() => ({ demoSessionId: 'ready', isEveryBrowserUnsupported: false }))

export const parties: Party[] = ['customer', 'provider']

export const otherThan = (party: Party): Party => (party === 'customer' ? 'provider' : 'customer')

/** Where one side's sockets are. */
export const heartbeatOf = (id: string, party: Party) => `heartbeat of the ${party} in ${id}`
export const windowOf = (id: string, party: Party) => `video of the ${party} in ${id}`
