import type { CalendarOptions } from '@fullcalendar/vue3'
import dayGrid from '@fullcalendar/vue3/daygrid'
import interaction from '@fullcalendar/vue3/interaction'
import classicTheme from '@fullcalendar/vue3/themes/classic'
import '@fullcalendar/vue3/skeleton.css'
import '@fullcalendar/vue3/themes/classic/theme.css'
import '@fullcalendar/vue3/themes/classic/palette.css'
import './calendar.scss'

const clockTime = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const

/** The FullCalendar options that all calendars share. */
export const calendarSettings: CalendarOptions = {
  plugins: [classicTheme, dayGrid, interaction],
  views: { dayGridWeek: { titleFormat: { day: 'numeric', month: 'short' } } },
  weekends: true,
  firstDay: 1,
  height: 'auto',
  aspectRatio: 2,
  slotDuration: '00:10:00',
  slotHeaderInterval: '01:00',
  slotHeaderFormat: clockTime,
  eventTimeFormat: clockTime,
  eventDisplay: 'block',
  eventInteractive: true,
  // An appointment that ends after midnight is shown only on its first day, unless it lasts until noon.
  nextDayThreshold: '12:00:00',

  // Class names for `calendar.scss`. The theme's own class names can't be used, because they change with its version.
  toolbarClass: 'calendar__toolbar',
  toolbarSectionClass: ({ name }) => `calendar__toolbar-${name}`,
  // FullCalendar can't change a title that the browser has translated, hence `notranslate`.
  toolbarTitleClass: 'calendar__title notranslate',
  buttonGroupClass: 'calendar__views',
  buttonClass: ({ isSelected }) => `calendar__button ${isSelected ? 'calendar__button--selected' : ''}`,
  viewClass: ({ view }) => `calendar__view calendar__view--${view.type}`,
  dayHeaderInnerClass: 'calendar__weekday',
  dayCellBottomClass: ({ view }) => `calendar__room calendar__room--${view.type}`,
  dayCellTopInnerClass: ({ isOther }) => `calendar__date ${isOther ? 'calendar__date--other' : ''}`,
  eventClass: 'calendar__event',
  eventInnerClass: 'calendar__event-text',
}
