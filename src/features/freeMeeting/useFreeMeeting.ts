import { computed, onMounted, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { keepDraft, keptDraft } from '@/core/freeMeetingDraft'
import { book, GUIDANCE_PROFILE } from '@/core/navigation/appointmentPages'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'
import type { CalendarSlot } from './calendarSlots'

const questionMinLength = 100

/** A time and a message, and for a visitor an account; the booking page does the rest. */
export function useFreeMeeting() {
  const { state, getters, dispatch } = useStore()
  const pemixRoute = usePemixRoute()
  const isBackFromLogin = 'loggedin' in useRoute().query

  const page = ref<1 | 2>(1)
  const selectedApp = ref<CalendarSlot>()
  // Who comes back from the booking page for another time needn't write it all again.
  const written = state.appointments.bookingMessage
  const message = ref(written?.specialist === GUIDANCE_PROFILE ? written.text : '')
  const isLoggedIn = computed(() => !!getters['userInfo/isLoggedIn'])
  const missing = computed(() => questionMinLength - message.value.length)
  const isComplete = computed(() => missing.value <= 0 && !!selectedApp.value?.startTimestamp)
  // Whoever signs in beside the account form is one press away from the booking.
  watch(isLoggedIn, () => (page.value = 1))

  function handOver(): void {
    if (!isComplete.value) return
    const { id: appUuid, startTimestamp: startDate } = selectedApp.value!
    // Without the time: Back leads here for another one.
    keepDraft({ message: message.value, isHandedOver: true })
    book(pemixRoute, { appUuid, specialist: GUIDANCE_PROFILE, startDate, bookingMessage: message.value })
  }

  function send(): void {
    if (isLoggedIn.value) handOver()
    else page.value = 2
  }

  onMounted(() => {
    useUnsavedWords(() => !!message.value && !keptDraft().isHandedOver)
    dispatch('userInfo/getIsLoggedIn').catch(logFailure)
    const kept = keptDraft<CalendarSlot>()
    // What was handed over goes with its writer's session. Anything else may be the words of the last person here.
    const { selectedApp: time, ...draft } = isBackFromLogin || kept.isHandedOver ? kept : {}
    message.value = draft.message || message.value
    if (!isBackFromLogin) {
      keepDraft(draft)
      watch([selectedApp, message], ([selectedApp, message]) => keepDraft({ selectedApp, message }))
      return
    }
    selectedApp.value = time
    // The calendar doesn't show that time, so an unfinished draft has it chosen anew.
    if (isComplete.value) handOver()
    else selectedApp.value = undefined
  })

  return reactive({ page, selectedApp, message, isLoggedIn, missing, isComplete, send, handOver })
}
