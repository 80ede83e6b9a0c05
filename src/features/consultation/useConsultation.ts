import { computed, getCurrentScope, nextTick, onScopeDispose, reactive, ref, watch } from 'vue'
import { apiPath } from '@/core/requests/apiPath'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { get, post } from '@/core/requests/services'
import type { MedicalInfo } from '@/types/medicalRecord'
import { asOptions, asSent, withStoredIds } from './notes/diagnosisRules'
import { useDiagnoses } from './notes/useDiagnoses'
import { mapDrugs } from './prescription/treatmentRules'
import { useRecordDrafts } from './useRecordDrafts'

export interface ConsultationSubject {
  appUUID: string
  /** Only specialists ("prov") can change the notes and the prescription. */
  userRole: 'prov' | 'cust' | 'admin'
  /** The client's id. */
  partnerId?: number
}

/** Loads, holds and saves the notes and the prescription of an appointment. */
export function useConsultation({ appUUID, userRole, partnerId }: ConsultationSubject) {
  const store = useStore()
  const diagnoses = useDiagnoses()
  const record = reactive<Omit<MedicalInfo, 'diagnoses'>>({
    medicalHistory: '',
    investigations: '',
    clinic: '',
    recommendation: '',
    prescription: '',
  })

  const scope = getCurrentScope()!
  onScopeDispose(() => store.commit('appointments/clearPrescriptionData'))

  const path = userRole === 'cust' ? apiPath`/medicalInfo/cust/${appUUID}` : apiPath`/medicalInfo/${appUUID}`
  const getRecord = () => get<Partial<MedicalInfo>>('MEDICAL_SERVICE', path)

  /** Copies the loaded fields into `record`, even those that aren't shown, because saving sends them back. */
  function hold(stored: Partial<MedicalInfo>) {
    const fields = Object.entries(stored).filter(([field, value]) => field !== 'diagnoses' && value !== null)
    Object.assign(record, Object.fromEntries(fields))
  }

  const notes = useLoad(async () => {
    const stored = await getRecord()
    hold(stored)
    if (scope.active) diagnoses.list = asOptions(stored.diagnoses)
    return stored
  })

  let linesArrive: Promise<unknown>
  const lines = useLoad(
    () => (linesArrive = store.dispatch('appointments/getPrescription', { appUUID, userRole })),
  )
  const treatment = computed({
    get: () => store.getters['appointments/getTreatment'],
    set: (drugs) => store.commit('appointments/setTreatment', drugs),
  })

  const formDirty = ref(false)
  const atOnce = { deep: true, flush: 'sync' } as const
  watch([record, () => diagnoses.list], () => (formDirty.value ||= notes.status === 'loaded'), atOnce)
  watch(treatment, () => (formDirty.value ||= lines.status === 'loaded'), atOnce)

  const viewOnly = computed(
    () => notes.status !== 'loaded' || userRole !== 'prov' || record.canBeEdited !== true,
  )

  const { hasReturned, dropNotes } = useRecordDrafts({
    appUUID,
    record,
    diagnoses,
    treatment,
    lines,
    viewOnly,
  })

  /** True if a failed save may have stored new diagnoses. Without their ids, the next save would store them again. */
  let areIdsMissing = false

  /** Resolves with true if everything has been saved. */
  async function save(): Promise<boolean> {
    // Saving replaces the whole prescription, so its stored drugs must have been loaded before.
    if (lines.status === 'failed') void lines.retry()
    await linesArrive
    // Unsaved changes of the drugs return only now.
    await nextTick()
    if (!scope.active) return false

    // The drugs are read here, since closing the dialog clears the store while the save is still running.
    const drugs = mapDrugs(treatment.value)
    let named = diagnoses.list
    if (areIdsMissing) named = withStoredIds(named, (await getRecord()).diagnoses)

    areIdsMissing = true
    await post('MEDICAL_SERVICE', path, { ...record, customerId: partnerId, diagnoses: named.map(asSent) })
    const stored = await getRecord()
    hold(stored)
    named = withStoredIds(named, stored.diagnoses)
    if (scope.active) diagnoses.list = named
    areIdsMissing = false
    // The diagnoses' draft gets the new ids in the next tick, and mustn't be changed before.
    await nextTick()
    if (scope.active) dropNotes(asOptions(stored.diagnoses))

    const diagnosisIds = named.filter(({ value }) => value.checked).map(({ value }) => value.id)
    await store.dispatch('appointments/savePrescription', {
      appUuid: appUUID,
      payload: { diagnosisIds, drugs },
    })
    return true
  }

  return { record, diagnoses, treatment, notes, lines, viewOnly, formDirty, hasReturned, save }
}
