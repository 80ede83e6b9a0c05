import { computed, onMounted, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useDraft } from '@/core/drafts'
import { loadFreeMeeting, saveFreeMeeting } from '@/core/freeMeetingState'
import { book, GUIDANCE_PROFILE } from '@/core/navigation/appointmentPages'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { logFailure } from '@/core/notices/tellFailure'
import { useHistoryBack } from '@/features/wizard'
import { useStore } from '@/store'
import type { CalendarSlot } from './calendarSlots'

const questionMinLength = 100

/** Asks for a time and a message, and asks visitors to log in or sign up. Then it opens the booking page. */
export function useFreeMeeting() {
  const { state, getters, commit, dispatch } = useStore()
  const pemixRoute = usePemixRoute()
  const isBackFromLogin = 'loggedin' in useRoute().query

  const page = ref<1 | 2>(1)
  const selectedApp = ref<CalendarSlot>()
  // Users who come back from the booking page to choose another time find their message again.
  const written = state.appointments.bookingMessage
  const message = ref(written?.specialist === GUIDANCE_PROFILE ? written.text : '')
  useDraft('free session', message)
  const isLoggedIn = computed(() => !!getters['userInfo/isLoggedIn'])
  const missing = computed(() => questionMinLength - message.value.length)
  const isComplete = computed(() => missing.value <= 0 && !!selectedApp.value?.startTimestamp)
  // Page 2 asks visitors to log in. Users who are logged in need only page 1.
  watch(isLoggedIn, () => (page.value = 1))
  useHistoryBack(
    () => page.value - 1,
    () => (page.value = 1),
  )

  function handOver(): void {
    if (!isComplete.value) return
    const { id: appUuid, startTimestamp: startDate } = selectedApp.value!
    // The time isn't kept, since users who come back from the booking page want another one.
    saveFreeMeeting({ message: message.value, isHandedOver: true })
    book(pemixRoute, { appUuid, specialist: GUIDANCE_PROFILE, startDate, bookingMessage: message.value })
  }

  function send(): void {
    if (isLoggedIn.value) handOver()
    else page.value = 2
  }

  onMounted(() => {
    useUnsavedChanges(() => !!message.value && !loadFreeMeeting().isHandedOver)
    dispatch('userInfo/getIsLoggedIn').catch(logFailure)
    const kept = loadFreeMeeting<CalendarSlot>()
    // The stored message is used only if the user comes back from the login or from the booking page. Otherwise,
    // somebody else may have written it on this device.
    const { selectedApp: time, ...stored } = isBackFromLogin || kept.isHandedOver ? kept : {}
    message.value = stored.message || message.value
    // The booking page would still send the message as it was before a change, so an empty one takes its place. Without
    // any, that page would load an older one.
    watch(message, () => {
      if (state.appointments.bookingMessage?.specialist === GUIDANCE_PROFILE)
        commit('appointments/setBookingMessage', { specialist: GUIDANCE_PROFILE, text: '' })
    })
    if (!isBackFromLogin) {
      saveFreeMeeting(stored)
      watch([selectedApp, message], ([selectedApp, message]) => saveFreeMeeting({ selectedApp, message }))
      return
    }
    selectedApp.value = time
    if (isComplete.value) handOver()
    // Clears the time that was chosen before the login. The calendar opens on today and may not show that time.
    else selectedApp.value = undefined
  })

  return reactive({ page, selectedApp, message, isLoggedIn, missing, isComplete, send, handOver })
}
