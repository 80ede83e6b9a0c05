import { toRaw } from 'vue'

/**
 * The tabs' records as JSON, as they were last loaded or saved. Each load creates a new record, and with it a new key.
 */
const stored = new WeakMap<object, string>()

export const noteStored = (record: object) => void stored.set(toRaw(record), JSON.stringify(record))

/** Whether a tab's record holds changes that aren't saved. */
export function isEdited(record: object): boolean {
  const before = stored.get(toRaw(record))
  return before !== undefined && before !== JSON.stringify(record)
}
