import { splashScreen } from '@/plugins/splashScreen'
import { leavePage } from './leaving'
import { loadPage } from './navigation'
import type { PemixRoute } from './pemixRoute'
import { getStore } from '@/core/sharedInstances'
import type { FreeMeeting } from '@/types/user'

/** Opens a video session. The session has its own page, so the browser leaves the current page. */
export function joinAppointment(appointmentId: string, asSpecialist = false): void {
  const page = asSpecialist ? 'provider-videoconference' : 'customer-videoconference'
  leavePage(() => {
    splashScreen.show()
    loadPage(`/${page}?idApp=${encodeURIComponent(appointmentId)}`)
  })
}

/** The platform's own specialist profile. Free guidance sessions are booked with it. */
export const GUIDANCE_PROFILE = 'pemix'

export interface BookingStart {
  /** The appointment's id. Without it, the free slot that starts at `startDate` is booked. */
  appUuid?: string
  /** The last part of the URL of the specialist's profile. */
  specialist: string
  startDate?: string | number
  bookingMessage?: string
}

/** Opens the booking page for an appointment or a free slot. */
export function book(
  pemixRoute: PemixRoute,
  { appUuid, specialist: specialistUrl, startDate = '', bookingMessage }: BookingStart,
): void {
  if (bookingMessage) {
    getStore().commit('appointments/setBookingMessage', { specialist: specialistUrl, text: bookingMessage })
  }
  if (appUuid) pemixRoute({ name: 'bookingWizard', params: { appId: appUuid, specialistUrl } })
  else pemixRoute({ name: 'bookingWizardSlot', params: { specialistUrl, slotStart: startDate } })
}

let hasOpenedReservation = false

/**
 * Opens the booking page for the free meeting that the user reserved as a visitor. Does so only once, so that the user
 * can go back from there.
 */
export function openReservedMeeting(pemixRoute: PemixRoute, reservation: FreeMeeting): void {
  const { freeMeetingId, startDate, bookingMessage } = reservation
  if (!freeMeetingId && !startDate) return
  if (hasOpenedReservation || getStore().getters['termsAndConditions/areDue']) return
  hasOpenedReservation = true
  book(pemixRoute, { appUuid: freeMeetingId, specialist: GUIDANCE_PROFILE, startDate, bookingMessage })
}
