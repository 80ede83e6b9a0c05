/** Two dialogs: one claims benefits with a code, the other sells a phone company's subscription. */
export * from './lazy'
export { isClaimPostponed } from './claim/postponement'
export { type BenefitsOption, type ClaimStep } from './claim/steps'
