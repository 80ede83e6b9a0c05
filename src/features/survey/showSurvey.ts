import { Dialog } from 'quasar'
import NpsDialog from './NpsDialog.vue'
import { areSurveysPaused } from './pauseSurveys'

/** Tells whether this was the moment for it. */
export function showSurvey(uuid: string): boolean {
  if (areSurveysPaused()) return false
  Dialog.create({ component: NpsDialog, componentProps: { uuid } })
  return true
}
