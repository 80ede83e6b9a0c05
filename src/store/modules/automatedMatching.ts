import { apiPath } from '@/core/requests/apiPath'
import type { MatchingQuestion } from '@/types/matching'
import { get } from '@/core/requests/services'
import { defineModule, fieldSetters } from '../typedStore'

interface QuestionsChange {
  rsp?: MatchingQuestion[]
  /** Set for questions about a symptom. The back end sends them one by one, and other questions all at once. */
  symptomMatching?: boolean
  reset?: boolean
  newSymptomSelected?: boolean
  back?: boolean
}

const noQuestions = (): MatchingQuestion[] => [{ values: null }]

const buildState = () => ({
  requestId: null as string | number | null,
  /**
   * Id of the questionnaire that a visitor has completed, set only while the app asks the visitor to log in. After the
   * login, the app sends this id to the back end to find a suitable specialist.
   */
  answeredRequestId: null as string | number | null,
  questions: noQuestions(),
  symptomMatching: false,
})

function changeQuestions(held: MatchingQuestion[], change: QuestionsChange): MatchingQuestion[] {
  const { rsp = [], symptomMatching, reset, newSymptomSelected, back } = change
  if (!symptomMatching) return rsp.length ? problemLast(rsp) : held
  if (reset) return noQuestions()
  if (newSymptomSelected) return held.slice(0, 3)
  if (back) return held.slice(0, -1)

  const [next] = rsp
  if (!next) return held
  const isNext = ({ index, code }: MatchingQuestion) => index === next.index && code === next.code
  return held.some(isNext) ? held.map((question) => (isNext(question) ? next : question)) : [...held, next]
}

/** Moves the question about the client's problem to the end. */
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
        ...fieldSetters('update', state, { updateIsSymptomMatching: 'symptomMatching' }),
        updateQuestions(state, change: QuestionsChange) {
          state.questions = changeQuestions(state.questions, change)
        },
      },
    },
    {
      getQuestions(
        { fillLatest },
        {
          domainId,
          languageCode,
          symptomMatching,
        }: { domainId: number | string; languageCode: string; symptomMatching?: boolean },
      ) {
        const path = apiPath`/match/questions/${domainId}/${languageCode}`
        // Status 403 means that the client can't get more matches in this domain. The screen explains that, so no
        // notice is shown.
        const request = get<MatchingQuestion[]>('PEMIX_PUBLIC_V2', path, { suppressNotifyErrors: [403] })
        return fillLatest('updateQuestions', request, (rsp) => ({ rsp, symptomMatching }))
      },
    },
  )
}
