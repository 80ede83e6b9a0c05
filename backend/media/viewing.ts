import { demoAccount } from '../people/records'
import { currentUser } from '../people/signedIn'
import type { Call } from '../server/routes'
import { remember } from '../server/state'

export interface Viewing {
  watched: boolean
  /** Where the viewer stopped, in seconds. */
  viewTime: number
}

interface ViewingOfOne extends Viewing {
  personId: number
  /** The episode's id. */
  uuid: string
}

/** How far users have played episodes. The demo client has finished one and begun two. */
const viewingsIn = remember((state): ViewingOfOne[] => {
  const personId = demoAccount(state, 'client').id
  return [
    { personId, uuid: 'out-loud.the-first-session', watched: true, viewTime: 0 },
    { personId, uuid: 'out-loud.eating-in-peace', watched: false, viewTime: 140 },
    { personId, uuid: 'calm-down.five-things-around-you', watched: false, viewTime: 95 },
  ]
})

/** How far the signed-in user has played an episode. */
export function viewingOf(c: Call, uuid: string): Viewing {
  const { watched = false, viewTime = 0 } = ownViewing(c, uuid) ?? {}
  return { watched, viewTime }
}

function ownViewing(c: Call, uuid: string) {
  const viewer = currentUser(c)
  return viewer && viewingsIn(c).find((viewing) => viewing.personId === viewer.id && viewing.uuid === uuid)
}

/** What is stored when the video or podcast player reports an event. */
const changes: Record<string, (position: number) => Partial<Viewing>> = {
  timeupdate: (viewTime) => ({ viewTime }),
  pause: (viewTime) => ({ viewTime }),
  seeked: (viewTime) => ({ viewTime }),
  ended: () => ({ watched: true, viewTime: 0 }),
}

/** Stores how far a user has played an episode. The events of visitors are accepted, but not stored. */
export function noteViewing(c: Call, uuid: string, eventName: string, position: number): void {
  const viewer = currentUser(c)
  const change = changes[eventName]?.(position)
  if (!viewer || !change) return
  const known = ownViewing(c, uuid)
  if (known) Object.assign(known, change)
  else viewingsIn(c).push({ personId: viewer.id, uuid, watched: false, viewTime: 0, ...change })
}
