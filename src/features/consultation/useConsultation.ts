import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { apiPath } from '@/core/requests/apiPath'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { get, post } from '@/core/requests/services'
import type { MedicalInfo } from '@/types/medicalRecord'
import { asOptions, asSent, withStoredIds } from './notes/diagnosisRules'
import { useDiagnoses } from './notes/useDiagnoses'
import { mapDrugs } from './prescription/treatmentRules'

export interface ConsultationSubject {
  appUUID: string
  /** Only the specialist ever writes. */
  userRole: 'prov' | 'cust' | 'admin'
  /** The client's id. */
  partnerId?: number
}

/** The notes and the prescription of an appointment, from their load to their save. */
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

  let isClosed = false
  onScopeDispose(() => {
    isClosed = true
    store.commit('appointments/clearPrescriptionData')
  })

  const path = userRole === 'cust' ? apiPath`/medicalInfo/cust/${appUUID}` : apiPath`/medicalInfo/${appUUID}`
  const getRecord = () => get<Partial<MedicalInfo>>('MEDICAL_SERVICE', path)

  /** Fields that no section shows are kept too: they go back with the save. */
  function hold(stored: Partial<MedicalInfo>) {
    const fields = Object.entries(stored).filter(([field, value]) => field !== 'diagnoses' && value !== null)
    Object.assign(record, Object.fromEntries(fields))
  }

  const notes = useLoad(async () => {
    const stored = await getRecord()
    hold(stored)
    if (!isClosed) diagnoses.list = asOptions(stored.diagnoses)
    return stored
  })

  let linesArrive: Promise<unknown>
  const lines = useLoad(
    () => (linesArrive = store.dispatch('appointments/getPrescription', { appUUID, userRole })),
  )
  const treatment = computed(() => store.getters['appointments/getTreatment'])

  const formDirty = ref(false)
  const atOnce = { deep: true, flush: 'sync' } as const
  watch([record, () => diagnoses.list], () => (formDirty.value ||= notes.status === 'loaded'), atOnce)
  watch(treatment, () => (formDirty.value ||= lines.status === 'loaded'), atOnce)

  /** A save broke off when it may have stored new diagnoses, and before it had learnt their ids. */
  let areIdsMissing = false

  /** Resolves with whether all is saved. */
  async function save(): Promise<boolean> {
    // The prescription is replaced whole, so the stored lines must be here first.
    if (lines.status === 'failed') void lines.retry()
    await linesArrive
    if (isClosed) return false

    // Taken now: closing the dialog empties the store, and the save goes on.
    const drugs = mapDrugs(treatment.value)
    let named = diagnoses.list
    if (areIdsMissing) named = withStoredIds(named, (await getRecord()).diagnoses)

    areIdsMissing = true
    await post('MEDICAL_SERVICE', path, { ...record, customerId: partnerId, diagnoses: named.map(asSent) })
    const stored = await getRecord()
    hold(stored)
    named = withStoredIds(named, stored.diagnoses)
    if (!isClosed) diagnoses.list = named
    areIdsMissing = false

    const diagnosisIds = named.filter(({ value }) => value.checked).map(({ value }) => value.id)
    await store.dispatch('appointments/savePrescription', {
      appUuid: appUUID,
      payload: { diagnosisIds, drugs },
    })
    return true
  }

  const viewOnly = computed(() => userRole !== 'prov' || record.canBeEdited !== true)

  return { record, diagnoses, treatment, notes, lines, viewOnly, formDirty, save }
}
