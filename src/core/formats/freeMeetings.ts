const minutesOfFreeMeeting = 30

/** How many of a specialist's free meetings one of this length takes: a full half hour already begins the next. */
export const freeMeetingsFor = (minutes: number) => Math.floor(minutes / minutesOfFreeMeeting) + 1

/** The longest that so many of them hold, in minutes, at one of the clock's marks. */
export const longestFreeMeeting = (count: number) => count * minutesOfFreeMeeting - 5
