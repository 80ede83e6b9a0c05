const TWELVE_HOURS = 12 * 60 * 60 * 1000

/** Whether something left unfinished is taken up again: answers, a request, a reservation. Without a time it isn't. */
export const isFresh = (timestamp: unknown) => Date.now() - Number(timestamp) < TWELVE_HOURS
