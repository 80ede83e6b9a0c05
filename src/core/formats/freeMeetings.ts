const minutesOfFreeMeeting = 30

/**
 * How many free meetings a meeting of this length uses up. One free meeting is shorter than 30 minutes, so a meeting of
 * 30 minutes uses up two.
 */
export const freeMeetingsFor = (minutes: number) => Math.floor(minutes / minutesOfFreeMeeting) + 1

/**
 * A long meeting uses up several free meetings. This returns how many minutes a meeting can last if `count` are left:
 * 25 minutes for one, 55 minutes for two.
 */
export const longestFreeMeeting = (count: number) => count * minutesOfFreeMeeting - 5
