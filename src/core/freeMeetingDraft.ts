import { getLocalStorage } from './storage'

const storageKey = 'freeMeetingState'

/** What somebody writes for the free guidance session. It waits for a login elsewhere, and goes once that is booked. */
interface FreeMeetingDraft<Slot> {
  selectedApp?: Slot
  message?: string
  /** The booking takes the message along. */
  isHandedOver?: boolean
}

export function keptDraft<Slot>(): FreeMeetingDraft<Slot> {
  try {
    return JSON.parse(getLocalStorage().getItem(storageKey) ?? '') ?? {}
  } catch {
    return {}
  }
}

export const keepDraft = (draft: FreeMeetingDraft<unknown>) =>
  getLocalStorage().setItem(storageKey, JSON.stringify(draft))

export const forgetDraft = () => getLocalStorage().removeItem(storageKey)
