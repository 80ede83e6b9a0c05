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
  /** The `uuid` of the client with whom the meeting is private. */
  predefinedCustomer?: string | false
  /** For a new appointment, when the specialist has no usual one. */
  predefinedSessionType?: string
  /** The start of a new appointment. */
  calendarStart?: Date | null
}

/** The draft, and how its fields follow from the specialist's settings and from each other. */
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
  /** The start is still the one that a new time should replace. */
  const rescheduleError = ref(false)
  /** A save was refused: whatever it lacks is marked. */
  const wasRefused = ref(false)
  watch(
    () => draft.sd,
    () => (rescheduleError.value = false),
  )

  /** The subscription decides what a meeting for subscribers costs. */
  const isPriceLocked = computed(() => mode.viewOnly || draft.serviceType === 'SUB')
  const minPrice = computed(() => {
    const currency = choices.settings.currencies?.find(({ code }) => code === draft.currencyCode)
    return Math.trunc(currency?.minValue ?? 0)
  })
  /** An empty price becomes the usual one, and none stays below the currency's minimum. */
  function settlePrice() {
    draft.price = Math.max(Math.trunc(draft.price || choices.settings.defaultPrice || 0), minPrice.value)
  }

  /** The settings may arrive while the specialist is typing: they fill only what is untouched. */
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

/** For the dialog; its fields reach the same editor through `useEditor`. */
export function provideEditor(opening: Opening): Editor {
  const editor = createEditor(opening)
  provide(editorKey, editor)
  return editor
}

export const useEditor = () => inject(editorKey)!
