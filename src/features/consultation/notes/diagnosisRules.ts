import type { MedicalDiagnosis } from '@/types/medicalRecord'
import type { DiagnosisOption } from '@/types/prescription'

/** Returns a diagnosis's code in the catalogue. It is empty if the doctor has typed the diagnosis. */
export const codeOf = ({ value }: DiagnosisOption) => value.value

/** New diagnoses are ticked at first, so they appear on the prescription. */
export const newDiagnosis = (label: string, code = ''): DiagnosisOption => ({
  label,
  value: { value: code, id: '', checked: true },
})

/** Turns stored diagnoses into options. Those from the catalogue come first. */
export function asOptions(stored?: MedicalDiagnosis[] | null): DiagnosisOption[] {
  const options = (stored ?? [])
    .filter(({ diagnosisId, diagnosis }) => diagnosisId || diagnosis)
    .map(({ id, diagnosisId, diagnosisText, diagnosis, useForPrescription }) => ({
      label: String(diagnosisId ? (diagnosisText ?? diagnosisId) : diagnosis),
      value: { value: String(diagnosisId || ''), id: id ?? '', checked: useForPrescription ?? true },
    }))
  return [...options.filter(codeOf), ...options.filter((option) => !codeOf(option))]
}

export function asSent({ label, value: { value: code, id } }: DiagnosisOption): MedicalDiagnosis {
  return { ...(code ? { diagnosisId: code } : { diagnosis: label }), ...(id !== '' && { id }) }
}

const isSame = (one: DiagnosisOption, other: DiagnosisOption) =>
  codeOf(one) === codeOf(other) && (!!codeOf(one) || one.label.trim() === other.label.trim())

/** Copies the ids of stored diagnoses to the matching diagnoses that have no id yet. Each id is used only once. */
export function withStoredIds(held: DiagnosisOption[], stored?: MedicalDiagnosis[]): DiagnosisOption[] {
  const taken = new Set(held.map(({ value }) => value.id))
  const candidates = asOptions(stored)
  return held.map((option) => {
    if (option.value.id !== '') return option
    const id = candidates.find((one) => !taken.has(one.value.id) && isSame(one, option))?.value.id ?? ''
    taken.add(id)
    return { ...option, value: { ...option.value, id } }
  })
}
