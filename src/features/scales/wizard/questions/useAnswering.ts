import { computed, getCurrentScope, ref, type Reactive } from 'vue'
import type { useSending } from '@/core/requests/useSending'
import { getSessionStorage } from '@/core/storage'
import { useStore } from '@/store'
import type { ScaleAnswer, ScaleQuestion } from '@/types/scale'
import { questionAt } from './questionAt'

export interface ScalePageProps {
  page: number
  /** The respondent's id. It is empty until the first answer is saved. */
  userId: number | string
  scaleParam?: string
  isCampaign?: boolean
  /** The index of the next follow-up question. */
  dependentQuestionCounter: number
  /**
   * The state of the request that saves an answer. All pages share it, so that no answer is sent while another is being
   * saved.
   */
  saving: Reactive<ReturnType<typeof useSending>>
}

export interface ScalePageEvents {
  (event: 'questionSaved'): void
  (event: 'userId', userId: number | string): void
  (event: 'changeDependentQuestionCounter', counter: number): void
}

/** Waits for a moment, so that the user sees the chosen answer before the next question appears. */
const shortly = () => new Promise((resolve) => setTimeout(resolve, 300))

/** Saves each answer as soon as it is given, and then moves on to the next question. */
export function useAnswering(props: ScalePageProps, emit: ScalePageEvents) {
  const { state, getters, commit, dispatch } = useStore()

  const sections = computed(() => state.assessment.scale)
  const place = computed(() => questionAt(sections.value, props.page))
  const answers = computed(() => state.assessment.scaleAnswers)
  const answerOf = ({ id }: ScaleQuestion) => answers.value[id]

  const hasMoreFollowUps = () =>
    props.dependentQuestionCounter < (place.value?.question.dependentQuestions.length ?? 0) - 1

  /**
   * Whether the answer to the main question is being saved. No follow-up question shows meanwhile, because a tap on it
   * would be ignored.
   */
  const isDeciding = ref(false)

  /**
   * The follow-up question that is shown. Follow-up questions are asked strictly in order: if the next one doesn't fit
   * the answer, the others aren't asked either.
   */
  const followUp = computed(() => {
    if (isDeciding.value) return
    const question = place.value?.question
    const next = question?.dependentQuestions[props.dependentQuestionCounter]
    return question && next?.activateOn === String(answerOf(question)) ? next : undefined
  })

  const scope = getCurrentScope()!

  /**
   * Saves an answer. If that fails, the page shows the previous answer again, since an unsaved answer doesn't count in
   * the result.
   */
  const save = (question: ScaleQuestion, value: ScaleAnswer, moreFollow: boolean, next?: () => void) =>
    props.saving.send(async () => {
      const before = answerOf(question)
      const counter = props.dependentQuestionCounter
      commit('assessment/updateScaleAnswers', { [question.id]: value })
      try {
        keepRespondent(
          await dispatch('assessment/postAnswer', {
            questionID: question.id,
            userId: props.userId,
            scaleID: sections.value[0]!.scaleId,
            value,
            finished: !questionAt(sections.value, props.page + 1) && !moreFollow,
            forceNew: !props.userId,
            param: props.scaleParam ?? '',
          }),
        )
      } catch (error) {
        // Restores the previous answer, unless the user has restarted the test meanwhile.
        if (answerOf(question) === value) commit('assessment/updateScaleAnswers', { [question.id]: before })
        throw error
      }
      await shortly()
      // Opens the next question, unless the user has gone back meanwhile.
      if (scope.active && props.dependentQuestionCounter === counter) next?.()
    })

  /**
   * Keeps the respondent's id. Visitors' ids are stored, so that their results can be added to their account when they
   * log in.
   */
  function keepRespondent(userId: number | string): void {
    if (!userId || userId === props.userId) return
    emit('userId', userId)
    if (getters['userInfo/isLoggedIn']) return
    const held = getSessionStorage().getJson<unknown[]>('respondentIds') ?? []
    getSessionStorage().setItem('respondentIds', JSON.stringify([...held, userId]))
  }

  function turnPage(): void {
    emit('changeDependentQuestionCounter', 0)
    emit('questionSaved')
  }

  /** Saves the answer to the main question. The next page opens afterwards, unless there are follow-up questions. */
  async function answer(question: ScaleQuestion, value: ScaleAnswer) {
    if (props.saving.isSending) return
    isDeciding.value = true
    await save(question, value, hasMoreFollowUps(), question.dependentQuestions.length ? undefined : turnPage)
    isDeciding.value = false
  }

  function answerFollowUp(question: ScaleQuestion, value: ScaleAnswer) {
    const moreFollow = hasMoreFollowUps()
    const goOn = () => emit('changeDependentQuestionCounter', props.dependentQuestionCounter + 1)
    return save(question, value, moreFollow, moreFollow ? goOn : turnPage)
  }

  const leave = (question: ScaleQuestion) => save(question, answerOf(question)!, false, turnPage)

  return { place, answerOf, followUp, isDeciding, answer, answerFollowUp, leave }
}
