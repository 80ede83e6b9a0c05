import { remember, type State } from '../server/state'
import { addCredit } from '../wallet/records'
import { seededBenefits, seededClaims } from './seed'
import { sponsors, type SponsorCode } from './sponsors'

/** The free sessions that a sponsor pays for one client. */
export interface Benefit {
  clientId: number
  sponsor: SponsorCode
  sessionsLeft: number
}

const benefitsIn = remember((state): Benefit[] => seededBenefits(state))

/**
 * Maps the id of each client who can still claim benefits to the company that pays for them. The value "other" stands
 * for a company that the client hasn't named yet.
 */
export const waitingClaimsIn = remember(seededClaims)

export const benefitsOf = (state: State, clientId: number) =>
  benefitsIn(state).filter((benefit) => benefit.clientId === clientId)

/** Gives the client the free sessions and the credit that the sponsor pays for. */
export function grantBenefit(state: State, clientId: number, code: SponsorCode): void {
  const { name, sessions, credit } = sponsors[code]
  benefitsIn(state).push({ clientId, sponsor: code, sessionsLeft: sessions })
  if (credit) addCredit(state, clientId, { name, value: credit })
  waitingClaimsIn(state).delete(clientId)
}
