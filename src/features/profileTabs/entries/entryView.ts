/** The id of an entry until the back end has given it one. */
export const NEW_ID = -1

/** The texts with which a card shows an entry. Labels are translation keys. */
export interface EntryView {
  title?: string
  titleTst?: string
  lines: EntryLine[]
}

export interface EntryLine {
  label: string
  text?: string
  /** Leaves out the line if it has no text. */
  isOptional?: boolean
  /** Cuts the text to one line. The tooltip has the whole text. */
  isCut?: boolean
  dataTst?: string
}
