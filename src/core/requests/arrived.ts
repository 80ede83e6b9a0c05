/**
 * Some store actions only log a failed request, and resolve with nothing. `arrived` then rejects, so that a screen
 * shows the failure instead of an empty list.
 */
export const arrived = async <Reply>(reply: Promise<Reply>): Promise<NonNullable<Reply>> =>
  (await reply) || Promise.reject()
