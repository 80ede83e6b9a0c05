import { computed, reactive, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadStatus } from '@/core/requests/useLoad'
import { useSteps } from '@/features/wizard'
import { useStore } from '@/store'
import type { HelpDraft } from './useHelpDraft'

/** The list from which the user chooses on each page. The index is the page's number. */
const listOfPage = [undefined, 'languages', 'areas', 'domains', 'topics'] as const
type List = NonNullable<(typeof listOfPage)[number]>

/** The first pages of the wizard, on which the user chooses the language and the topics of a help request. */
export function useHelpChoices({ page, searchObj, domainAreaCode }: HelpDraft) {
  const { locale } = useI18n()
  const { getters, dispatch } = useStore()
  const steps = useSteps(page)

  const requests: Record<List, () => Promise<unknown[] | undefined>> = {
    languages: () => dispatch('proactiveSearch/getLanguages', locale.value),
    areas: () => dispatch('proactiveSearch/getDomainAreas', { lang: locale.value }),
    domains: () => dispatch('proactiveSearch/getDomains', locale.value),
    topics: () => dispatch('proactiveSearch/getDomainSpecialities', searchObj.domainID ?? ''),
  }
  const statuses = reactive(new Map<List | undefined, LoadStatus>())

  async function load(list: List): Promise<boolean> {
    if (statuses.get(list) === 'failed') dismissRequestFailure()
    statuses.set(list, 'loading')
    const isLoaded = !!(await requests[list]())?.length
    statuses.set(list, isLoaded ? 'loaded' : 'failed')
    return isLoaded
  }

  /** Loads the list of the current page if it is missing, for example after resuming on a later page. */
  function loadShownList(): void {
    const list = listOfPage[page.value]
    if (list && (statuses.get(list) ?? 'failed') === 'failed') void load(list)
  }
  watch(page, loadShownList)
  watch(locale, () => {
    statuses.clear()
    loadShownList()
  })

  const ifLoaded = <Entry>(list: List, entries: () => Entry[]) =>
    computed(() => (statuses.get(list) === 'loaded' ? entries() : []))
  const domains = ifLoaded('domains', () =>
    getters['proactiveSearch/domainsByDomainAreaCode'](domainAreaCode.value ?? ''),
  )
  const topics = ifLoaded('topics', () =>
    getters['proactiveSearch/specialities'].map(({ id, name }) => ({ code: String(id), name })),
  )
  /** The chosen topics are kept in the order of the list, whatever the order in which they were chosen. */
  const chosenTopics = computed({
    get: () => (searchObj.specialityIDs ?? []).map(String),
    set(codes) {
      searchObj.specialityIDs = topics.value.flatMap(({ code }) =>
        codes.includes(code) ? [Number(code)] : [],
      )
    },
  })

  const saveLanguage = (code: string) =>
    steps.take(async () => {
      searchObj.languageID = code
      if (!statuses.has('areas')) void load('areas')
      return 1
    })

  const saveDomainArea = (code: string) =>
    steps.take(async () => {
      domainAreaCode.value = code
      if (statuses.get('domains') !== 'loaded' && !(await load('domains'))) return 0
      if (code !== 'MEDICAL') return 1
      return (await openDomain('MEDICAL')) ? 2 : 0
    })

  const saveDomain = (code: string) => steps.take(async () => ((await openDomain(code)) ? 1 : 0))

  async function openDomain(code: string): Promise<boolean> {
    const domain = domains.value.find((candidate) => candidate.code === code)
    if (!domain) return false
    Object.assign(searchObj, { domainID: domain.id, specialityIDs: null })
    return load('topics')
  }

  return {
    languages: ifLoaded('languages', () => getters['proactiveSearch/languages']),
    areas: ifLoaded('areas', () => getters['proactiveSearch/domainAreas']),
    domains,
    topics,
    chosenTopics,
    hasListFailed: computed(() => statuses.get(listOfPage[page.value]) === 'failed'),
    loadShownList,
    saveLanguage,
    saveDomainArea,
    saveDomain,
    saveSpecialities: () => steps.take(async () => 1),
    dropChoice: steps.drop,
  }
}
