import { isFresh } from './isFresh'
import { getLocalStorage } from './storage'

const storageKey = 'freeMeetingState'

/**
 * The time and the message that a user has entered for a free guidance session. They are stored while the user logs in,
 * and removed when the session is booked.
 */
interface FreeMeetingState<Slot> {
  selectedApp?: Slot
  message?: string
  /** Whether the user has continued to the booking page, which then sends the `message`. */
  isHandedOver?: boolean
  /** When this was written, in epoch milliseconds. */
  timestamp?: number
}

export function loadFreeMeeting<Slot>(): FreeMeetingState<Slot> {
  const stored = getLocalStorage().getJson<FreeMeetingState<Slot>>(storageKey)
  return stored && isFresh(stored.timestamp ?? Date.now()) ? stored : {}
}

export const saveFreeMeeting = (meeting: FreeMeetingState<unknown>) =>
  getLocalStorage().setItem(storageKey, JSON.stringify({ timestamp: Date.now(), ...meeting }))

export const removeFreeMeeting = () => getLocalStorage().removeItem(storageKey)
