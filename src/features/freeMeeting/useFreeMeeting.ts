import { computed, onMounted, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { book, GUIDANCE_PROFILE } from '@/core/navigation/appointmentPages'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { logFailure } from '@/core/notices/tellFailure'
import { getLocalStorage } from '@/core/storage'
import { useStore } from '@/store'
import type { CalendarSlot } from './calendarSlots'

const questionMinLength = 100
const storageKey = 'freeMeetingState'

interface Draft {
  selectedApp?: CalendarSlot
  message?: string
}

function keptDraft(): Draft {
  try {
    return JSON.parse(getLocalStorage().getItem(storageKey) ?? '') ?? {}
  } catch {
    return {}
  }
}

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

  function handOver(): void {
    if (!isComplete.value) return
    const { id: appUuid, startTimestamp: startDate } = selectedApp.value!
    // From here on the booking page has the message.
    getLocalStorage().removeItem(storageKey)
    book(pemixRoute, { appUuid, specialist: GUIDANCE_PROFILE, startDate, bookingMessage: message.value })
  }

  function send(): void {
    if (isLoggedIn.value) handOver()
    else page.value = 2
  }

  function keepDraft(): void {
    const draft: Draft = { selectedApp: selectedApp.value, message: message.value }
    getLocalStorage().setItem(storageKey, JSON.stringify(draft))
  }

  onMounted(() => {
    dispatch('userInfo/getIsLoggedIn').catch(logFailure)
    if (!isBackFromLogin) return void watch([selectedApp, message], keepDraft, { immediate: true })

    const draft = keptDraft()
    selectedApp.value = draft.selectedApp
    message.value = draft.message ?? ''
    // The calendar doesn't show that time, so an unfinished draft has it chosen anew.
    if (isComplete.value) handOver()
    else selectedApp.value = undefined
  })

  return reactive({ page, selectedApp, message, isLoggedIn, missing, isComplete, send, handOver })
}
