import { removeDraft, loadDraft } from '@/core/freeMeetingDraft'
import { isFresh } from '@/core/isFresh'
import { GUIDANCE_PROFILE } from '@/core/navigation/appointmentPages'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

/** The message that the client wrote for this specialist before opening the booking page. */
export function useBookingMessage(specialist: string) {
  const { state, commit, dispatch } = useStore()

  function text(): string | undefined {
    const message = state.appointments.bookingMessage
    return message?.specialist === specialist ? message.text : undefined
  }

  function recallDraft(): void {
    const { message, isHandedOver } = loadDraft()
    if (message && isHandedOver && !text())
      commit('appointments/setBookingMessage', { specialist, text: message })
  }

  async function recallReservation(): Promise<void> {
    const reservation = await dispatch('userInfo/checkForFreeMeetingReservtion')
    const { freeMeetingId, startDate, timestamp, bookingMessage } = reservation
    const isRecent = (freeMeetingId || startDate) && isFresh(timestamp)
    // A message that the client has just written is newer than the one in the reservation.
    if (!isRecent || !bookingMessage || text()) return
    commit('appointments/setBookingMessage', { specialist, text: bookingMessage })
  }
  if (specialist === GUIDANCE_PROFILE) {
    recallDraft()
    recallReservation().catch(logFailure)
  }

  function forget(): void {
    if (!text()) return
    commit('appointments/setBookingMessage', null)
    if (specialist === GUIDANCE_PROFILE) removeDraft()
  }

  return { text, forget }
}
