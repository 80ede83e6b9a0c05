const minutesOfFreeMeeting = 30

/**
 * A specialist has a limited number of free meetings, each shorter than 30 minutes. This returns how many of them a
 * longer meeting uses up: 25 minutes use one, 30 minutes use two.
 */
export const freeMeetingsFor = (minutes: number) => Math.floor(minutes / minutesOfFreeMeeting) + 1

/**
 * A long meeting uses up several free meetings. This returns how many minutes a meeting can last if `count` are left:
 * 25 minutes for one, 55 minutes for two.
 */
export const longestFreeMeeting = (count: number) => count * minutesOfFreeMeeting - 5
