import type { AppointmentStatus } from '@/types/appointmentStatus'

const colors: Record<string, string> = {
  BOOKED: 'green',
  READY: 'primary',
  STARTED: 'primary',
  'BOOKING IN PROGRESS': 'brand-2',
  WAITING: 'brand-2',
  'NEW TIME PROPOSED': 'orange',
  'AWAITING VALIDATION': 'brand-3',
} satisfies Partial<Record<AppointmentStatus, string>>

/**
 * Returns the CSS class with the colour of an appointment's status. It colours the background or, with `text`, the
 * text.
 */
export function appointmentStatusColor(status: string, text = false): string {
  return `${text ? 'text' : 'bg'}-${colors[status] ?? 'grey'}`
}
