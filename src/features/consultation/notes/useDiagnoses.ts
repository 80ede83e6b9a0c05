/*
 * Gives components one reactive object to read and change a record's diagnoses. The list itself
 * lives in the store, and each change commits a new array instead of altering the old one.
 * `fromCatalog` and `own` split that list by whether a diagnosis has a catalogue code, so they
 * follow every change.
 */
import { computed, reactive, ref } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { get } from '@/core/requests/services'
import type { CatalogEntry, SelectOption } from '@/types/catalogOption'
import type { DiagnosisOption } from '@/types/prescription'
import { codeOf, newDiagnosis } from './diagnosisRules'

/** The diagnoses of a medical record. Only ticked diagnoses appear on the prescription. */
export function useDiagnoses() {
  const store = useStore()
  const list = computed({
    get: () => store.getters['appointments/getDiagnosesList'],
    set: (options) => store.commit('appointments/updatedDiagnosesList', options),
  })

  const own = computed(() => list.value.filter((option) => !codeOf(option)))
  const fromCatalog = computed({
    get: (): SelectOption[] =>
      list.value.filter(codeOf).map((option) => ({ label: option.label, value: codeOf(option) })),
    set(chosen) {
      // Options that are already held are reused, so their ids and ticks survive a new choice.
      // Typed diagnoses are put back at the end, or they would be lost.
      const held = (code: string) => list.value.find((option) => codeOf(option) === code)
      list.value = [
        ...chosen.map(({ label, value }) => held(value) ?? newDiagnosis(label, value)),
        ...own.value,
      ]
    },
  })

  const typed = ref('')
  function addTyped() {
    // Blank text adds nothing, but the field is emptied either way.
    if (typed.value.trim()) list.value = [...list.value, newDiagnosis(typed.value)]
    typed.value = ''
  }

  function remove(removed: DiagnosisOption) {
    // Compares objects, not labels, so two diagnoses with equal text can be removed one at a time.
    // The argument must come from the current list.
    list.value = list.value.filter((option) => option !== removed)
  }

  function tick(ticked: DiagnosisOption, checked: boolean) {
    list.value = list.value.map((option) =>
      option === ticked ? { ...option, value: { ...option.value, checked } } : option,
    )
  }

  return reactive({ list, fromCatalog, own, typed, addTyped, remove, tick })
}

export type Diagnoses = ReturnType<typeof useDiagnoses>

export const useDiagnosisCatalog = () =>
  useLoad(async (): Promise<SelectOption[]> => {
    const entries = await get<CatalogEntry[]>('MEDICAL_SERVICE', '/catalog/diagnosis')
    // Codes become texts because `fromCatalog` compares them strictly with those in the list.
    return entries.map(({ code, name }) => ({ label: name, value: String(code) }))
  })
