/** The two ways to benefits: claiming them with a code, and buying the carrier's subscription. */
export * from './lazy'
export { type BenefitsOption, type ClaimStep } from './claim/steps'
