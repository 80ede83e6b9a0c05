/** In milliseconds. */
export const minute = 60_000
export const hour = 60 * minute
export const day = 24 * hour

/** A full hour by this machine's clock, so many days from today; back in time for a negative number. */
export const fromToday = (days: number, hourOfDay = 0) => new Date().setHours(days * 24 + hourOfDay, 0, 0, 0)
