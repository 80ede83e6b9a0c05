import { watch } from 'vue'
import { useRoute } from 'vue-router'
import { getLocalStorage } from '@/core/storage'
import { useStore } from '@/store'
import type { Questionnaire } from './useQuestionnaire'
import type { SymptomDialogue } from './useSymptomDialogue'

const KEY = 'automatedMatchingState'

/** Stores the questionnaire in local storage, so that the client can log in on another page and then finish it. */
export function useVisitStorage({ fields }: Questionnaire, dialogue: SymptomDialogue) {
  const { state, commit } = useStore()
  const storage = getLocalStorage()
  const comesFromLogin = 'loggedin' in useRoute().query

  const visit = () => {
    const { requestId, symptomMatching } = state.automatedMatching
    return { requestId, symptomMatching, symptomMatchingEnded: dialogue.hasEnded, ...fields }
  }
  type Visit = ReturnType<typeof visit>

  /** Once the client has seen the result, the questionnaire is no longer stored. */
  const unfinishedVisit = () => (dialogue.hasEnded && dialogue.search === 'done' ? undefined : visit())
  const keep = (current?: Visit) =>
    current ? storage.setItem(KEY, JSON.stringify(current)) : storage.removeItem(KEY)
  if (!comesFromLogin) watch(unfinishedVisit, keep, { immediate: true, deep: true })

  /** Restores the questionnaire after a login. Returns false if none was stored. */
  function restore(): boolean {
    const kept = comesFromLogin ? storage.getJson<Visit>(KEY) : undefined
    if (!kept) return false
    const { requestId, symptomMatching, symptomMatchingEnded, ...chosen } = kept
    commit('automatedMatching/updateRequestId', requestId)
    commit('automatedMatching/updateIsSymptomMatching', symptomMatching)
    dialogue.hasEnded = symptomMatchingEnded
    Object.assign(fields, chosen)
    storage.removeItem(KEY)
    return true
  }

  return { restore }
}
