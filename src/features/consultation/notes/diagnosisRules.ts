import type { MedicalDiagnosis } from '@/types/medicalRecord'
import type { DiagnosisOption } from '@/types/prescription'

/** Empty for a diagnosis in the doctor's own words. */
export const codeOf = ({ value }: DiagnosisOption) => value.value

/** A new diagnosis starts on the prescription. */
export const newDiagnosis = (label: string, code = ''): DiagnosisOption => ({
  label,
  value: { value: code, id: '', checked: true },
})

/** Those of the catalogue come first. */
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

/** Gives the new diagnoses the ids under which they have been stored, each id to one of them. */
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
