/*
 * Checks the rules for a prescription line without any page or request. Rows change `stored`
 * through `withValue` or `asSaved`, and `mapDrugs` turns the result into what is sent. The rules
 * leave the line they get as it is, so all rows can share `stored`.
 */
import { expect, it } from 'vitest'
import type { PrescriptionDrug } from '@/types/prescription'
import { asSaved, isComplete, mapDrugs, opensFromList, withValue } from './treatmentRules'

/**
 * The dose and the trade name are plain texts without ids, so only `drugId` links this line to the
 * catalogue.
 */
const stored: PrescriptionDrug = {
  dciCode: 'Sertraline',
  pharmaForm: 'Tablet',
  concentration: '50 mg',
  tradeName: 'Serelvia',
  drugId: 8,
  tradeNameSelected: true,
}
const option = (value: string, id: number) => ({ value, label: value, id })
const byId = (drugId: number, tradeNameSelected: boolean) => ({ drug: '', drugId, tradeNameSelected })
const byName = (drug: string) => ({ drug, drugId: '', tradeNameSelected: false })

// Choosing an equal value keeps `drugId` 8. Another value deletes it along with the fields below:
// after "100 mg", the trade name is gone and the dose's own id 10 is sent. A typed trade name has
// no id, so the names are joined, although the dose has id 7.
it.each<[string, PrescriptionDrug, object]>([
  ['a stored drug', stored, byId(8, true)],
  ['the same substance chosen again', withValue(stored, 'dciCode', 'Sertraline'), byId(8, true)],
  ['the same dose chosen again', withValue(stored, 'concentration', option('50 mg', 7)), byId(8, true)],
  [
    'the same dose chosen again, which is stored by its name',
    withValue(stored, 'concentration', { value: 'N06-50', label: '50 mg', id: 7 }),
    byId(8, true),
  ],
  ['another substance', withValue(stored, 'dciCode', 'Melatonin'), byName('Melatonin')],
  ['another chosen concentration', withValue(stored, 'concentration', option('100 mg', 10)), byId(10, false)],
  ['a typed concentration', withValue(stored, 'concentration', '75 mg'), byName('Sertraline, Tablet, 75 mg')],
  ['another trade name', withValue(stored, 'tradeName', option('Lumetrane', 9)), byId(9, true)],
  [
    'a typed trade name',
    withValue({ ...stored, concentration: option('50 mg', 7) }, 'tradeName', 'Other'),
    byName('Sertraline, Tablet, 50 mg, Other'),
  ],
  ['a name that was typed by hand', asSaved({ ...stored, drug: 'Tea' }, false), byName('Tea')],
  ['a drug from the list after typing a name', asSaved({ ...stored, drug: 'Tea' }, true), byId(8, true)],
])('sends %s by its id, or else by its name', (_, line, sent) => {
  // `toEqual` ignores keys that are undefined, so the rows needn't mention the treatment scheme
  // and the quantity.
  expect(mapDrugs([line])).toEqual([sent])
})

it('a typed drug name replaces the drug that was chosen from the catalogue', () => {
  const typed = { drug: 'Tea', treatmentScheme: 'At night', quantity: '1 box' }
  expect(asSaved({ ...stored, ...typed }, false)).toEqual({ ...typed, fromList: false })
})

// An option with an empty value counts as missing, and so does a name made of spaces.
it.each<[PrescriptionDrug, { fromList: boolean; complete: boolean }]>([
  [{}, { fromList: true, complete: false }],
  [stored, { fromList: true, complete: true }],
  [
    { ...stored, concentration: { value: '' } },
    { fromList: true, complete: false },
  ],
  [{ drug: 'Tea' }, { fromList: false, complete: true }],
  [{ drug: ' ' }, { fromList: false, complete: false }],
  [asSaved({ ...stored, drug: 'Tea' }, false), { fromList: false, complete: true }],
])('tells whether the drug %j is from the catalogue and complete: %o', (line, { fromList, complete }) => {
  expect([opensFromList(line), isComplete(line, fromList)]).toEqual([fromList, complete])
})
