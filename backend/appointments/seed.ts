import type { Meeting } from './meeting'

export const seededMeetings = (): Meeting[] => []
