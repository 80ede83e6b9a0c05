/*
 * Leads a dialogue with the symptom checker: `getQuestions` loads questions, `saveAnswer` sends an
 * answer and takes the next questions from the reply, and `getResult` fetches the condition. The
 * back end has a dialogue of its own to reset, so a restart covers both sides, first there and
 * then in the store. `currentQuestion` also drives the way back, since its first entry's index
 * decides whether there is a previous question.
 */
import { apiPath } from '@/core/requests/apiPath'
import type { MatchingQuestion } from '@/types/matching'
import { get, post } from '@/core/requests/services'
import { defineModule, fieldSetters } from '../typedStore'

type Answers = Record<string, unknown>

/** The result of the questions about symptoms: a condition that may fit them. */
interface SymptomResult {
  name: string
  categories: unknown[]
  extras: { hint: string }
}

interface AnswerReply {
  matchingRequestId?: string | number
  questions?: SymptomQuestion[]
  ended: boolean
}
type SymptomQuestion = MatchingQuestion & { id?: string | number }

const buildState = () => ({
  requestId: null as string | number | null,
  symptomMatchingLanguage: null as string | null,
  symptomMatchingAnswers: {} as Answers,
  currentQuestion: [{ index: 0 }] as SymptomQuestion[],
  symptomMatchingEnded: false,
  symptomMatchingResult: { name: '', categories: [], extras: { hint: '' } } as SymptomResult,
})

const resetDialogue = () => get('SYMPTOM_CHECKER', '/symptom_checker/resetAndResume')

/**
 * No page in this repository uses this module. The matching's questions about symptoms are in the module
 * `automatedMatching` and in `src/features/discovery/matching/useSymptomDialogue.ts`.
 */
export function buildSymptomMatching() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: {},
      mutations: {
        ...fieldSetters('update', state, { updateSymptomMatchingState: 'symptomMatchingEnded' }),
        // Merges the answers, so an answer under an existing key replaces the old one and the rest
        // stay.
        updateSymptomMatchingAnswers(state, answers: Answers) {
          state.symptomMatchingAnswers = { ...state.symptomMatchingAnswers, ...answers }
        },
        changeIndex(state, index: number) {
          state.currentQuestion = [{ index }]
        },
        resetScStore(state) {
          Object.assign(state, buildState())
        },
      },
    },
    {
      async getQuestions({ commit }, { languageCode }: { languageCode: string }) {
        const path = apiPath`/symptom_checker/question/${languageCode}`
        const questions = await get<SymptomQuestion[]>('SYMPTOM_CHECKER', path)
        // An empty reply leaves the current question in place.
        if (questions.length) commit('updateCurrentQuestion', questions)
        return questions
      },

      async saveAnswer({ commit }, answer: Answers) {
        const reply = await post<AnswerReply | null>('SYMPTOM_CHECKER', '/symptom_checker/saveAnswer', answer)
        if (!reply) return reply
        if (reply.matchingRequestId) commit('updateRequestId', reply.matchingRequestId)
        // A reply may bring no questions; the current one then stays, while `ended` is stored with
        // each reply that isn't null.
        if (reply.questions?.length) commit('updateCurrentQuestion', reply.questions)
        commit('updateSymptomMatchingState', reply.ended)
        return reply
      },

      async resetSymptomMatching({ commit }, forgetAnswers?: boolean) {
        // The store is cleared only after the back end's reset succeeds. Without `forgetAnswers`,
        // it keeps everything, including the current question.
        const reply = await resetDialogue()
        if (forgetAnswers) commit('resetScStore')
        return reply
      },

      async getResult({ commit }, query: Answers) {
        const reply = await post<{ condition: SymptomResult }>(
          'SYMPTOM_CHECKER',
          '/symptom_checker/query',
          query,
        )
        commit('updateSymptomMatchingResult', reply.condition)
        return reply
      },

      /** Goes back to the previous question. If this is the first question, it starts the questions again. */
      async backSymptomMatching({ state, commit }, questionId: string | number) {
        // Index 2 or more has a question before it. At index 1 or 0, or with no index, the
        // dialogue starts again.
        if ((state.currentQuestion[0]?.index ?? 0) > 1) {
          const path = apiPath`/symptom_checker/back/${questionId}`
          commit('updateCurrentQuestion', await get<SymptomQuestion[]>('SYMPTOM_CHECKER', path))
        } else {
          await resetDialogue()
          // This clears the request's ID, the answers and the result too, not just the question.
          commit('resetScStore')
        }
      },
    },
  )
}
