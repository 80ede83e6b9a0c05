import { demoAccount } from '../people/records'
import type { State } from '../server/state'
import type { SponsorCode } from './sponsors'

const benefits: [account: string, sponsor: SponsorCode, sessionsLeft: number][] = [
  // The demo client has used up her company's sessions, so that the app asks her to pay.
  ['client', 'kelvoris', 0],
  ['client', 'medarova', 1],
  ['offers-fail', 'ostrevo', 2],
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

export const seededClaims = (state: State) =>
  new Map<number, SponsorCode | 'other'>([
    [demoAccount(state, 'claim-partner').id, 'pradelis'],
    [demoAccount(state, 'claim-employer').id, 'other'],
  ])
