/*
 * Holds the state of the matching form in one reactive object, `fields`, and wraps the store
 * actions and requests that read it. Callers receive `fields` itself and may write to it, so a
 * change made by one of them is seen by the others. The request id lives in the store instead:
 * `clear` resets it, `keepAnswer` replaces it after a save, and `findMatch` sends it.
 */
import { computed, reactive } from 'vue'
import { useI18n } from 'vue-i18n'
import { useStore } from '@/store'
import type { MatchingAnswers, MatchingQuestion } from '@/types/matching'
import { findMatch, saveAnswer } from './matchingRequests'

export type Questionnaire = ReturnType<typeof useQuestionnaire>

/** The client's choices and answers, and the requests that depend on them. */
export function useQuestionnaire() {
  const { state, getters, commit, dispatch } = useStore()
  const { locale } = useI18n()

  const uiLanguage = () => locale.value.toUpperCase()
  const fields = reactive({
    page: 1,
    languageCode: '',
    domainAreaCode: null as string | null,
    domainId: null as number | null,
    answers: {} as MatchingAnswers,
  })

  return {
    fields,
    uiLanguage,
    questions: computed(() => getters['automatedMatching/domainQuestions']),
    isLoggedIn: computed(() => !!getters['userInfo/isLoggedIn']),

    clear() {
      commit('automatedMatching/updateRequestId', null)
      const nothing = { page: 1, domainAreaCode: null, domainId: null, answers: {} }
      // Assigning into `fields` keeps the object that other code already holds. Replacing it would
      // cut them off.
      Object.assign(fields, nothing, { languageCode: uiLanguage() })
    },

    /**
     * Each of these three functions loads a list. If that fails, the user is told, and the function resolves with
     * undefined.
     */
    loadLanguages: () => dispatch('proactiveSearch/getLanguages', locale.value),
    loadAreas: () => dispatch('proactiveSearch/getDomainAreas', { lang: locale.value, matching: true }),
    loadDomains: () => dispatch('proactiveSearch/getDomains', locale.value),

    loadQuestions(symptomMatching?: boolean): Promise<MatchingQuestion[]> {
      const { domainId } = fields
      // `locale` is the language of the interface, which can differ from `fields.languageCode`.
      const question = { domainId: domainId ?? '', languageCode: locale.value, symptomMatching }
      return dispatch('automatedMatching/getQuestions', question)
    },

    async keepAnswer({ code = '', symptomMatching = false }: MatchingQuestion, answer: string | number) {
      const { domainId, languageCode } = fields
      // The answer is stored before the request, so it survives a failed save. The error then
      // reaches the caller, and the request id stays as it was.
      fields.answers[code] = answer
      commit('automatedMatching/updateIsSymptomMatching', symptomMatching)
      const { requestId } = state.automatedMatching
      const saved = await saveAnswer({ requestId, domainId, questionCode: code, answer, languageCode })
      commit('automatedMatching/updateRequestId', saved)
    },

    findMatch<Match>() {
      const { domainId, languageCode: lang, answers } = fields
      return findMatch<Match>({
        matchingRequestId: state.automatedMatching.requestId,
        domainId,
        lang,
        answers,
      })
    },
  }
}
