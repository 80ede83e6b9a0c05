export interface Prescription {
  drugs: PrescriptionDrug[]
}

/** One line of a prescription: a drug from the catalogue, or one that the specialist typed. */
export interface PrescriptionDrug {
  /** Name of a drug that the specialist typed. Empty for a drug from the catalogue. */
  drug?: string
  drugId?: number | string
  /** If true, `drugId` is the id of the trade name, otherwise the id of the concentration. */
  tradeNameSelected?: boolean
  /** International name of the substance, such as "Sertraline". */
  dciCode?: string
  pharmaForm?: string
  /** An option if chosen from the catalogue, and a string if typed or loaded from the back end. */
  concentration?: DrugOption | string
  tradeName?: DrugOption | string
  treatmentScheme?: string
  quantity?: string
  /** The user chose the drug from the catalogue, instead of typing its name. */
  fromList?: boolean
}

export interface DrugOption {
  value: string
  label?: string
  id?: number | string
}

/** Results of a search in the drug catalogue. Only concentrations and trade names have an `id`. */
export type DrugCatalogReply = Partial<
  Record<'dciCodes' | 'pharmaForm' | 'concentration' | 'tradeName', DrugCatalogEntry[]>
>

export interface DrugCatalogEntry {
  code: string
  name: string
  id?: number | string
}

export interface PrescriptionPayload {
  diagnosisIds: (number | string)[]
  drugs: Pick<PrescriptionDrug, 'drug' | 'drugId' | 'tradeNameSelected' | 'treatmentScheme' | 'quantity'>[]
}

/** A diagnosis with a checkbox that adds it to the prescription. */
export interface DiagnosisOption {
  label: string
  value: {
    value: string
    /** Empty until the diagnosis is saved. */
    id: number | string
    checked: boolean
  }
}
