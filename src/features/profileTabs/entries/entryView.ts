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
  /** Whether the line is left out if it has no text. */
  isOptional?: boolean
  /** Whether a long text is cut to one line. The tooltip shows the whole text. */
  isCut?: boolean
  dataTst?: string
}
