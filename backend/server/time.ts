/** Durations in milliseconds. */
export const minute = 60_000
export const hour = 60 * minute
export const day = 24 * hour

/** The epoch milliseconds of a full local hour, `days` days after today. Negative days lie in the past. */
export const fromToday = (days: number, hourOfDay = 0) => new Date().setHours(days * 24 + hourOfDay, 0, 0, 0)
