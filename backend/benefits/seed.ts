import { demoAccount } from '../people/records'
import type { State } from '../server/state'
import type { SponsorCode } from './sponsors'

const benefits: [account: string, sponsor: SponsorCode, sessionsLeft: number][] = [
  ['company', 'pelka', 5],
  ['online-only', 'tilmara', 3],
  ['benefit-used', 'tilmara', 0],
  ['subscriber', 'dasolin', 2],
]

export const seededBenefits = (state: State) =>
  benefits.map(([word, sponsor, sessionsLeft]) => ({
    clientId: demoAccount(state, word).id,
    sponsor,
    sessionsLeft,
  }))
