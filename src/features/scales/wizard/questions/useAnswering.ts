import { computed, onBeforeUnmount, ref, type Reactive } from 'vue'
import type { useSending } from '@/core/requests/useSending'
import { getSessionStorage } from '@/core/storage'
import { useStore } from '@/store'
import type { ScaleAnswer, ScaleQuestion } from '@/types/scale'
import { questionAt } from './questionAt'

export interface ScalePageProps {
  page: number
  /** The respondent, once the first answer has made one. */
  userId: number | string
  scaleParam?: string
  isCampaign?: boolean
  /** Which of the question's follow-up questions is the next. */
  dependentQuestionCounter: number
  /** One for the whole run: an answer must not overtake the one that was given before it, on whichever page. */
  saving: Reactive<ReturnType<typeof useSending>>
}

export interface ScalePageEvents {
  (event: 'questionSaved'): void
  (event: 'userId', userId: number | string): void
  (event: 'changeDependentQuestionCounter', counter: number): void
}

/** Lets the eye see what was chosen before the page turns. */
const shortly = () => new Promise((resolve) => setTimeout(resolve, 300))

/** Saves each answer of a page as it is given, and says what comes next. */
export function useAnswering(props: ScalePageProps, emit: ScalePageEvents) {
  const { state, getters, commit, dispatch } = useStore()

  const sections = computed(() => state.assessment.scale)
  const place = computed(() => questionAt(sections.value, props.page))
  const answers = computed(() => state.assessment.scaleAnswers)
  const answerOf = ({ id }: ScaleQuestion) => answers.value[id]

  const hasMoreFollowUps = () =>
    props.dependentQuestionCounter < (place.value?.question.dependentQuestions.length ?? 0) - 1

  /** The question's own answer is on its way; what follows it waits, so that no tap there is lost. */
  const isDeciding = ref(false)

  /** Strictly in their order: when the next one doesn't fit the answer, none does. */
  const followUp = computed(() => {
    if (isDeciding.value) return
    const question = place.value?.question
    const next = question?.dependentQuestions[props.dependentQuestionCounter]
    return question && next?.activateOn === String(answerOf(question)) ? next : undefined
  })

  let isLeft = false
  onBeforeUnmount(() => (isLeft = true))

  /** An answer that couldn't be saved is taken back: it would be missing in the result. */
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
            forceNew: props.page === 1,
            param: props.scaleParam ?? '',
          }),
        )
      } catch (error) {
        // Unless the test has been begun anew.
        if (answerOf(question) === value) commit('assessment/updateScaleAnswers', { [question.id]: before })
        throw error
      }
      await shortly()
      // Whoever has turned back meanwhile stays there.
      if (!isLeft && props.dependentQuestionCounter === counter) next?.()
    })

  /** Visitors' runs are theirs once they log in. */
  function keepRespondent(userId: number | string): void {
    if (!userId || userId === props.userId) return
    emit('userId', userId)
    if (getters['userInfo/isLoggedIn']) return
    const held = JSON.parse(getSessionStorage().getItem('respondentIds') ?? '[]')
    getSessionStorage().setItem('respondentIds', JSON.stringify([...held, userId]))
  }

  function turnPage(): void {
    emit('changeDependentQuestionCounter', 0)
    emit('questionSaved')
  }

  /** A question with follow-up questions stays. */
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
