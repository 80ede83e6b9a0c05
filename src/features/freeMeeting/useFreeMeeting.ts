import { computed, onBeforeUnmount, onMounted, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { saveDraft, loadDraft } from '@/core/freeMeetingDraft'
import { book, GUIDANCE_PROFILE } from '@/core/navigation/appointmentPages'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { logFailure } from '@/core/notices/tellFailure'
import { sessionToken } from '@/core/personalData'
import { getUnfinishedStorage } from '@/core/storage'
import { useHistoryBack } from '@/features/wizard'
import { useStore } from '@/store'
import type { CalendarSlot } from './calendarSlots'

const questionMinLength = 100

/**
 * The storage key for the time at which a client has written the draft. It is removed when the client leaves. If the page
 * opens and finds it, the phone had closed the page, or the client had loaded another one.
 */
const OPEN = 'freeMeetingOpen'

/** Asks for a time and a message, and asks visitors to log in or sign up. Then it opens the booking page. */
export function useFreeMeeting() {
  const { state, getters, dispatch } = useStore()
  const pemixRoute = usePemixRoute()
  const isBackFromLogin = 'loggedin' in useRoute().query

  const page = ref<1 | 2>(1)
  const selectedApp = ref<CalendarSlot>()
  // Users who come back from the booking page to choose another time find their message again.
  const written = state.appointments.bookingMessage
  const message = ref(written?.specialist === GUIDANCE_PROFILE ? written.text : '')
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
    saveDraft({ message: message.value, isHandedOver: true })
    book(pemixRoute, { appUuid, specialist: GUIDANCE_PROFILE, startDate, bookingMessage: message.value })
  }

  function send(): void {
    if (isLoggedIn.value) handOver()
    else page.value = 2
  }

  onMounted(() => {
    useUnsavedChanges(() => !!message.value && !loadDraft().isHandedOver)
    const kept = loadDraft<CalendarSlot>()
    // After a log-out in another tab, the draft may be somebody else's.
    const wasClosed = getUnfinishedStorage().getItem(OPEN) === String(kept.timestamp)
    dispatch('userInfo/getIsLoggedIn')
      .then((isClient) => isClient && wasClosed && (message.value ||= kept.message ?? ''))
      .catch(logFailure)
    // Otherwise, the draft is restored only if the user comes back from the login or from the booking page. Somebody else
    // may have written it on this device.
    const { selectedApp: time, ...draft } = isBackFromLogin || kept.isHandedOver ? kept : {}
    message.value = draft.message || message.value
    if (!isBackFromLogin) {
      saveDraft(draft)
      watch([selectedApp, message], ([selectedApp, message]) => {
        const timestamp = Date.now()
        saveDraft({ selectedApp, message, timestamp })
        // Without a token, the client has logged out in another tab.
        if (isLoggedIn.value && sessionToken()) getUnfinishedStorage().setItem(OPEN, String(timestamp))
      })
      return
    }
    selectedApp.value = time
    if (isComplete.value) handOver()
    // Clears the time that was chosen before the login. The calendar opens on today and may not show that time.
    else selectedApp.value = undefined
  })
  onBeforeUnmount(() => getUnfinishedStorage().removeItem(OPEN))

  return reactive({ page, selectedApp, message, isLoggedIn, missing, isComplete, send, handOver })
}
