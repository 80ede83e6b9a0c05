import { onDeactivated, onUnmounted, ref, watch, type EmitFn } from 'vue'
import { useI18n } from 'vue-i18n'
import { eventBus } from '@/core/eventBus'
import { book } from '@/core/navigation/appointmentPages'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { errorBody, translatedReason } from '@/core/requests/requestFailure'
import { createSaveOnce } from '@/core/requests/saveOnce'
import { useSending } from '@/core/requests/useSending'
import type { ModalResult } from '@/design-system/controls/QPemixModal.vue'
import { approveNewTime, rescheduleAppointment } from '@/features/appointmentActions'
import type { Appointment, AppointmentSaveBody } from '@/types/appointment'
import { findSaved, saveAppointment } from '../editorRequests'
import { saveBodyOf, startAfter, startOf, type Draft } from './draft'
import type { EditorAction } from './editorMode'
import { findSaveProblem, type SaveProblem } from './saveChecks'
import type { Editor, Opening } from './useEditor'

type Saved = Omit<AppointmentSaveBody, keyof Appointment> & Partial<Record<keyof Appointment, unknown>>

export type EditorEvents = {
  /** The changed appointment after a save, or `false` when the dialog has closed. */
  'update:modelValue': [value: false | Draft]
  calendarUpdate: []
  saved: []
  appAdded: []
  eventAdded: [saved: Saved]
  eventUpdated: [saved: Saved]
  openModal: [request: { modal: 'rejectReschedule'; app: Appointment }]
}

export function useEditorActions(
  editor: Editor,
  { openedApp, userRole }: Opening,
  emit: EmitFn<EditorEvents>,
  scrollToFirstError: () => void,
) {
  const { draft, choices, freeMeetings } = editor
  const { t } = useI18n()
  const pemixRoute = usePemixRoute()
  const { isSending, send } = useSending()
  watch(draft, hint.clear, { flush: 'sync' })
  onUnmounted(hint.clear)

  const isShown = ref(true)
  const close = () => (isShown.value = false)
  // When the user has left a page inside `KeepAlive`, the dialog closes even during a save.
  onDeactivated(close)
  /** Whether the user has typed something since the dialog was opened, or since the last save. */
  const hasWords = ref(false)
  useUnsavedChanges(() => isShown.value && hasWords.value)
  const createAnother = ref(false)
  const saveOnce = createSaveOnce(saveAppointment, findSaved, () => eventBus.emit('reload'))

  async function save() {
    const objection = findSaveProblem(draft, choices.settings, freeMeetings.remaining, t)
    editor.wasRefused = !!objection
    if (objection) return refuse(objection)
    // The price is corrected when its field loses focus, but a tap on "Save" may come before that.
    if (!draft.free && !editor.isPriceLocked) editor.settlePrice()
    editor.settleParticipants()

    const body = saveBodyOf(draft)
    const { remaining } = freeMeetings
    try {
      const saved = { ...body, ...(await saveOnce(body)) }
      freeMeetings.keep(remaining)
      announce(body, saved)
    } catch (error) {
      logFailure(error)
      hint.error({ text: translatedReason(errorBody(error)) ?? t('generic.serverError') })
    }
  }

  function refuse(objection: SaveProblem) {
    hint[objection.kind ?? 'notice'](objection)
    scrollToFirstError()
  }

  function announce(body: AppointmentSaveBody, saved: Saved) {
    hasWords.value = false
    if (body.id) {
      emit('update:modelValue', { ...draft })
      emit('eventUpdated', saved)
    } else emit('eventAdded', saved)
    const nextStep = body.uuidConsumer ? 'videoConf.closeWaitForClientResponse' : 'app.timeOffered'
    const isOffered = !body.participantsNo && body.sdate > Date.now()
    const text = t('appCalendar.newAppointmentCreated') + (isOffered ? `. ${t(nextStep)}` : '')
    notify.success({ title: t('generic.success'), text })
    if (createAnother.value) Object.assign(draft, { id: 0, sd: startAfter(body) })
    else close()
    emit('calendarUpdate')
    emit('appAdded')
    emit('saved')
  }

  async function reschedule(opened: Appointment) {
    editor.rescheduleError = draft.sd.getTime() === startOf(opened)
    if (editor.rescheduleError) return refuse({ text: t('appointments.rescheduleTimeValidation') })
    try {
      await rescheduleAppointment({ id: opened.id, sd: draft.sd }, userRole)
    } catch {
      // The user has cancelled the change, or a notice has already shown the error.
      return
    }
    Object.assign(draft, { status: 'NEW TIME PROPOSED', personalStatus: true })
    emit('calendarUpdate')
    emit('update:modelValue', { ...draft })
    emit('saved')
    close()
  }

  const answers: Record<Exclude<EditorAction, 'SAVE'>, (opened: Appointment) => unknown> = {
    RESCHEDULE: reschedule,
    async APPROVE({ id }) {
      if (!(await approveNewTime(id, userRole))) return
      emit('calendarUpdate')
      close()
    },
    REJECT(app) {
      emit('openModal', { modal: 'rejectReschedule', app })
      close()
    },
    BOOK({ id, pemixURL = '' }) {
      book(pemixRoute, { appUuid: id, specialist: pemixURL })
      close()
    },
  }

  /** If there is a button "Save", it is the only one. */
  const isSaving = () => isSending.value && editor.actions.includes('SAVE')

  function onAction({ simple, detailed }: ModalResult) {
    // If the save fails, the appointment would be lost.
    if (simple === 'hide' && isSaving()) return
    // `isShown` is already false while the dialog slides away. A second tap on "Save" must not save again then.
    if (simple === 'hide' || !isShown.value) return close()
    const action = detailed as EditorAction
    void send(async () => (action === 'SAVE' ? save() : openedApp && answers[action](openedApp)))
  }

  return { isShown, isSending, hasWords, createAnother, onAction }
}
