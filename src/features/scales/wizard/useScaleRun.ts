import { useInterval } from 'quasar'
import { computed, reactive } from 'vue'
import { useStore } from '@/store'

/** The state of a test that is being taken. Page 0 is the introduction, and the questions start on page 1. */
export function useScaleRun() {
  const { state, commit } = useStore()
  const run = reactive({
    page: 0,
    /** The index of the next follow-up question. */
    dependentQuestionCounter: 0,
    /** The respondent's id, under which answers are saved. It comes with the reply to the first answer. */
    userId: '' as number | string,
    /** Seconds spent on the questions. */
    totalTime: 0,
  })

  const questionCount = computed(() =>
    state.assessment.scale.reduce((count, { questions }) => count + questions.length, 0),
  )
  const hasEnded = computed(() => questionCount.value > 0 && run.page > questionCount.value)

  const { registerInterval, removeInterval } = useInterval()

  function begin(): void {
    turnTo(1)
    registerInterval(() => run.totalTime++, 1000)
  }

  function turnTo(page: number): void {
    Object.assign(run, { page, dependentQuestionCounter: 0 })
    if (hasEnded.value) removeInterval()
  }

  function turnBack(): void {
    if (run.dependentQuestionCounter) run.dependentQuestionCounter--
    else turnTo(run.page - 1)
  }

  /** Returns to the introduction, and deletes the answers. */
  function reset(): void {
    removeInterval()
    Object.assign(run, { page: 0, dependentQuestionCounter: 0, userId: '', totalTime: 0 })
    commit('assessment/resetScaleAnswers')
  }

  return { run, questionCount, hasEnded, begin, turnTo, turnBack, reset }
}
