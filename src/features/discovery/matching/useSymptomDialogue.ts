import { reactive, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { createLatest } from '@/core/requests/latestReply'
import { tellFailure } from '@/core/notices/tellFailure'
import { slugify } from '@/core/formats/text'
import { shownProduct, type ShownProduct } from '@/design-system/marketing/product'
import { useStore } from '@/store'
import type { SymptomMatch } from '@/types/matching'
import { isLimitReached, tellLimit, tellMatchFailure } from './matchingNotices'
import { restartDialogue, returnToLastQuestion } from './matchingRequests'
import type { Questionnaire } from './useQuestionnaire'

export type SymptomDialogue = ReturnType<typeof useSymptomDialogue>

/**
 * The questions about a medical symptom. The back end asks them one at a time and names a condition at the end. The app
 * then suggests a product that helps.
 */
export function useSymptomDialogue(questionnaire: Questionnaire) {
  const { fields, questions, isLoggedIn, loadQuestions, findMatch } = questionnaire
  const { commit, dispatch } = useStore()
  const { t } = useI18n()
  const latest = createLatest()

  const hasEnded = ref(false)
  const search = ref<'running' | 'done' | 'failed'>('running')
  const condition = ref<SymptomMatch['condition']>()
  const products = ref<ShownProduct[]>([])

  type Change = { newSymptomSelected?: true; back?: true; reset?: true }
  const changeQuestions = (change: Change) =>
    commit('automatedMatching/updateQuestions', { symptomMatching: true, ...change })

  /** Called when the client enters a new symptom. Removes the questions and answers about the previous one. */
  function begin(): void {
    changeQuestions({ newSymptomSelected: true })
    const asked = questions.value.map(({ code }) => code)
    fields.answers = Object.fromEntries(
      Object.entries(fields.answers).filter(([code]) => asked.includes(code)),
    )
  }

  /** Returns false when there are no more questions. */
  async function askNext(): Promise<boolean> {
    const next = await loadQuestions(true).catch((error) => {
      if (isLimitReached(error)) tellLimit()
      throw error
    })
    if (next.length) return true
    hasEnded.value = true
    return false
  }

  // Visitors get the result only after a login. They can log in without leaving this page, so this watches the login,
  // too.
  watch(
    () => hasEnded.value && isLoggedIn.value,
    (isReady) => isReady && void findCondition(),
  )

  async function findCondition(): Promise<void> {
    const isWanted = latest.ask()
    search.value = 'running'
    products.value = []
    try {
      const match = await findMatch<SymptomMatch>()
      if (!isWanted()) return
      // An empty reply also means that no condition fits.
      condition.value = (match || {}).condition ?? { id: 'NF' }
      const found = await findProducts()
      if (!isWanted()) return
      products.value = found
      search.value = 'done'
    } catch (error) {
      if (!isWanted()) return
      // Trying again wouldn't help a client who has reached the limit of matches.
      search.value = isLimitReached(error) ? 'done' : 'failed'
      tellMatchFailure(error)
    }
  }

  async function findProducts(): Promise<ShownProduct[]> {
    const { id, categories } = condition.value ?? {}
    const tag = id === 'NF' ? t('symptomMatching.resultDetails.defaultProductTag') : categories?.[0]
    if (!tag) return []
    const question = { tagSlug: slugify(tag), page: 1, count: 1 }
    const found = (await dispatch('pemixProducts/getProductForTag', question))?.products ?? []
    return found.map(shownProduct)
  }

  async function goBack(): Promise<void> {
    await returnToLastQuestion()
    changeQuestions({ back: true })
  }

  async function restart(): Promise<void> {
    try {
      await restartDialogue()
    } catch (error) {
      return tellFailure(error)
    }
    condition.value = undefined
    if (!hasEnded.value) return
    changeQuestions({ reset: true })
    hasEnded.value = false
    fields.page = 2
  }

  return reactive({
    hasEnded,
    search,
    condition,
    products,
    begin,
    askNext,
    findCondition,
    goBack,
    restart,
  })
}
