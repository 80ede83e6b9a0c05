import { newCode, send } from '../../local/outbox'
import { Refusal } from '../../server/routes'
import { remember, type State } from '../../server/state'
import { benefitsOf, grantBenefit } from '../records'
import type { SponsorCode } from '../sponsors'
import { corvaneRefusals } from './seed'

export interface Claim {
  clientId: number
  sponsor: SponsorCode
  /** The address, number or code that it uses up. */
  proof?: string
}

/** A claim or a purchase that waits for the code that was sent. */
interface Verification extends Claim {
  id: string
  kind: 'email' | 'sms' | 'purchase'
  proof: string
  code: string
}

const usedProofsIn = remember(() => new Set<string>())

/** By the client's id: only the newest counts. */
const verificationsIn = remember(() => new Map<number, Verification>())

export const refusal = (errorCode: string) => new Refusal({ errorCode })

function checkClaim(state: State, { clientId, sponsor, proof }: Claim): void {
  if (proof && usedProofsIn(state).has(proof)) throw refusal('ALREADY_USED')
  if (benefitsOf(state, clientId).some((one) => one.sponsor === sponsor)) throw refusal('ALREADY_HAVE')
}

export function activate(state: State, claim: Claim): void {
  checkClaim(state, claim)
  if (claim.proof) usedProofsIn(state).add(claim.proof)
  grantBenefit(state, claim.clientId, claim.sponsor)
}

/** Sends a code to the address or number of the claim, and gives the id under which it is expected. */
export function sendCode(state: State, claim: Omit<Verification, 'id' | 'code'> & { id?: string }): string {
  checkClaim(state, claim)
  const { id = crypto.randomUUID(), kind, proof } = claim
  const code = newCode()
  verificationsIn(state).set(claim.clientId, { ...claim, id, code })
  send(state, {
    kind: kind === 'email' ? 'mail' : 'sms',
    to: proof,
    text: 'Your code for Orvia benefits is',
    code,
  })
  return id
}

export function verificationOf(state: State, clientId: number, id: unknown, kind: string) {
  const verification = verificationsIn(state).get(clientId)
  return verification && verification.id === id && verification.kind === kind ? verification : undefined
}

export function confirm(state: State, verification: Verification): void {
  verificationsIn(state).delete(verification.clientId)
  activate(state, verification)
}

/** The whole number of a customer of the carrier. */
export function corvaneNumber({ countryCode, phoneNumber = '' }: Record<string, string | undefined>): string {
  const digits = phoneNumber.replace(/\D/g, '').replace(/^0/, '')
  if (countryCode !== 'Moldova (+373)' || digits.length !== 8) throw refusal('INVALID_SUBSCRIBER')
  const refused = corvaneRefusals[digits]
  if (refused) throw refusal(refused)
  return `+373${digits}`
}
