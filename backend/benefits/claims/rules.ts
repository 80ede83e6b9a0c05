import { newCode, send } from '../../local/outbox'
import { Refusal } from '../../server/routes'
import { remember, type State } from '../../server/state'
import { benefitsOf, grantBenefit } from '../records'
import type { SponsorCode } from '../sponsors'
import { corvaneRefusals } from './seed'

export interface Claim {
  clientId: number
  sponsor: SponsorCode
  /** The e-mail address, phone number or code that entitles the client to the benefit. It can be used only once. */
  proof?: string
}

/** A claim or purchase for which the client hasn't yet entered the code that was sent. */
interface Verification extends Claim {
  id: string
  kind: 'email' | 'sms' | 'purchase'
  proof: string
  code: string
}

const usedProofsIn = remember(() => new Set<string>())

/** The newest verification of each client, by the client's id. Codes sent earlier no longer count. */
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

/** Sends a code by e-mail or SMS. Returns an id, which the app must send back together with the code. */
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

/** Returns the full phone number of a customer of Corvane, a phone company. Throws if Corvane refuses this customer. */
export function corvaneNumber({ countryCode, phoneNumber = '' }: Record<string, string | undefined>): string {
  const digits = phoneNumber.replace(/\D/g, '').replace(/^0/, '')
  if (countryCode !== 'Moldova (+373)' || digits.length !== 8) throw refusal('INVALID_SUBSCRIBER')
  const refused = corvaneRefusals[digits]
  if (refused) throw refusal(refused)
  return `+373${digits}`
}
