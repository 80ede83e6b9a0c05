import { getStore } from '@/core/sharedInstances'
import { logFailure } from '@/core/notices/tellFailure'
import { findPendingNps, requestNps, type NpsEventType } from './surveyRequests'

/** Has a survey prepared about what the user just did; a later navigation shows it. Rejects for visitors. */
export async function createNps(eventType: NpsEventType, subcategory?: string): Promise<void> {
  if (!getStore().getters['userInfo/isLoggedIn']) return Promise.reject()
  await requestNps(eventType, subcategory)
  offerLater()
}

function offerLater(): void {
  const { commit } = getStore()
  commit('nps/updateCreated', true)
  commit('nps/updateStarted', false)
}

/** Shows the survey that waits for the user, if one does; or else, where it would disturb, a later page does. */
export async function checkNps(): Promise<void> {
  try {
    const pending = await findPendingNps()
    if (!pending?.uuid) return
    const { showSurvey } = await import('./showSurvey')
    if (!showSurvey(pending.uuid)) offerLater()
  } catch (error) {
    logFailure(error)
  }
}

/** As `checkNps`, once for each survey created. Visitors have none. */
export function tryStartNps(): void {
  const store = getStore()
  if (!store.getters['userInfo/isLoggedIn'] || store.state.nps.started) return
  void checkNps()
  store.commit('nps/updateStarted', true)
}
