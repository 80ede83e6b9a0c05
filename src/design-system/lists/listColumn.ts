export interface ListRow {
  id: string | number
}

/**
 * A column of a table. On narrow screens, each row is a card, and the column is a line on it. The slot "cell-<name>"
 * replaces the column's text.
 */
export interface ListColumn<Row> {
  name: string
  label: string
  text?: (row: Row) => string | undefined
  /** The value by which the table can be sorted. Without it, the column isn't sortable. */
  order?: (row: Row) => number
  /** On narrow screens, each row is a card. There, this column is the card's heading or buttons, not a line. */
  inCard?: 'heading' | 'buttons'
}

/** Whether a narrow screen shows each row on one line, because there are only two columns and no buttons. */
export const isOneLine = <Row>(columns: ListColumn<Row>[]) =>
  columns.length === 2 && !columns.some(({ inCard }) => inCard === 'buttons')
