import { computed, onBeforeUnmount, ref, toRef, type Ref } from 'vue'
import { setDraft, useDraft } from '@/core/drafts'
import type { Load } from '@/core/requests/useLoad'
import type { MedicalInfo } from '@/types/medicalRecord'
import type { DiagnosisOption, PrescriptionDrug } from '@/types/prescription'
import type { Diagnoses } from './notes/useDiagnoses'

interface Parts {
  appUUID: string
  record: Omit<MedicalInfo, 'diagnoses'>
  diagnoses: Diagnoses
  treatment: Ref<PrescriptionDrug[]>
  /** The load of the drugs in `treatment`. */
  lines: Load
  /** True while the notes load, and if the record can't be edited. */
  viewOnly: Ref<boolean>
}

const texts = ['medicalHistory', 'investigations', 'clinic', 'recommendation', 'prescription'] as const

const asJson = <List>(list: Ref<List>) =>
  computed({ get: () => JSON.stringify(list.value), set: (json) => (list.value = JSON.parse(json)) })

/**
 * Keeps the unsaved changes of a medical record in case the phone closes the page. The record is saved as a whole, so
 * the changes of all parts must return, even those in closed sections.
 */
export function useRecordDrafts({ appUUID, record, diagnoses, treatment, lines, viewOnly }: Parts) {
  const draftOf = (part: string) => `${part} ${appUUID}`

  /** True once unsaved changes have returned. */
  const hasReturned = ref(false)

  function keep(part: string, held: Ref<string>, isLoaded = () => true) {
    const text = computed({
      get: () => (viewOnly.value || !isLoaded() ? undefined : held.value),
      set: (returned: string) => (held.value = returned),
    })
    useDraft(draftOf(part), text, () => (hasReturned.value = true))
  }

  for (const field of texts) keep(field, toRef(record, field))
  keep('diagnoses', asJson(toRef(diagnoses, 'list')))
  keep('typed diagnosis', toRef(diagnoses, 'typed'))
  keep('drugs', asJson(treatment), () => lines.status === 'loaded')
  // If the dialog is closed while the drugs still load, their changes are dropped with those that have returned.
  // Otherwise, they would return alone the next time.
  onBeforeUnmount(() => hasReturned.value && setDraft(draftOf('drugs'), ''))

  /**
   * Call this when the notes are stored, and need no drafts any more. The diagnoses keep theirs, because their ticks are
   * only stored with the prescription, which may still fail. `loaded` are the diagnoses as the next load would show them.
   */
  function dropNotes(loaded: DiagnosisOption[]) {
    for (const field of texts) setDraft(draftOf(field), '')
    setDraft(draftOf('diagnoses'), JSON.stringify(diagnoses.list), JSON.stringify(loaded))
  }

  return { hasReturned, dropNotes }
}
