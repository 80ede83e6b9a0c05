import { remember, type State } from '../server/state'
import { addCredit } from '../wallet/records'
import { seededBenefits, seededClaims } from './seed'
import { sponsors, type SponsorCode } from './sponsors'

/** What a sponsor gives to one client. */
export interface Benefit {
  clientId: number
  sponsor: SponsorCode
  sessionsLeft: number
}

const benefitsIn = remember((state): Benefit[] => seededBenefits(state))

/** The sponsor whose benefits wait for a client to claim them, by the client's id; "other" is any employer. */
export const waitingClaimsIn = remember(seededClaims)

export const benefitsOf = (state: State, clientId: number) =>
  benefitsIn(state).filter((benefit) => benefit.clientId === clientId)

/** Gives the client the sponsor's sessions and credit, and ends a waiting claim. */
export function grantBenefit(state: State, clientId: number, code: SponsorCode): void {
  const { name, sessions, credit } = sponsors[code]
  benefitsIn(state).push({ clientId, sponsor: code, sessionsLeft: sessions })
  if (credit) addCredit(state, clientId, { name, value: credit })
  waitingClaimsIn(state).delete(clientId)
}
