import { remember } from '../server/state'

export const topicThatReachesNobody = 'MOBILITY'

/** Topics for which the first request fails, to show what the client sees then. */
export const failingTopicsIn = remember(() => new Set(['BUDGET']))

/** Ids of the specialists who answer automatically, a few seconds after a request. */
export const eagerSpecialists = [2002, 2022]
export const eagerAnswer = 'I am here, and would be glad to help. Are you safe right now?'

/**
 * The id of the specialist who receives the sample requests. The demo specialist gets none, because each request would
 * show a notification whenever the app starts.
 */
export const askedSpecialist = 2017
export const questions = [
  {
    clientId: 1214,
    message: 'I wake at four every night and cannot stop thinking about work. What can I do?',
  },
  {
    clientId: 1215,
    message: 'Since my father died I avoid my friends. I would like to talk to somebody about it.',
  },
  {
    clientId: 1216,
    message: 'I had a panic attack on the bus today, the second this week. I am afraid to go out.',
  },
]
