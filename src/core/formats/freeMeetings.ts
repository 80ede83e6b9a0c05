const minutesOfFreeMeeting = 30

/**
 * A specialist has a limited number of free meetings, each shorter than 30 minutes. This returns how many of them a
 * longer meeting uses up: 25 minutes use one, 30 minutes use two.
 */
export const freeMeetingsFor = (minutes: number) => Math.floor(minutes / minutesOfFreeMeeting) + 1

/**
 * The longest meeting, in minutes, that uses up no more than `count` free meetings. For one free meeting that is 25
 * minutes, because 30 minutes would use up two, and lengths are multiples of 5.
 */
export const longestFreeMeeting = (count: number) => count * minutesOfFreeMeeting - 5
