import { hadNoReply } from './transport'

/**
 * The save of one form. A new record whose save got no reply may be stored all the same, so the next one looks for it
 * and changes that. `tellHost` says that a list may lack it.
 */
export function createSaveOnce<Sent extends { id?: string | number }, Reply>(
  save: (record: Sent) => Promise<Reply>,
  find: (unanswered: Sent) => Promise<Sent['id'] | undefined>,
  tellHost: () => void,
) {
  let unanswered: Sent | undefined
  let id: Sent['id']

  return async (record: Sent): Promise<Reply> => {
    if (unanswered) id = await find(unanswered)
    unanswered = undefined
    const sent = id ? { ...record, id } : record
    try {
      const reply = await save(sent)
      id = undefined
      return reply
    } catch (error) {
      if (!sent.id && hadNoReply(error)) {
        unanswered = sent
        tellHost()
      }
      throw error
    }
  }
}
