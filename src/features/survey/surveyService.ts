import { pagePath } from '@/core/navigation/page'
import { logFailure } from '@/core/notices/tellFailure'
import { getStore } from '@/core/sharedInstances'
import { findPendingNps, getNpsQuestion, requestNps, type NpsEventType } from './surveyRequests'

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
  const page = pagePath()
  try {
    const pending = await findPendingNps()
    if (!pending?.uuid) return
    const question = await getNpsQuestion(pending.uuid)
    const { showSurvey } = await import('./showSurvey')
    // Meanwhile, the user may have opened a test's result, where no survey may appear at once.
    if (pagePath() !== page || !showSurvey(pending.uuid, question)) offerLater()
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
