import { isFresh } from './isFresh'
import { getLocalStorage } from './storage'

const storageKey = 'freeMeetingState'

/**
 * The time and the message that a user has entered for a free guidance session. They are stored while the user logs in,
 * and removed when the session is booked.
 */
interface FreeMeetingDraft<Slot> {
  selectedApp?: Slot
  message?: string
  /** Whether the user has continued to the booking page, which then sends the `message`. */
  isHandedOver?: boolean
  /** When the draft was written, in epoch milliseconds. */
  timestamp?: number
}

export function loadDraft<Slot>(): FreeMeetingDraft<Slot> {
  const draft = getLocalStorage().getJson<FreeMeetingDraft<Slot>>(storageKey)
  return draft && isFresh(draft.timestamp ?? Date.now()) ? draft : {}
}

export const saveDraft = (draft: FreeMeetingDraft<unknown>) =>
  getLocalStorage().setItem(storageKey, JSON.stringify({ timestamp: Date.now(), ...draft }))

export const removeDraft = () => getLocalStorage().removeItem(storageKey)
