import { computed, inject, provide, reactive, ref, watch, type InjectionKey } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'
import type { Appointment } from '@/types/appointment'
import type { ProfileSettings } from '@/types/user'
import { usualDuration } from '../durations'
import { draftOf, newDraft } from './draft'
import { editorMode } from './editorMode'
import { useChoices } from './useChoices'
import { useFreeMeetings } from './useFreeMeetings'

export interface Opening {
  userRole: string
  /** Absent for a new appointment. */
  openedApp?: Appointment | null
  /** Makes the meeting private, for the client with this `uuid`. */
  predefinedCustomer?: string | false
  /** The session type of a new appointment, if the specialist's settings have none. */
  predefinedSessionType?: string
  /** The start of a new appointment. */
  calendarStart?: Date | null
}

/** Creates the state of the form in which users create or edit an appointment. */
function createEditor({
  userRole,
  openedApp,
  predefinedCustomer,
  predefinedSessionType,
  calendarStart,
}: Opening) {
  const mode = editorMode(userRole, openedApp ?? undefined)
  const draft = reactive(openedApp ? draftOf(openedApp) : newDraft(calendarStart ?? undefined))
  if (predefinedCustomer) Object.assign(draft, { privateMeeting: true, consumerUUID: predefinedCustomer })

  const choices = useChoices(draft, mode.isClient)
  const freeMeetings = useFreeMeetings(draft)
  /** True if the user has clicked "Reschedule" without choosing a new time. */
  const rescheduleError = ref(false)
  /** True if the last save was refused because of wrong or missing fields. They are marked then. */
  const wasRefused = ref(false)
  watch(
    () => draft.sd,
    () => (rescheduleError.value = false),
  )

  /** The price of a meeting for subscribers ("SUB") can't be changed, since their subscription sets it. */
  const isPriceLocked = computed(() => mode.viewOnly || draft.serviceType === 'SUB')
  const minPrice = computed(() => {
    const currency = choices.settings.currencies?.find(({ code }) => code === draft.currencyCode)
    return Math.trunc(currency?.minValue ?? 0)
  })
  /** Replaces an empty price with the default, and raises a price below the currency's minimum. */
  function settlePrice() {
    draft.price = Math.max(Math.trunc(draft.price || choices.settings.defaultPrice || 0), minPrice.value)
  }

  /**
   * Fills in the defaults from the settings. These may arrive while the specialist is typing, so changed fields stay.
   */
  function fillIn(settings: ProfileSettings) {
    draft.title ??= settings.appTitle ?? null
    if (draft.duration === usualDuration) draft.duration = settings.appDefaultDuration ?? usualDuration
    draft.sessionTypeCode ??= (settings.sessionType || predefinedSessionType)?.toLowerCase() || null
    draft.currencyCode ??= settings.currency ?? null
    if (draft.price !== null) return
    draft.price = settings.defaultPrice || settings.minPrice || null
    settlePrice()
  }
  if (!openedApp) watch(() => choices.settings, fillIn)

  watch(
    () => choices.legals,
    ([first]) => {
      if (mode.viewOnly) return
      draft.billingLegal ??= first?.id ?? null
      draft.serviceType ||= choices.serviceTypes[0]?.value ?? null
    },
  )

  function setGroup(isOne2many: boolean) {
    draft.isOne2many = isOne2many
    if (isOne2many) {
      Object.assign(draft, { privateMeeting: false, consumerUUID: null })
      if (draft.sessionTypeCode !== 'offline') draft.sessionTypeCode = 'online'
    } else if (!openedApp) draft.sessionTypeCode = 'both'
  }

  function settleParticipants() {
    draft.participants = Math.min(Math.max(Math.trunc(draft.participants || 0), 2), 100)
  }

  if (mode.isClient && openedApp) {
    useStore()
      .dispatch('booking/getCanBuy', { appId: openedApp.id })
      .then((companyPays) => (draft.free ||= companyPays === true), logFailure)
  }

  return reactive({
    ...mode,
    draft,
    choices,
    freeMeetings,
    rescheduleError,
    wasRefused,
    isPriceLocked,
    settlePrice,
    settleParticipants,
    setGroup,
  })
}

export type Editor = ReturnType<typeof createEditor>
const editorKey: InjectionKey<Editor> = Symbol('editor')

/** Creates the editor for the dialog. The components inside the dialog get it from `useEditor`. */
export function provideEditor(opening: Opening): Editor {
  const editor = createEditor(opening)
  provide(editorKey, editor)
  return editor
}

export const useEditor = () => inject(editorKey)!
