import type { OutboxEntry } from './outbox'
import type { Matching } from './routes/matching'
import { seedAccounts } from './seed/accounts'
import { seedSpecialists } from './seed/specialists'
import { seedSurveys } from './seed/surveys'

export interface Device {
  accountId: string
  deviceId: string
  deviceType: string
}

/** All that the back end remembers. It starts from the seed data each time; a new subject adds its line here. */
export const createState = () => ({
  accounts: seedAccounts(),
  specialists: seedSpecialists(),
  outbox: [] as OutboxEntry[],
  devices: [] as Device[],
  usedCaptchas: new Set<string>(),
  /** The newest code sent to each phone number. */
  smsCodes: new Map<string, string>(),
  surveys: seedSurveys(),
  /** By the id of whoever answers the questions. */
  matchings: new Map<string, Matching>(),
  appVersions: {
    android: { version: '4.4.5', mandatory: false },
    ios: { version: '4.4.5', mandatory: false },
  },
})

export type State = ReturnType<typeof createState>
