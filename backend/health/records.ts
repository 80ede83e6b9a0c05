import { remember, type State } from '../server/state'
import type { HealthRecord } from './healthRecord'
import { seededRecords } from './seed'

/** Clients' health data, by the client's id. */
export const healthRecordsIn = remember(seededRecords)

export function healthOf(state: State, personId: number): HealthRecord {
  const records = healthRecordsIn(state)
  if (!records.has(personId)) {
    records.set(personId, {
      habits: {},
      links: {},
      affections: [],
      treatments: [],
      journal: [],
      settings: {},
    })
  }
  return records.get(personId)!
}

/** Ids are never used twice. Otherwise, a delayed request could change or delete a newer entry. */
const counterIn = remember(() => ({ last: 100 }))
export const newId = (state: State) => ++counterIn(state).last
