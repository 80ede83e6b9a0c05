import { computed, nextTick, ref } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { useSending } from '@/core/requests/useSending'
import type { NpsQuestion } from '@/types/survey'
import { dismissNps, getNpsQuestion, saveNpsAnswer } from './surveyRequests'

export interface SurveyStep extends NpsQuestion {
  answer: number | string | null
}

/** Shows a survey's questions one by one. After each answer, the back end decides on the next question. */
export function useSurvey(uuid: string, firstQuestion: NpsQuestion, firstScore: number | null) {
  const toStep = (question: NpsQuestion): SurveyStep => ({
    ...question,
    answer: question.questionCode === 'SCORE' ? firstScore : null,
  })
  const steps = ref([toStep(firstQuestion)])
  const current = ref(0)
  const { isSending: isBusy, send: attempt } = useSending()

  const step = computed(() => steps.value[current.value])
  const canSend = computed(() => !isBusy.value && !!step.value?.answer)

  /** Whether the current answer was already sent. It may have been saved, even if the request seemed to fail. */
  let wasSent = false

  const isStillAsked = async (code: NpsQuestion['questionCode']) => {
    const { questionCode, finished } = await getNpsQuestion(uuid)
    return questionCode === code && !finished
  }

  const send = () =>
    attempt(async () => {
      const { questionCode, answer } = step.value ?? {}
      if (!questionCode || !answer) return
      if (!wasSent || (await isStillAsked(questionCode))) {
        wasSent = true
        await saveNpsAnswer({ uuid, questionCode, answer })
      }
      steps.value.push(toStep(await getNpsQuestion(uuid)))
      wasSent = false
      await nextTick()
      current.value = steps.value.length - 1
    })

  /** Closing before the first answer means that the user doesn't want the survey. */
  function leave() {
    if (current.value === 0) dismissNps(uuid).catch(logFailure)
  }

  return { steps, current, isBusy, canSend, send, leave }
}
