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

/** The CSS class that colours an appointment's status: its text, or else its background. */
export function appointmentStatusColor(status: string, text = false): string {
  return `${text ? 'text' : 'bg'}-${colors[status] ?? 'grey'}`
}
