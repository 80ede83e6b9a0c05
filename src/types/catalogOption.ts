/** One row of a select. */
export interface SelectOption<Value = string> {
  label: string
  value: Value
}
