import { onBeforeUnmount, ref } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { hadNoReply } from '@/core/requests/transport'
import { matchingCallback } from '@/core/navigation/matchingCallbacks'
import { tellMaybeSent } from '@/core/notices/tellFailure'
import { isLimitReached, tellMatchFailure, tellNobodyFits } from './matchingNotices'
import type { Questionnaire } from './useQuestionnaire'

/** Asks for the specialist whom the answers fit, and takes the client there. */
export function useSpecialistMatch({ findMatch }: Questionnaire, startAnew: () => void) {
  const latest = createLatest()
  const isHere = latest.ask()
  const isSearching = ref(false)

  /** After a failure the answers are still there, to try again. */
  async function findSpecialist(): Promise<void> {
    isSearching.value = true
    try {
      const specialist = await findMatch<{ userId: number }>()
      startAnew()
      if (specialist) {
        // The messages take a moment to load; until then the search stays on the screen.
        if (isHere()) matchingCallback({ matchedSpecialistId: specialist.userId })
        return
      }
      tellNobodyFits()
    } catch (error) {
      if (hadNoReply(error)) tellMaybeSent(error)
      else tellMatchFailure(error)
      if (isLimitReached(error)) startAnew()
    }
    isSearching.value = false
  }

  /** Back from the messages may show the page as it was left. */
  const beReady = ({ persisted }: PageTransitionEvent) => {
    if (persisted) isSearching.value = false
  }
  window.addEventListener('pageshow', beReady)
  onBeforeUnmount(() => {
    latest.forget()
    window.removeEventListener('pageshow', beReady)
  })

  return { isSearching, findSpecialist }
}
