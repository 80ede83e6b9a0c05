import type { Sessions } from './sessions'
import type { Sockets } from './sockets'

type Seed<Records = unknown> = (state: State) => Records

/** Holds all data of a back end. Hono's context `c` has the same `env`, so routes can pass `c` as the `State`. */
export interface State {
  env: { records: Map<Seed, unknown>; sessions: Sessions; sockets: Sockets }
}

/** Seeds run in the order in which their modules were imported, so each one finds the records that it builds on. */
const seeds: Seed[] = []

/**
 * Declares demo data, and returns a function that reads it. Example: `const notesIn = remember(() => [firstNote])`. A
 * route then gets the list of notes with `notesIn(c)`, where `c` is Hono's context.
 */
export function remember<Records extends object>(seed: Seed<Records>) {
  seeds.push(seed)
  return (state: State) => state.env.records.get(seed) as Records
}

/** Puts the seed data back. Sessions and open sockets stay. */
export function reset(state: State): void {
  // Each seed's data is copied separately, so records of different seeds must refer to each other by id.
  for (const seed of seeds) state.env.records.set(seed, structuredClone(seed(state)))
}
