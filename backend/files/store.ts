import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'

export interface StoredFile {
  id: number
  /** Name, type and bytes, as a form brings them. */
  file: File
  /** Ids of the people who may read it. */
  readers: number[]
}

const filesIn = remember((): StoredFile[] => [])

/** Whatever is uploaded comes here; the subject keeps the id. */
export function storeFile(state: State, file: File, readers: number[]): StoredFile {
  const stored = { id: filesIn(state).length + 1, file, readers }
  filesIn(state).push(stored)
  return stored
}

export function replaceFile(state: State, id: number, file: File): void {
  filesIn(state)[id - 1]!.file = file
}

/** Its id stays taken. */
export function dropFile(state: State, id: number): void {
  filesIn(state)[id - 1] = { id, file: new File([], ''), readers: [] }
}

/** Doesn't tell others that the file exists. */
export function fileFor(state: State, id: number, reader: number): File {
  const stored = filesIn(state).find((one) => one.id === id && one.readers.includes(reader))
  if (!stored) throw new Refusal({ errorMessage: 'There is no such file' })
  return stored.file
}
