import { computed, ref } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import type { Turn, useSteps } from '@/features/wizard'
import { useStore } from '@/store'
import { isLimitReached, tellLimit, tellServerError } from './matchingNotices'
import type { Questionnaire } from './useQuestionnaire'

/** The pages before the questions, where the client chooses a language, an area and a domain. */
export function useFieldChoices(questionnaire: Questionnaire, { take }: ReturnType<typeof useSteps>) {
  const { getters } = useStore()
  const { fields, loadLanguages, loadAreas, loadDomains, loadQuestions } = questionnaire

  const domains = computed(() =>
    getters['proactiveSearch/domainsByDomainAreaCode'](fields.domainAreaCode ?? ''),
  )

  /** True if the languages couldn't be loaded, so that the questionnaire can't start. */
  const languagesFailed = ref(false)
  async function openLanguages(): Promise<void> {
    languagesFailed.value = false
    languagesFailed.value = !(await loadLanguages())
  }

  const chooseLanguage = (code: string) =>
    take(async () => {
      fields.languageCode = code
      return (await loadAreas()) ? 1 : 0
    })

  const chooseArea = (code: string) =>
    take(async () => {
      fields.domainAreaCode = code
      const areLoaded = await loadDomains()
      if (code !== 'MEDICAL') return areLoaded ? 1 : 0
      return openDomain('MEDICAL')
    })

  const chooseDomain = (code: string) => take(() => openDomain(code))

  async function openDomain(code: string): Promise<Turn> {
    const domain = domains.value.find((candidate) => candidate.code === code)
    if (!domain) return 0
    fields.domainId = domain.id
    return (await hasQuestions()) ? 1 : -1
  }

  /**
   * Loads the questions about the chosen domain, such as "Nutrition". If there are none, tells the user and returns
   * false.
   */
  async function hasQuestions(): Promise<boolean> {
    try {
      const { length } = await loadQuestions()
      if (!length) tellServerError()
      return length > 0
    } catch (error) {
      if (isLimitReached(error)) tellLimit()
      else tellFailure(error)
      return false
    }
  }

  return {
    languages: computed(() => getters['proactiveSearch/languages']),
    areas: computed(() => getters['proactiveSearch/domainAreas']),
    domains,
    languagesFailed,
    openLanguages,
    chooseLanguage,
    chooseArea,
    chooseDomain,
    hasQuestions,
  }
}
