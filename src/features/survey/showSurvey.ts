import { Dialog } from 'quasar'
import type { NpsQuestion } from '@/types/survey'
import NpsDialog from './NpsDialog.vue'
import { areSurveysPaused } from './pauseSurveys'

/** Shows the survey, unless surveys are paused at the moment. Returns whether it is shown. */
export function showSurvey(uuid: string, firstQuestion: NpsQuestion): boolean {
  if (areSurveysPaused()) return false
  Dialog.create({ component: NpsDialog, componentProps: { uuid, firstQuestion } })
  return true
}
