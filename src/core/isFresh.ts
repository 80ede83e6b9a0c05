const TWELVE_HOURS = 12 * 60 * 60 * 1000

/**
 * Whether something that the user left unfinished, such as a form or a booking, is recent enough to be resumed. Without
 * a timestamp it isn't.
 */
export const isFresh = (timestamp: unknown) => Date.now() - Number(timestamp) < TWELVE_HOURS
