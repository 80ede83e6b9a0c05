/*
 * Turns an appointment's audit entries into the history for the app, replacing the id of whoever
 * acted with a name.
 */
import type { AuditHistory } from '@/types/audit'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import type { State } from '../server/state'
import type { Meeting } from './meeting'

/**
 * Entries without `by`, such as the expiry set by `passTime`, get a fixed name instead of a
 * person's.
 */
export const historyOf = (state: State, { title, audit }: Meeting): AuditHistory => ({
  title,
  auditList: audit.map(({ by, ...entry }) => ({
    ...entry,
    partnerName: by ? nameOf(personById(state, by)) : 'Orvia',
  })),
})
