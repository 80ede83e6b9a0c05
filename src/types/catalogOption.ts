/** One row of a select. */
export interface SelectOption<Value = string> {
  label: string
  value: Value
}

/** An entry of a catalog such as the countries. */
export interface CatalogEntry {
  code: string
  name: string
}
