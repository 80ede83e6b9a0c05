/** The id of an entry until the back end has given it one. */
export const NEW_ID = -1

/** How a card shows an entry. Labels are translation keys. */
export interface EntryView {
  title?: string
  titleTst?: string
  lines: EntryLine[]
}

export interface EntryLine {
  label: string
  text?: string
  /** Without a text the line is left out. */
  isOptional?: boolean
  /** Cut to one line; the tooltip has the whole text. */
  isCut?: boolean
  dataTst?: string
}
