import type { Sessions } from './sessions'
import type { Sockets } from './sockets'

type Seed<Records = unknown> = (state: State) => Records

/** Holds all data of one back end. Functions that take a `State` accept a route's `c` and the back end itself. */
export interface State {
  env: { records: Map<Seed, unknown>; sessions: Sessions; sockets: Sockets }
}

/** Seeds run in the order in which their modules were imported, so each one finds the records that it builds on. */
const seeds: Seed[] = []

/**
 * Declares records of a subject: after `const notesIn = remember(() => [firstNote])`, a route reads and changes
 * `notesIn(c)`. Each back end has its own copy of the seed, so records must refer to each other by id.
 */
export function remember<Records extends object>(seed: Seed<Records>) {
  seeds.push(seed)
  return (state: State) => state.env.records.get(seed) as Records
}

/** Puts the seed data back. Sessions and open sockets stay. */
export function reset(state: State): void {
  for (const seed of seeds) state.env.records.set(seed, structuredClone(seed(state)))
}
