/*
 * Decides by an appointment's status whether it can be booked, tagged or rated, and looks up the
 * icon for a session type.
 */
import type { AppointmentStatus } from '@/types/appointmentStatus'

const bookable: AppointmentStatus[] = ['WAITING', 'TERMS ACCEPTED', 'BOOKING IN PROGRESS']
const settled: AppointmentStatus[] = ['CLOSED', 'AUTO CLOSED', 'FORCE CLOSED', 'PAID']

export const appCanBeBooked = (status: AppointmentStatus) => bookable.includes(status)

export const appCanBeTagged = (status: AppointmentStatus) => settled.includes(status)

/**
 * Without the flag, the answer is false for each status. A refunded appointment can be rated,
 * although it can't be tagged.
 */
export const appCanBeRated = (status: AppointmentStatus, flag?: boolean) =>
  (settled.includes(status) || status === 'REFUNDED') && !!flag

const typeIcons = new Map([
  ['Offline', 'fi-rr-marker'],
  ['Online', 'fi-rr-video-camera'],
  ['Both', 'fi-rr-vector'],
  ['Instant_Offline', 'fi-rr-home-location-alt'],
])

export const meetingTypeIcon = (sessionTypeCode = '') => typeIcons.get(sessionTypeCode)
