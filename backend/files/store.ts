import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'

export interface StoredFile {
  id: number
  file: File
  /** Ids of the people who may read the file. */
  readers: number[]
}

const filesIn = remember((): StoredFile[] => [])

/** Stores an uploaded file. Other records refer to it by its id. */
export function storeFile(state: State, file: File, readers: number[]): StoredFile {
  const stored = { id: filesIn(state).length + 1, file, readers }
  filesIn(state).push(stored)
  return stored
}

export function replaceFile(state: State, id: number, file: File): void {
  filesIn(state)[id - 1]!.file = file
}

/** Deletes a file's content. Its place in the list stays, because a file's id is its position. */
export function dropFile(state: State, id: number): void {
  filesIn(state)[id - 1] = { id, file: new File([], ''), readers: [] }
}

/** Finds a file for one of its readers. Anybody else is told that it doesn't exist. */
export function fileFor(state: State, id: number, reader: number): File {
  const stored = filesIn(state).find((one) => one.id === id && one.readers.includes(reader))
  if (!stored) throw new Refusal({ errorMessage: 'There is no such file' })
  return stored.file
}
