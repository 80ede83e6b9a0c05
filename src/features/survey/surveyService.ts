import { getStore } from '@/core/sharedInstances'
import { logFailure } from '@/core/notices/tellFailure'
import { findPendingNps, requestNps, type NpsEventType } from './surveyRequests'

/** Creates a survey about what the user has just done. The survey is shown later. Rejects for visitors. */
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

/**
 * Shows the survey that the user still has to answer, if there is one. If the user is busy, for example with a payment,
 * the survey is shown after a later navigation.
 */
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

/** Shows the unanswered survey to a logged-in user, but only once for each new survey. */
export function tryStartNps(): void {
  const store = getStore()
  if (!store.getters['userInfo/isLoggedIn'] || store.state.nps.started) return
  void checkNps()
  store.commit('nps/updateStarted', true)
}
