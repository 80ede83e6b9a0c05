export const minutesOfFreeMeeting = 30

/** How many of a specialist's free meetings one of this length takes: a full half hour already begins the next. */
export const freeMeetingsFor = (minutes: number) => Math.floor(minutes / minutesOfFreeMeeting) + 1
