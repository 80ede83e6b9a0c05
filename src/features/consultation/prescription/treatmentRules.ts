import { searchText } from '@/core/formats/text'
import type { DrugOption, PrescriptionDrug, PrescriptionPayload } from '@/types/prescription'

/** The fields that find a drug in the catalogue. Each narrows down the results of the one before it. */
export const drugFields = ['dciCode', 'pharmaForm', 'concentration', 'tradeName'] as const

export type DrugField = (typeof drugFields)[number]

/** The value of a field: an option from the catalogue, or a text that was typed or comes from a stored prescription. */
export type DrugValue = DrugOption | string | undefined

export const textOf = (value: DrugValue) => (typeof value === 'string' ? value : (value?.value ?? ''))
export const labelOf = (value: DrugValue) => (typeof value === 'object' && value?.label) || textOf(value)

/** Whether two values mean the same. In a stored prescription, an option can be just its name, as plain text. */
export const isSame = (one: DrugValue, other: DrugValue) =>
  textOf(one) === textOf(other) || textOf(one) === labelOf(other) || labelOf(one) === textOf(other)

const idOf = (value: DrugValue) => (typeof value === 'object' ? value?.id : undefined)

export const fieldsBelow = (field: DrugField) => drugFields.slice(drugFields.indexOf(field) + 1)

const plain = (text: string) => searchText(text).replaceAll(',', '.').replace(/\s/g, '')

/**
 * Whether a found option fits what is in its field: nothing, the option's own code, or a text that begins its name. A
 * search for "citalopram" may also find "Escitalopram", and one for "5" also "15 mg" or "50 mg".
 */
export function isAsTyped(found: DrugOption, value: DrugValue): boolean {
  const [name, start] = [plain(labelOf(found)), plain(labelOf(value))]
  if (!start || found.value === textOf(value)) return true
  return name.startsWith(start) && !/^[\d.]/.test(name.slice(start.length))
}

/** Changes a field, and clears the fields below it, because they depend on its value. */
export function withValue(line: PrescriptionDrug, field: DrugField, value: DrugValue): PrescriptionDrug {
  if (isSame(value, line[field])) return idOf(value) ? { ...line, [field]: value } : line
  const changed = { ...line, [field]: value }
  for (const stale of ['drugId', 'tradeNameSelected', ...fieldsBelow(field)] as const) delete changed[stale]
  return changed
}

export const opensFromList = ({ drug, pharmaForm }: PrescriptionDrug) => !drug || !!pharmaForm

export function isComplete(
  { drug, dciCode, pharmaForm, concentration }: PrescriptionDrug,
  fromList: boolean,
) {
  return (fromList ? [dciCode, pharmaForm, concentration] : [drug]).every((value) => textOf(value).trim())
}

/** Keeps either the fields from the catalogue or the typed name. Otherwise, the drug's card would show both. */
export function asSaved(line: PrescriptionDrug, fromList: boolean): PrescriptionDrug {
  const { drug, treatmentScheme, quantity } = line
  return fromList ? { ...line, drug: '', fromList } : { drug, treatmentScheme, quantity, fromList }
}

export const mapDrugs = (lines: PrescriptionDrug[]): PrescriptionPayload['drugs'] =>
  lines.map((line) => ({
    ...identityOf(line),
    treatmentScheme: line.treatmentScheme || undefined,
    quantity: line.quantity || undefined,
  }))

/** Returns the drug's id in the catalogue, or its name if it has no id. */
function identityOf(line: PrescriptionDrug) {
  const tradeNameSelected = !!textOf(line.tradeName)
  const drugId = idOf(tradeNameSelected ? line.tradeName : line.concentration) ?? line.drugId
  if (!line.drug && drugId) return { drug: '', drugId, tradeNameSelected }

  const names = drugFields.map((field) => labelOf(line[field])).filter(Boolean)
  return { drug: line.drug || names.join(', '), drugId: '', tradeNameSelected: false }
}
