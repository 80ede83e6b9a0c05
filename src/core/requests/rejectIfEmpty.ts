/**
 * Some store actions only log a failed request, and resolve with nothing. `rejectIfEmpty` then rejects, so that a
 * screen shows the failure instead of an empty list.
 */
export const rejectIfEmpty = async <Reply>(reply: Promise<Reply>): Promise<NonNullable<Reply>> =>
  (await reply) || Promise.reject()
