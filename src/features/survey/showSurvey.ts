import { Dialog } from 'quasar'
import NpsDialog from './NpsDialog.vue'
import { areSurveysPaused } from './pauseSurveys'

/** Shows the survey, unless surveys are paused at the moment. Returns whether it is shown. */
export function showSurvey(uuid: string): boolean {
  if (areSurveysPaused()) return false
  Dialog.create({ component: NpsDialog, componentProps: { uuid } })
  return true
}
