/** What other features and the app use of the satisfaction survey. */
export { checkNps, createNps, tryStartNps } from './surveyService'
export { usePausedSurveys } from './pauseSurveys'
export { useNpsTrigger } from './useNpsTrigger'
