import { loadFreeMeeting, removeFreeMeeting } from '@/core/freeMeetingState'
import { isFresh } from '@/core/isFresh'
import { GUIDANCE_PROFILE } from '@/core/navigation/appointmentPages'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

/**
 * The message that the client wrote for this specialist before opening the booking page. It is empty if the client has
 * changed it since, but not sent it again.
 */
export function useBookingMessage(specialist: string) {
  const { state, commit, dispatch } = useStore()

  function text(): string | undefined {
    const message = state.appointments.bookingMessage
    return message?.specialist === specialist ? message.text : undefined
  }

  function recallFreeMeeting(): void {
    const { message, isHandedOver } = loadFreeMeeting()
    if (message && isHandedOver && text() === undefined)
      commit('appointments/setBookingMessage', { specialist, text: message })
  }

  async function recallReservation(): Promise<void> {
    const reservation = await dispatch('userInfo/checkForFreeMeetingReservtion')
    const { freeMeetingId, startDate, timestamp, bookingMessage } = reservation
    const isRecent = (freeMeetingId || startDate) && isFresh(timestamp)
    // The reservation's message is used only if it is recent and the client hasn't written a newer one.
    if (!isRecent || !bookingMessage || text() !== undefined) return
    commit('appointments/setBookingMessage', { specialist, text: bookingMessage })
  }
  if (specialist === GUIDANCE_PROFILE) {
    recallFreeMeeting()
    recallReservation().catch(logFailure)
  }

  function forget(): void {
    if (!text()) return
    commit('appointments/setBookingMessage', null)
    if (specialist === GUIDANCE_PROFILE) removeFreeMeeting()
  }

  return { text, forget }
}
