export interface SelectOption<Value = string> {
  label: string
  value: Value
}

/** An entry of a list that the back end provides, such as the list of countries. */
export interface CatalogEntry {
  code: string
  name: string
}
