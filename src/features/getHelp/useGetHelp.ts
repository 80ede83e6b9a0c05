import { computed, onBeforeUnmount, onMounted, reactive, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { formatString } from '@/core/formats/text'
import { useWsObj } from '@/core/messageSocket'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { hint } from '@/core/notices/hint'
import { notify, type Dismiss } from '@/core/notices/notify'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { hadNoReply } from '@/core/requests/transport'
import { useSending } from '@/core/requests/useRequest'
import { useBusEvent } from '@/core/useBusEvent'
import { offerToResume, RESUMABLE_FOR, useHistoryBack } from '@/features/wizard'
import { useStore } from '@/store'
import type { ProactiveSearchProgress, ProactiveSearchStats } from '@/types/helpRequest'
import { deleteProgress, getProgress, postStartProactiveSearch, proSearchInfo } from './helpRequests'
import { useEmailCheck } from './useEmailCheck'
import { useHelpChoices } from './useHelpChoices'
import { MESSAGE_PAGE, totalPages, useHelpDraft } from './useHelpDraft'
import { useSearchStats } from './useSearchStats'

/** From the first question to the running request; a visitor's request waits for the login. */
export function useGetHelp() {
  const { t } = useI18n()
  const { getters } = useStore()
  const socket = useWsObj()
  const anonymous = !getters['userInfo/isLoggedIn']

  const draft = useHelpDraft()
  const { page, searchObj, isHeld, hold } = draft
  const choices = useHelpChoices(draft)
  const search = useSearchStats()
  const { email, checkEmail, isValidated } = useEmailCheck()
  const sending = useSending()
  const questionMinLength = ref(10)
  let isShown = true
  let closeOffer: Dismiss | undefined

  async function open(): Promise<void> {
    choices.loadShownList()
    if (!anonymous) {
      checkEmail()
      socket.addCallBack('proactiveSearchUpdates', ({ type, data }) => {
        if (type === 'proactiveSearchUpdates') search.proactiveSearchUpdates(data as ProactiveSearchStats)
      })
    }
    const [saved, isRunning] = await Promise.all([getProgress(), anonymous || loadSearchInfo()])
    if (!isShown || !saved || page.value > 1) return
    if (String(saved.pageQs) !== '6') return resume(saved)

    hold(saved.progressQs)
    if (anonymous) return
    draft.restore(saved)
    if (isRunning === false) await startProactiveSearch()
    else page.value = MESSAGE_PAGE
  }

  /** Tells whether a request is running; nothing when that couldn't be found out. */
  async function loadSearchInfo(): Promise<boolean | undefined> {
    const info = await proSearchInfo().catch(tellFailure)
    if (!info) return undefined
    const { levelOneHours, levelTwoHours, proactiveSearchInfo: running } = info
    questionMinLength.value = info.questionMinLength
    Object.assign(search.stats, { levelOneHours, levelTwoHours })
    if (!running) return false
    choices.dropChoice()
    search.run(running)
    page.value = totalPages
    return true
  }

  /** What happened while the phone slept or had no network is never told again. */
  async function catchUp(): Promise<void> {
    if (search.stats.state !== 'running') return
    if ((await loadSearchInfo()) === false) search.finishProactiveSearch()
  }

  function resume(saved: ProactiveSearchProgress): void {
    const savedPage = Number(saved.pageQs)
    const canResume = savedPage > 1 && savedPage <= MESSAGE_PAGE
    if (canResume && Date.now() - Number(saved.timestamp) >= RESUMABLE_FOR) return draft.reset()
    // Unless the first question has been answered meanwhile.
    if (!searchObj.languageID) draft.restore(saved)
    if (!canResume) return

    const goOn = () => {
      draft.restore(saved)
      page.value = savedPage
    }
    closeOffer = offerToResume(t('customer.matching.progressInfoQs'), goOn, () => {
      draft.reset()
      deleteProgress()
    })
  }

  const startProactiveSearch = () =>
    sending.send(async () => {
      if (anonymous) {
        // The new request takes the place of one that waited.
        hold(null)
        page.value = totalPages
      } else if (!(await isValidated())) page.value = MESSAGE_PAGE
      else if (isHeld.value || (searchObj.message ?? '').length >= questionMinLength.value) await start()
      else
        notify.info({
          text: formatString(t('customer.proactiveSearch.messageLengthBody'), questionMinLength.value),
        })
    })

  async function start(): Promise<void> {
    search.clear()
    page.value = totalPages
    try {
      const { reached, totalMinutes } = await postStartProactiveSearch({ ...searchObj })
      if (!reached) return search.finishProactiveSearch()
      search.run({ reached, secondsLeft: totalMinutes * 60 })
      deleteProgress()
    } catch (error) {
      if (hadNoReply(error) && (await loadSearchInfo())) {
        dismissRequestFailure()
        return deleteProgress()
      }
      page.value = MESSAGE_PAGE
      throw error
    } finally {
      hold(null)
    }
  }

  async function checkAndSend(): Promise<void> {
    if (sending.isSending.value) return
    checkEmail()
    await startProactiveSearch()
  }

  /** The client says that the address is validated now. */
  async function regenerated(): Promise<void> {
    await checkAndSend()
    // The page stays as it is, so the button would seem dead.
    if (email.value === 'unvalidated' && !sending.isSending.value)
      hint.info({ text: t('bookingWizard.validateEmailAddress', { email: getters['userInfo/userEmail'] }) })
  }

  /** A request that waited goes out once the check has passed; any other waits for its button. */
  const retryEmailCheck = () => void (isHeld.value ? checkAndSend() : checkEmail())

  function goBack(): boolean {
    if (page.value === 1) return false
    choices.dropChoice()
    // Whoever changes the request sends it by hand.
    if (!anonymous) hold(null)
    page.value--
    return true
  }

  watch(page, () => {
    closeOffer?.()
    // A saved last page reads as a visitor's request, and would be sent again.
    if (!isHeld.value && (anonymous || page.value < totalPages)) draft.save()
  })
  if (anonymous) useHistoryBack(goBack)
  useBusEvent('messageWebsocketReconnected', catchUp)
  onMounted(open)
  useUnsavedWords(draft.hasUnsavedWords, { onlyPage: true })
  onBeforeUnmount(() => {
    if (draft.hasUnsavedWords()) draft.save()
    isShown = false
    closeOffer?.()
  })

  return reactive({
    anonymous,
    page,
    searchObj,
    domainAreaCode: draft.domainAreaCode,
    questionMinLength,
    email,
    ...choices,
    stats: search.stats,
    isSending: sending.isSending,
    startProactiveSearch,
    regenerated,
    retryEmailCheck,
    goBack,
    startOver: draft.reset,
    showsStats: computed(() => !anonymous && page.value === totalPages),
  })
}

export type GetHelp = ReturnType<typeof useGetHelp>
