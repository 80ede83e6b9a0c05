import { getCurrentScope, onBeforeUnmount, ref } from 'vue'
import { hadNoReply } from '@/core/requests/transport'
import { matchingCallback } from '@/core/navigation/matchingCallbacks'
import { tellMaybeSent } from '@/core/notices/tellFailure'
import { isLimitReached, tellMatchFailure, tellNobodyFits } from './matchingNotices'
import { pageTotal } from './matchingPages'
import type { Questionnaire } from './useQuestionnaire'

/** Finds the specialist who fits the answers, and opens the client's chat with this specialist. */
export function useSpecialistMatch(
  { fields, questions, isLoggedIn, findMatch }: Questionnaire,
  startAnew: () => void,
) {
  const scope = getCurrentScope()!
  const isSearching = ref(false)

  /** If the request fails, the answers are kept for another try, unless the client has reached the limit of matches. */
  async function findSpecialist(): Promise<void> {
    isSearching.value = true
    try {
      const specialist = await findMatch<{ userId: number }>()
      const { PROBLEM = '' } = fields.answers
      startAnew()
      if (specialist) {
        if (scope.active) matchingCallback({ matchedSpecialistId: specialist.userId })
        // `isSearching` stays true, so the page still shows the search until the chat opens.
        return
      }
      // The client is asked to use other criteria. The description of the problem can stay the same.
      fields.answers.PROBLEM = PROBLEM
      tellNobodyFits()
    } catch (error) {
      if (hadNoReply(error)) tellMaybeSent(error)
      else tellMatchFailure(error)
      if (isLimitReached(error)) startAnew()
    }
    isSearching.value = false
  }

  /** When the client comes back from the chat, the browser may restore this page as it was during the search. */
  const resetAfterBack = ({ persisted }: PageTransitionEvent) => {
    if (!persisted) return
    isSearching.value = false
    // A visitor's answers are still there, because the login itself has found the specialist.
    if (isLoggedIn.value && fields.page >= pageTotal(questions.value.length)) startAnew()
  }
  window.addEventListener('pageshow', resetAfterBack)
  onBeforeUnmount(() => window.removeEventListener('pageshow', resetAfterBack))

  return { isSearching, findSpecialist }
}
