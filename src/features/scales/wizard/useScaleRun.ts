import { computed, onBeforeUnmount, reactive } from 'vue'
import { useStore } from '@/store'

export type ScaleRun = ReturnType<typeof useScaleRun>

/** One time that somebody answers a test. Page 0 is its first page, the questions count from 1. */
export function useScaleRun() {
  const { state, commit } = useStore()
  const run = reactive({
    page: 0,
    /** Which of the question's follow-up questions is the next. */
    dependentQuestionCounter: 0,
    /** Under which the answers are saved; the reply to the first one names it. */
    userId: '' as number | string,
    /** Seconds spent on the questions. */
    totalTime: 0,
  })

  const questionCount = computed(() =>
    state.assessment.scale.reduce((count, { questions }) => count + questions.length, 0),
  )
  const hasEnded = computed(() => run.page > 0 && run.page > questionCount.value)

  let timer: ReturnType<typeof setInterval> | undefined
  const stopTimer = () => clearInterval(timer)
  onBeforeUnmount(stopTimer)

  function begin(): void {
    turnTo(1)
    stopTimer()
    timer = setInterval(() => run.totalTime++, 1000)
  }

  function turnTo(page: number): void {
    Object.assign(run, { page, dependentQuestionCounter: 0 })
    if (hasEnded.value) stopTimer()
  }

  function turnBack(): void {
    if (run.dependentQuestionCounter) run.dependentQuestionCounter--
    else turnTo(run.page - 1)
  }

  /** To the first page, without answers or results. */
  function reset(totalTime = 0): void {
    stopTimer()
    Object.assign(run, { page: 0, dependentQuestionCounter: 0, userId: '', totalTime })
    commit('assessment/resetScaleAnswers')
    commit('assessment/resetScaleActions')
  }

  return { run, questionCount, hasEnded, begin, turnTo, turnBack, reset }
}
