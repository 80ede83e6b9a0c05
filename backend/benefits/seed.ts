import { demoAccount } from '../people/records'
import type { State } from '../server/state'
import type { SponsorCode } from './sponsors'

const benefits: [account: string, sponsor: SponsorCode, sessionsLeft: number][] = [['company', 'pelka', 5]]

export const seededBenefits = (state: State) =>
  benefits.map(([word, sponsor, sessionsLeft]) => ({
    clientId: demoAccount(state, word).id,
    sponsor,
    sessionsLeft,
  }))
