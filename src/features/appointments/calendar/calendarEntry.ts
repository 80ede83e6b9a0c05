import type { ViewApi } from '@fullcalendar/vue3'

/** The fields of an appointment that the calendar shows. */
export interface CalendarEntry {
  id: string
  title?: string
  start: Date
  end: Date
  /** The CSS class for the colour of the appointment's status. */
  className?: string
  /** The name of the other person: the specialist for a client, the client for a specialist. */
  name?: string
  photoPath?: string
  /** Whether this is a group meeting that clients have booked. */
  hasChildren?: boolean
}

export interface CalendarSelection {
  start: Date
  end: Date
  allDay: boolean
  view: ViewApi
}

/**
 * A day that is selected in the calendar has no time, so a new appointment there starts at the next full hour. After
 * 23:00, it starts at 23:00, since the next hour would be on another day.
 */
export function withNextHour(
  { start, end, allDay, view }: CalendarSelection,
  now = new Date(),
): CalendarSelection {
  const hour = Math.min(now.getHours() + 1, 23)
  const at = (day: Date, hours: number) => new Date(new Date(day).setHours(hours))
  return { start: at(start, hour), end: at(end, hour + 1), allDay, view }
}
