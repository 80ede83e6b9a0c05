/**
 * The store's lists log a failure, answer it with nothing and stay empty: a page must not take that for "none", so
 * here it is a failure again.
 */
export const arrived = async (reply: Promise<unknown>) => (await reply) || Promise.reject()
