import type { ViewApi } from '@fullcalendar/vue3'

/** What the calendar needs of an appointment. */
export interface CalendarEntry {
  id: string
  title?: string
  start: Date
  end: Date
  /** Gives it the colour of its status. */
  className?: string
  /** The other party. */
  name?: string
  photoPath?: string
}

export interface CalendarSelection {
  start: Date
  end: Date
  allDay: boolean
  view: ViewApi
}

/** Days have no hour; a new appointment on one of them starts at the next full one. */
export function withNextHour(
  { start, end, allDay, view }: CalendarSelection,
  now = new Date(),
): CalendarSelection {
  const inHours = (day: Date, hours: number) => new Date(new Date(day).setHours(now.getHours() + hours))
  return { start: inHours(start, 1), end: inHours(end, 2), allDay, view }
}
