/** What a specialist prescribes at an appointment. */
export interface Prescription {
  drugs: PrescriptionDrug[]
}

/** A line of a prescription. */
export interface PrescriptionDrug {
  /** A name typed by hand; empty when the drug comes from the catalogue. */
  drug?: string
  drugId?: number | string
  /** `drugId` is that of the trade name. */
  tradeNameSelected?: boolean
  /** The substance, by its international name. */
  dciCode?: string
  pharmaForm?: string
  /** Texts when they come from the back end. */
  concentration?: DrugOption | string
  tradeName?: DrugOption | string
  treatmentScheme?: string
  quantity?: string
  /** Last chosen from the catalogue, not typed. */
  fromList?: boolean
}

export interface DrugOption {
  value: string
  label?: string
  id?: number | string
}

/** What a search of the drug catalogue finds. Concentrations and trade names have an `id`. */
export type DrugCatalogReply = Partial<
  Record<'dciCodes' | 'pharmaForm' | 'concentration' | 'tradeName', DrugCatalogEntry[]>
>

export interface DrugCatalogEntry {
  code: string
  name: string
  id?: number | string
}

/** What is saved. */
export interface PrescriptionPayload {
  diagnosisIds: (number | string)[]
  drugs: Pick<PrescriptionDrug, 'drug' | 'drugId' | 'tradeNameSelected' | 'treatmentScheme' | 'quantity'>[]
}

/** A diagnosis to tick on the prescription. */
export interface DiagnosisOption {
  label: string
  value: {
    value: string
    /** Empty before the diagnosis is saved. */
    id: number | string
    checked: boolean
  }
}
