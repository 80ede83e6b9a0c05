import { apiPath } from '@/core/apiPath'
import type { MatchingQuestion } from '@/types/matching'
import { get } from '../requests'
import { defineModule, fieldSetters } from '../typedStore'

interface QuestionsChange {
  rsp?: MatchingQuestion[]
  /** In the symptom dialogue the questions come one by one. */
  symptomMatching?: boolean
  reset?: boolean
  newSymptomSelected?: boolean
  back?: boolean
}

const noQuestions = (): MatchingQuestion[] => [{ values: null }]

const buildState = () => ({
  requestId: null as string | number | null,
  questions: noQuestions(),
  symptomMatching: false,
})

function changeQuestions(held: MatchingQuestion[], change: QuestionsChange): MatchingQuestion[] {
  const { rsp = [], symptomMatching, reset, newSymptomSelected, back } = change
  if (!symptomMatching) return rsp
  if (reset) return noQuestions()
  if (newSymptomSelected) return held.slice(0, 3)
  if (back) return held.slice(0, -1)

  const [next] = rsp
  if (!next) return held
  const isNext = ({ index, code }: MatchingQuestion) => index === next.index && code === next.code
  return held.some(isNext) ? held.map((question) => (isNext(question) ? next : question)) : [...held, next]
}

/** The description of the problem is asked last. */
function problemLast(questions: MatchingQuestion[]): MatchingQuestion[] {
  const problem = questions.find(({ code }) => code === 'PROBLEM')
  return problem ? [...questions.filter((question) => question !== problem), problem] : questions
}

export function buildAutomatedMatching() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: {
        genderQuestion: (state) => state.questions.filter(({ code }) => code === 'GENDER'),
        ageQuestion: (state) => state.questions.filter(({ code }) => code === 'AGE'),
        problemQuestion: (state): MatchingQuestion =>
          state.questions.find(({ code }) => code === 'PROBLEM') ?? {},
        domainQuestions: (state) => state.questions,
      },
      mutations: {
        ...fieldSetters('update', state),
        updateIsSymptomMatching(state, isOn: boolean) {
          state.symptomMatching = isOn
        },
        updateQuestions(state, change: QuestionsChange) {
          state.questions = problemLast(changeQuestions(state.questions, change))
        },
      },
    },
    {
      async getQuestions(
        { commit },
        {
          domainId,
          languageCode,
          symptomMatching,
        }: { domainId: number | string; languageCode: string; symptomMatching?: boolean },
      ) {
        const path = apiPath`/match/questions/${domainId}/${languageCode}`
        const rsp = await get<MatchingQuestion[]>('PEMIX_PUBLIC_V2', path)
        if (rsp.length) commit('updateQuestions', { rsp, symptomMatching })
        return rsp
      },
    },
  )
}
