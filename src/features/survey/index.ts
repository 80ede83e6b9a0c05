/** How likely somebody is to recommend Orvia. What is asked about one session is in `sessionFeedback`. */
export { checkNps, createNps, tryStartNps } from './surveyService'
export { usePausedSurveys } from './pauseSurveys'
export { useNpsTrigger } from './useNpsTrigger'
