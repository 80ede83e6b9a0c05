import { splashScreen } from '@/plugins/splashScreen'
import { leavePage } from './leaving'
import { loadPage } from './navigation'
import type { PemixRoute } from './pemixRoute'
import { getStore } from '@/core/sharedInstances'
import type { FreeMeeting } from '@/types/user'

/** Leaves the app for the video session, which is a page of its own. */
export function joinAppointment(appointmentId: string, asSpecialist = false): void {
  const page = asSpecialist ? 'provider-videoconference' : 'customer-videoconference'
  leavePage(() => {
    splashScreen.show()
    loadPage(`/${page}?idApp=${encodeURIComponent(appointmentId)}`)
  })
}

/** The profile of the free guidance session, which alone can be reserved before signing up. */
export const GUIDANCE_PROFILE = 'pemix'

export interface BookingStart {
  /** Without an appointment the slot that starts at `startDate` is booked. */
  appUuid?: string
  /** The address of the specialist's profile. */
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

/** Goes on with the free meeting that a visitor reserved. Once in a run of the app, or Back would lead there again. */
export function openReservedMeeting(pemixRoute: PemixRoute, reservation: FreeMeeting): void {
  const { freeMeetingId, startDate, bookingMessage } = reservation
  if (!freeMeetingId && !startDate) return
  if (hasOpenedReservation || getStore().getters['termsAndConditions/areDue']) return
  hasOpenedReservation = true
  book(pemixRoute, { appUuid: freeMeetingId, specialist: GUIDANCE_PROFILE, startDate, bookingMessage })
}
