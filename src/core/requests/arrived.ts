/**
 * Some of the store's actions log a failure and answer it with nothing: a screen must not take that for "none", so
 * here it is a failure again.
 */
export const arrived = async <Reply>(reply: Promise<Reply>): Promise<NonNullable<Reply>> =>
  (await reply) || Promise.reject()
