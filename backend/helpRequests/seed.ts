import { remember } from '../server/state'

export const topicThatReachesNobody = 'MOBILITY'

/** The first start with one of these fails. */
export const failingTopicsIn = remember(() => new Set(['BUDGET']))

/** Ids of the specialists who answer by themselves, a few seconds after the start. */
export const eagerSpecialists = [2002, 2022]
export const eagerAnswer = 'Thank you for writing. I would be glad to help. Shall we talk this week?'
