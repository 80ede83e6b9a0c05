import { computed, reactive, ref } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import type { RatingQuestion } from '@/types/sessionFeedback'
import { getRatingQuestions, sendRating } from './feedbackRequests'

/** The number of questions that is assumed until they are loaded, so that the page numbers can be shown. */
const usualQuestions = 4

/**
 * The dialog has a page for each question, one for a written review and one with thanks. Each answer is sent when the
 * client goes to the next page.
 */
export function useRating(appUuid: string) {
  const questions = ref<RatingQuestion[]>([])
  const load = useLoad(async () => (questions.value = (await getRatingQuestions(appUuid)) || []))
  const { isSending, send } = useSending()

  const observations = ref<string | null>(null)
  const page = ref(1)
  const questionPages = computed(() => (load.status === 'loaded' ? questions.value.length : usualQuestions))
  const totalPages = computed(() => questionPages.value + 2)
  const question = computed(() => questions.value[page.value - 1])
  const stage = computed(() => {
    if (page.value <= questionPages.value) return 'question'
    return page.value < totalPages.value ? 'review' : 'thanks'
  })

  const average = computed(() => {
    const scores = questions.value.flatMap(({ score }) => score || [])
    return scores.length ? scores.reduce((sum, score) => sum + score) / scores.length : undefined
  })

  const next = () =>
    send(async () => {
      const answer = question.value
        ? { id: question.value.id, data: question.value.score || undefined }
        : null
      // The client may have gone back from an unfinished review. It is sent only from its own page.
      const review = (stage.value === 'review' && observations.value) || null
      if (answer || review) await sendRating({ appUuid, score: [answer], observations: review })
      // There is no `answer` if the questions couldn't be loaded. The client then goes straight to the review.
      page.value = stage.value === 'question' && !answer ? questionPages.value + 1 : page.value + 1
    })

  function back() {
    if (!isSending.value) page.value = questions.value.length ? page.value - 1 : 1
  }

  return reactive({ load, page, totalPages, stage, question, observations, average, isSending, next, back })
}
