import { toRaw } from 'vue'

/** The JSON of each tab's record when it was last loaded or saved, so that unsaved changes can be found. */
const stored = new WeakMap<object, string>()

export const noteStored = (record: object) => void stored.set(toRaw(record), JSON.stringify(record))

/** Whether a tab's record holds changes that aren't saved. */
export function isEdited(record: object): boolean {
  const before = stored.get(toRaw(record))
  return before !== undefined && before !== JSON.stringify(record)
}
