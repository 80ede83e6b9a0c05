import { eventBus } from '@/core/eventBus'
import { appointmentStatusColor } from '@/core/formats/appointmentStatus'
import { durationHHmm } from '@/core/formats/dates'
import { getStore } from '@/core/sharedInstances'
import type { Appointment, AppointmentFilter } from '@/types/appointment'

/** An appointment with the fields that the list and the calendar need. */
export interface AppointmentEvent extends Appointment {
  start: Date
  end: Date
  /** "HH:mm" */
  duration: string
  /** The appointment's position in the list that the back end returned. */
  index: number
  editable: false
  className: string
  /** The name of the other person: the specialist for a client, the client for a specialist. */
  name?: string
}

export async function loadAppointmentEvents(
  role: string,
  filter: AppointmentFilter,
): Promise<{ data: AppointmentEvent[] }> {
  eventBus.emit('loadAppsStart')
  try {
    const appointments = await ask(role, filter)
    return { data: appointments.map((appointment, index) => toEvent(appointment, index, role)) }
  } finally {
    eventBus.emit('loadAppsEnd')
  }
}

function ask(role: string, filter: AppointmentFilter): Promise<Appointment[]> {
  const store = getStore()
  if (role !== 'prov') return store.dispatch('appointments/getMyAppointments', { payload: filter })
  return filter.parentUuid
    ? store.dispatch('appointments/getProviderChildAppointments', filter)
    : store.dispatch('appointments/getProviderAppointments', filter)
}

function toEvent(appointment: Appointment, index: number, role: string): AppointmentEvent {
  const { status, canBeEdited, canSeeOnlineDetails, specialist, customer } = appointment
  const start = new Date(appointment.startDate ?? appointment.sd)
  const end = new Date(appointment.endDate ?? appointment.ed)
  const marks = (canBeEdited === false ? ' app-noedit' : '') + (/^CANCEL/.test(status) ? ' app-canceled' : '')
  return {
    ...appointment,
    start,
    end,
    duration: durationHHmm(start, end),
    index,
    editable: false,
    className: appointmentStatusColor(status) + marks,
    name: role === 'cust' ? specialist : customer,
    canSeeOnlineDetails: status === 'CLOSED' || canSeeOnlineDetails,
  }
}
