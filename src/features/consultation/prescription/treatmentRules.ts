import type { DrugOption, PrescriptionDrug, PrescriptionPayload } from '@/types/prescription'

/** The steps by which a drug is found in the catalogue. Each narrows down the one before it. */
export const drugFields = ['dciCode', 'pharmaForm', 'concentration', 'tradeName'] as const

export type DrugField = (typeof drugFields)[number]

/** Stored lines hold plain texts where the catalogue gives options. */
export type DrugValue = DrugOption | string | undefined

export const textOf = (value: DrugValue) => (typeof value === 'string' ? value : (value?.value ?? ''))
export const labelOf = (value: DrugValue) => (typeof value === 'object' && value?.label) || textOf(value)
const idOf = (value: DrugValue) => (typeof value === 'object' ? value?.id : undefined)

export const fieldsBelow = (field: DrugField) => drugFields.slice(drugFields.indexOf(field) + 1)

/** Another value means another drug: what was chosen for the old one goes. */
export function withValue(line: PrescriptionDrug, field: DrugField, value: DrugValue): PrescriptionDrug {
  if (textOf(value) === textOf(line[field])) return idOf(value) ? { ...line, [field]: value } : line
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

/** A line names one drug: what was entered in the other mode goes, or its card would show what isn't prescribed. */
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

/** What has no id in the catalogue is prescribed by its name. */
function identityOf(line: PrescriptionDrug) {
  const tradeNameSelected = !!textOf(line.tradeName)
  const drugId = idOf(tradeNameSelected ? line.tradeName : line.concentration) ?? line.drugId
  if (!line.drug && drugId) return { drug: '', drugId, tradeNameSelected }

  const names = drugFields.map((field) => labelOf(line[field])).filter(Boolean)
  return { drug: line.drug || names.join(', '), drugId: '', tradeNameSelected: false }
}
