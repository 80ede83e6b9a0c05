const minutesOfFreeMeeting = 30

/** How many free meetings a meeting uses up: one for less than 30 minutes, two for 30 to 59 minutes, and so on. */
export const freeMeetingsFor = (minutes: number) => Math.floor(minutes / minutesOfFreeMeeting) + 1

/**
 * Returns a duration in minutes for which `count` free meetings are enough: 25 for one, 55 for two. A meeting of 30
 * minutes would already use up two.
 */
export const longestFreeMeeting = (count: number) => count * minutesOfFreeMeeting - 5
