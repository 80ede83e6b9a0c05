/** What other features and the app use of the satisfaction survey. */
export { checkNps, createNps, tryStartNps } from './surveyService'
export { useNpsTrigger } from './useNpsTrigger'
