import { computed, reactive, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useStore } from '@/store'
import type { ProactiveSearchProgress, ProactiveSearchQuery } from '@/types/helpRequest'
import { saveProgress } from './helpRequests'

export const MESSAGE_PAGE = 5
export const totalPages = 6

/** The request that the user is writing. Its progress is saved at the back end. */
export function useHelpDraft() {
  const { locale } = useI18n()
  const { getters, commit } = useStore()

  const blankQuery = (): ProactiveSearchQuery => ({
    languageID: locale.value.toUpperCase(),
    domainID: null,
    specialityIDs: null,
    message: null,
  })
  const page = ref(1)
  const searchObj = reactive<ProactiveSearchQuery>({ ...blankQuery(), languageID: null })
  const domainAreaCode = ref<string | null>(null)
  let savedMessage: string | null = null
  /** True until the user logs in, which can happen at any point of the wizard. */
  const anonymous = ref(!getters['userInfo/isLoggedIn'])

  /** True if a finished request must still be sent, after the login or once the e-mail address is confirmed. */
  const isHeld = computed(() => !!getters['proactiveSearch/anonymousData'])
  const hold = (query: ProactiveSearchQuery | null) => commit('proactiveSearch/setAnonymousData', query)

  function restore({ progressQs, domainAreaCodeQs }: ProactiveSearchProgress): void {
    Object.assign(searchObj, progressQs, { languageID: progressQs.languageID || blankQuery().languageID })
    domainAreaCode.value = domainAreaCodeQs
    savedMessage = progressQs.message
  }

  const hasUnsavedWords = () =>
    (anonymous.value || page.value === MESSAGE_PAGE) && (searchObj.message || null) !== (savedMessage || null)

  /** Saves the progress, but not the message of a visitor. The next person at this browser could read and send it. */
  function save(pageQs = page.value, inBackground = false): void {
    const before = savedMessage
    savedMessage = anonymous.value ? null : searchObj.message
    const progress = {
      timestamp: Date.now(),
      progressQs: { ...searchObj, message: savedMessage },
      pageQs,
      domainAreaCodeQs: domainAreaCode.value,
    }
    saveProgress(progress, inBackground).catch(() => (savedMessage = before))
  }

  function reset(): void {
    const blank = { timestamp: null, progressQs: blankQuery(), pageQs: 1, domainAreaCodeQs: null }
    restore(blank)
    page.value = 1
    hold(null)
    saveProgress(blank).catch(() => {})
  }

  return { anonymous, page, searchObj, domainAreaCode, isHeld, hold, restore, hasUnsavedWords, save, reset }
}

export type HelpDraft = ReturnType<typeof useHelpDraft>
