/** Surveys about how likely users are to recommend Orvia. Questions about a single session are in `sessionFeedback`. */
export { checkNps, createNps, tryStartNps } from './surveyService'
export { usePausedSurveys } from './pauseSurveys'
export { useNpsTrigger } from './useNpsTrigger'
