import type { Survey } from '../routes/surveys'
import { seedAccounts } from './accounts'

/** One person finds a satisfaction survey waiting. */
export const seedSurveys = (): Survey[] =>
  seedAccounts()
    .filter((account) => account.case === 'survey')
    .map(({ details }) => ({ uuid: 'survey-of-last-session', accountId: details.uuid, answers: {} }))
