import { date } from 'quasar'
import { formatDateValue } from '@/core/formats/dates'
import { NEW_ID, type EntryView } from '@/features/profileTabs'
import type { MedicalTabAffection, MedicalTabChanges, MedicalTabTreatment } from '@/types/clientProfile'

export type ListName = keyof MedicalTabChanges

/** A diagnosis or a treatment. Only the fields of its own type are set. */
export type MedicalRecord = MedicalTabAffection & MedicalTabTreatment

interface Field<Name extends keyof MedicalRecord> {
  name: Name
  label: string
  /** The field's test id in the dialog. */
  input: string
  /** The field's test id on the card that shows the record. */
  shown: string
}

interface MedicalList {
  path: string
  label: string
  tabTst: string
  /** The translation keys for an empty list begin with the value of `texts`. Example: `${texts}.title`. */
  texts: string
  /** The test id of the "Add" button in an empty list. */
  addTst: string
  /** The text fields. The first one is the title of the record's card. */
  names: Field<'diagnostic' | 'medication' | 'doze'>[]
  /**
   * The date fields. Each label needs two translations, such as `customer.clientProfile.start` for the dialog and
   * `generic.start` for the record's card.
   */
  days: Field<'debuteDate' | 'startDate' | 'endDate'>[]
  comment: Pick<Field<'comment'>, 'input' | 'shown'>
}

/**
 * The fields and texts of the lists of diagnoses and treatments. Each `label` is a translation key below
 * "customer.clientProfile".
 */
export const medicalLists: Record<ListName, MedicalList> = {
  affections: {
    path: '/client/loadAffectionsTab',
    label: 'affections',
    tabTst: 'TAB_AFFECTIONS',
    texts: 'customer.specialistWizard.medical.affection',
    addTst: 'ADD_NEW',
    names: [
      {
        name: 'diagnostic',
        label: 'diagnostic',
        input: 'USER_MEDICAL_DIAGNOSTIC',
        shown: 'SAVED_DIAGNOSTIC',
      },
    ],
    days: [
      { name: 'debuteDate', label: 'start', input: 'USER_MEDICAL_DEBUT', shown: 'SAVED_DEBUT' },
      { name: 'endDate', label: 'end', input: 'USER_MEDICAL_END', shown: 'SAVED_END' },
    ],
    comment: { input: 'USER_MEDICAL_COMMENTS', shown: 'SAVED_COMMENTS' },
  },
  treatments: {
    path: '/client/loadTreatmentsTab',
    label: 'treatment',
    tabTst: 'TAB_TREATMENT',
    texts: 'customer.specialistWizard.medical.treatment',
    addTst: 'ADD_NEW_TREATMENT',
    names: [
      {
        name: 'medication',
        label: 'drug',
        input: 'USER_MEDICAL_TREATMENT_MEDICATION',
        shown: 'SAVED_TREATMENT_MEDICATION',
      },
      { name: 'doze', label: 'dose', input: 'USER_MEDICAL_TREATMENT_DOZE', shown: 'SAVED_TREATMENT_DOZE' },
    ],
    days: [
      {
        name: 'startDate',
        label: 'start',
        input: 'USER_MEDICAL_TREATMENT_START',
        shown: 'SAVED_TREATMENT_START',
      },
      { name: 'endDate', label: 'end', input: 'USER_MEDICAL_TREATMENT_END', shown: 'SAVED_TREATMENT_END' },
    ],
    comment: { input: 'USER_MEDICAL_TREATMENT_COMMENTS', shown: 'SAVED_TREATMENT_COMMENTS' },
  },
}

export function viewOf(list: ListName, record: MedicalRecord): EntryView {
  const { names, days, comment } = medicalLists[list]
  const [title, ...lines] = names.map(({ name, label, shown }) => ({
    label: `customer.clientProfile.${label}`,
    text: record[name],
    dataTst: shown,
  }))
  const dayLines = days.map(({ name, label, shown }) => ({
    label: `generic.${label}`,
    text: record[name] ? formatDateValue(record[name], 'DD MMMM YYYY') : '',
    isOptional: name === 'endDate',
    dataTst: shown,
  }))
  const details = { label: 'customer.specialistWizard.otherDetails', text: record.comment, isOptional: true }
  return {
    title: title?.text,
    titleTst: title?.dataTst,
    lines: [...lines, ...dayLines, { ...details, dataTst: comment.shown }],
  }
}

/** Returns the whole text of a record's card, so that two records can be compared. */
export function cardText(list: ListName, record: MedicalRecord): string {
  const { title, lines } = viewOf(list, record)
  return [title, ...lines.map(({ text }) => text)].join('\n')
}

/** Returns a copy in which each date is the start of its day. Dates that were never picked stay empty. */
export function withWholeDays(list: ListName, record: MedicalRecord): MedicalRecord {
  const copy = { ...record }
  for (const { name } of medicalLists[list].days) {
    if (copy[name]) copy[name] = date.startOfDate(copy[name], 'day').getTime()
  }
  return copy
}

/** One record that is added, edited or deleted. */
export interface Change {
  list: ListName
  record: MedicalRecord
  isDeletion?: boolean
}

export function applyChange(records: MedicalRecord[], { record, isDeletion }: Change): MedicalRecord[] {
  if (isDeletion) return records.filter(({ id }) => id !== record.id)
  if (record.id === NEW_ID) return [...records, record]
  return records.map((listed) => (listed.id === record.id ? record : listed))
}

/** Returns the body of the request that saves a change. The back end expects all four lists, even empty ones. */
export const bodyOf = ({ list, record, isDeletion }: Change): MedicalTabChanges => ({
  affections: { deleted: [], edited: [] },
  treatments: { deleted: [], edited: [] },
  [list]: isDeletion ? { deleted: [record.id], edited: [] } : { deleted: [], edited: [record] },
})
