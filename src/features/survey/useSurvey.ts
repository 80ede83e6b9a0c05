import { computed, nextTick, ref } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { NpsQuestion } from '@/types/survey'
import { dismissNps, getNpsQuestion, saveNpsAnswer } from './surveyRequests'

export interface SurveyStep extends NpsQuestion {
  answer: number | string | null
}

/** Walks through a survey's questions; the back end decides on the next one after each answer. */
export function useSurvey(uuid: string, firstScore: () => number | null) {
  const steps = ref<SurveyStep[]>([])
  const current = ref(0)
  const isBusy = ref(false)

  const step = computed(() => steps.value[current.value])
  const canSend = computed(() => !isBusy.value && !!step.value?.answer)

  async function addQuestion() {
    const question = await getNpsQuestion(uuid)
    const answer = question.questionCode === 'SCORE' ? firstScore() : null
    steps.value.push({ ...question, answer })
  }

  async function send() {
    const { questionCode, answer } = step.value ?? {}
    if (!questionCode || !answer || isBusy.value) return
    isBusy.value = true
    dismissRequestFailure()
    try {
      await saveNpsAnswer({ uuid, questionCode, answer })
      await addQuestion()
      await nextTick()
      current.value = steps.value.length - 1
    } catch (error) {
      logFailure(error)
    } finally {
      isBusy.value = false
    }
  }

  /** Closing before the first answer means that the user doesn't want the survey. */
  function leave() {
    if (current.value === 0) dismissNps(uuid).catch(logFailure)
  }

  addQuestion().catch(logFailure)
  return { steps, current, isBusy, canSend, send, leave }
}
