const minutesOfFreeMeeting = 30

/** How many free meetings a meeting uses up: one for less than 30 minutes, two for 30 to 59 minutes, and so on. */
export const freeMeetingsFor = (minutes: number) => Math.floor(minutes / minutesOfFreeMeeting) + 1

/**
 * The longest meeting that uses up only `count` free meetings, in steps of 5 minutes: 25 minutes for one, 55 for two.
 */
export const longestFreeMeeting = (count: number) => count * minutesOfFreeMeeting - 5
