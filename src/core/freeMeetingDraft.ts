import { isFresh } from './isFresh'
import { getLocalStorage } from './storage'

const storageKey = 'freeMeetingState'

/** What somebody writes for the free guidance session. It waits for a login elsewhere, and goes once that is booked. */
interface FreeMeetingDraft<Slot> {
  selectedApp?: Slot
  message?: string
  /** The booking takes the message along. */
  isHandedOver?: boolean
  /** When it was written. */
  timestamp?: number
}

export function keptDraft<Slot>(): FreeMeetingDraft<Slot> {
  try {
    const draft: FreeMeetingDraft<Slot> = JSON.parse(getLocalStorage().getItem(storageKey) ?? '') ?? {}
    return isFresh(draft.timestamp ?? Date.now()) ? draft : {}
  } catch {
    return {}
  }
}

export const keepDraft = (draft: FreeMeetingDraft<unknown>) =>
  getLocalStorage().setItem(storageKey, JSON.stringify({ timestamp: Date.now(), ...draft }))

export const forgetDraft = () => getLocalStorage().removeItem(storageKey)
