import { remember } from '../server/state'

export const topicThatReachesNobody = 'MOBILITY'

/** The first start with one of these fails. */
export const failingTopicsIn = remember(() => new Set(['BUDGET']))

/** Ids of the specialists who answer by themselves, a few seconds after the start. */
export const eagerSpecialists = [2002, 2022]
export const eagerAnswer = 'Thank you for writing. I would be glad to help. Shall we talk this week?'

/** Zsófia Kertész: these three wait for her. Each raises a notice at every start, so the demo specialist has none. */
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
