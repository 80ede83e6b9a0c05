import { hadNoReply } from './transport'

interface Saveable {
  id?: string | number | null
  file?: File | null
}

/**
 * Saves new records without creating duplicates. If a save got no reply, the record may be stored all the same. So the
 * next save first looks for a stored record with the same content, unless another file was chosen: a corrected file may
 * have the same name. `onMaybeSaved` is called after a save without a reply, because lists on the screen may lack the
 * record.
 */
export function createSaveOnce<Sent extends Saveable, Reply>(
  save: (record: Sent) => Promise<Reply>,
  find: (record: Sent) => Promise<Reply | undefined>,
  onMaybeSaved?: () => void,
) {
  let unanswered: Pick<Saveable, 'file'> | undefined

  return async (record: Sent): Promise<Reply> => {
    // Records with an id were saved before. New records have no id, or the id -1.
    if (record.id && record.id !== -1) return save(record)
    const found = unanswered && unanswered.file === record.file && (await find(record))
    try {
      const reply = found || (await save(record))
      unanswered = undefined
      return reply
    } catch (error) {
      if (hadNoReply(error)) {
        unanswered = { file: record.file }
        onMaybeSaved?.()
      }
      throw error
    }
  }
}

/**
 * Whether a stored record has the same values as the record that is about to be saved. The back end may return empty
 * values as null.
 */
export const hasSameValues = <Sent extends { id?: unknown }>(stored: Sent, sent: Sent) =>
  Object.entries({ ...sent, id: stored.id }).every(
    ([field, value]) => (value || null) === (stored[field as keyof Sent] || null),
  )
