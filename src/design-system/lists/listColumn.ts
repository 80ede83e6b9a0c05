export interface ListRow {
  id: string | number
}

/** A column of the table, or a line on each card on narrow screens. The slot "cell-<name>" replaces its text. */
export interface ListColumn<Row> {
  name: string
  label: string
  text?: (row: Row) => string | undefined
  /** The value by which the table can be sorted. Without it, the column isn't sortable. */
  order?: (row: Row) => number
  /** Where a card shows this column without its label. By default, it is a line with a label. */
  inCard?: 'heading' | 'buttons'
}

/** Whether a card only has a heading and one line, which then stand side by side. */
export const isOneLine = <Row>(columns: ListColumn<Row>[]) =>
  columns.length === 2 && !columns.some(({ inCard }) => inCard === 'buttons')
