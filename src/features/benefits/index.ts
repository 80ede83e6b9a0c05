/** The two ways to benefits: claiming them with a code, and buying the carrier's subscription. */
export * from './lazy'
export { isClaimPostponed } from './claim/postponement'
export { type BenefitsOption, type ClaimStep } from './claim/steps'
