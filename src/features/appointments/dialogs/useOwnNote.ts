/*
 * Holds the text, load state and "Save" button of a note in one reactive object for the dialogs.
 * The loaded note fills `text`, which the user then edits, and `save` sends it back under the id
 * of the loaded note.
 */
import { computed, reactive, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { notify } from '@/core/notices/notify'
import { useLoad } from '@/core/requests/useLoad'
import type { Appointment } from '@/types/appointment'
import type { AppointmentNote } from '@/types/appointmentNotes'
import { saveNote, type NoteAction } from './requests'

/** Loads and saves the user's own note. Saving waits for the load, since an empty note would replace the stored one. */
export function useOwnNote(
  app: Appointment,
  saveAs: NoteAction,
  ask: () => Promise<AppointmentNote | null | undefined>,
) {
  const { t } = useI18n()
  const text = ref('')
  const load = useLoad(async () => {
    const note = await ask()
    text.value = note?.comments ?? ''
    return note
  })

  const action = computed(() => ({
    name: 'SAVE',
    label: t('generic.save'),
    disable: load.status !== 'loaded',
  }))
  // This is computed once, so a later change of the status doesn't affect an open dialog.
  const isReadonly = app.status === 'REFUNDED' && app.sessionTypeCode !== 'Offline'

  // If the request fails, the error passes to the caller, and neither the success notice nor
  // `true` follows.
  async function save() {
    await saveNote(saveAs, app.id, { id: load.reply?.id, comments: text.value })
    notify.success({ text: t('generic.infoSaved') })
    return true
  }

  return reactive({ text, load, action, isReadonly, save })
}
