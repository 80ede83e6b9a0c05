/** A substance in one form and concentration, by itself or under a trade name. */
export interface Drug {
  /**
   * The drug's place in `drugs`, counted from 1. Inserting a substance, form, concentration or
   * trade name shifts the ids of all later drugs.
   */
  id: number
  dciCode: string
  pharmaForm: string
  concentration: string
  /**
   * Missing on the entry that stands for the substance by itself.
   */
  tradeName?: string
}

/** Each substance's concentrations by form, and its trade names, which are made up. */
const substances: [name: string, forms: Record<string, string[]>, tradeNames: string[]][] = [
  ['Amitriptyline', { Tablet: ['10 mg', '25 mg'] }, ['Amivelle']],
  ['Citalopram', { 'Film-coated tablet': ['10 mg', '20 mg'] }, ['Citavane']],
  ['Colecalciferol', { Capsule: ['1000 IU'], 'Oral drops': ['500 IU/drop'] }, ['Solvedra']],
  ['Escitalopram', { 'Film-coated tablet': ['5 mg', '10 mg'], 'Oral drops': ['20 mg/ml'] }, ['Eskalune']],
  ['Fluoxetine', { Capsule: ['20 mg'] }, ['Fluvessa', 'Oxalmira']],
  ['Ibuprofen', { Tablet: ['200 mg', '400 mg'], 'Oral suspension': ['20 mg/ml'] }, ['Ibrelane', 'Dolvessa']],
  ['Melatonin', { 'Prolonged-release tablet': ['2 mg'] }, ['Noctavelle']],
  ['Mirtazapine', { 'Film-coated tablet': ['15 mg', '30 mg'] }, []],
  ['Propranolol', { Tablet: ['10 mg', '40 mg'] }, []],
  [
    'Sertraline',
    { 'Film-coated tablet': ['50 mg', '100 mg'], 'Oral solution': ['20 mg/ml'] },
    ['Serelvia', 'Lumetrane'],
  ],
  ['Sumatriptan', { Tablet: ['50 mg', '100 mg'], 'Nasal spray': ['20 mg'] }, ['Migravelle']],
  ['Venlafaxine', { 'Prolonged-release capsule': ['75 mg', '150 mg'] }, ['Venlorin']],
]

/**
 * Makes one drug for each form, concentration and trade name. Amitriptyline's tablets become 10 mg
 * (id 1), 10 mg Amivelle (2), 25 mg (3) and 25 mg Amivelle (4). `undefined` leads the trade names
 * because the catalogue search gives a concentration the id of the first drug that has it.
 */
export const drugs: Drug[] = substances
  .flatMap(([dciCode, forms, tradeNames]) =>
    Object.entries(forms).flatMap(([pharmaForm, concentrations]) =>
      concentrations.flatMap((concentration) =>
        [undefined, ...tradeNames].map((tradeName) => ({ dciCode, pharmaForm, concentration, tradeName })),
      ),
    ),
  )
  .map((drug, place) => ({ id: place + 1, ...drug }))

/**
 * Accepts ids as numbers or text. An empty string becomes 0 and `undefined` becomes NaN, and
 * neither matches, since ids start at 1.
 */
export const drugById = (id: unknown) => drugs.find((drug) => drug.id === Number(id))
