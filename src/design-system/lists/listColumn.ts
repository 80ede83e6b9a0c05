export interface ListRow {
  id: string | number
}

/** A column of the table, and a line of each card. The slot "cell-<name>" draws it in place of its text. */
export interface ListColumn<Row> {
  name: string
  label: string
  text?: (row: Row) => string | undefined
  /** With this the table can be sorted by it. */
  order?: (row: Row) => number
  /** A card shows these two without their label. */
  inCard?: 'heading' | 'buttons'
}

/** Whether a card is a heading and one line, which then stands beside it. */
export const isOneLine = <Row>(columns: ListColumn<Row>[]) =>
  columns.length === 2 && !columns.some(({ inCard }) => inCard === 'buttons')
