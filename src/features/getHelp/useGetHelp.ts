import { computed, onBeforeUnmount, onMounted, reactive, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { formatString } from '@/core/formats/text'
import { isFresh } from '@/core/isFresh'
import { useWsObj } from '@/core/messageSocket'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { hint } from '@/core/notices/hint'
import { notify, type Dismiss } from '@/core/notices/notify'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { hadNoReply } from '@/core/requests/transport'
import { useSending } from '@/core/requests/useSending'
import { useBusEvent } from '@/core/useBusEvent'
import { offerToResume, useHistoryBack } from '@/features/wizard'
import { useStore } from '@/store'
import type { ProactiveSearchProgress, ProactiveSearchStats } from '@/types/helpRequest'
import { deleteProgress, getProgress, postStartProactiveSearch, proSearchInfo } from './helpRequests'
import { useEmailCheck } from './useEmailCheck'
import { useHelpChoices } from './useHelpChoices'
import { MESSAGE_PAGE, totalPages, useHelpDraft } from './useHelpDraft'
import { useSearchStats } from './useSearchStats'

/** From the first question to the running request. A visitor signs in on the last page, and the request goes out. */
export function useGetHelp() {
  const { t } = useI18n()
  const { getters } = useStore()
  const socket = useWsObj()

  const draft = useHelpDraft()
  const { anonymous, page, searchObj, isHeld, hold } = draft
  const choices = useHelpChoices(draft)
  const search = useSearchStats()
  const { email, checkEmail, isValidated } = useEmailCheck()
  const sending = useSending()
  const questionMinLength = ref(10)
  let isShown = true
  let closeOffer: Dismiss | undefined

  async function open(): Promise<void> {
    choices.loadShownList()
    const [saved, isRunning] = await Promise.all([getProgress(), anonymous.value || beginAsClient()])
    if (!isShown || !saved || page.value > 1) return
    if (saved.timestamp && !isFresh(saved.timestamp)) return draft.reset()
    if (String(saved.pageQs) !== '6') return resume(saved)
    if (anonymous.value) return
    draft.restore(saved)
    await sendFinished(isRunning)
  }

  /** Tells whether a request is running, as `loadSearchInfo` does. */
  function beginAsClient(): Promise<boolean | undefined> {
    checkEmail()
    socket.addCallBack('proactiveSearchUpdates', ({ type, data }) => {
      if (type === 'proactiveSearchUpdates') search.proactiveSearchUpdates(data as ProactiveSearchStats)
    })
    return loadSearchInfo()
  }

  /** Whoever signs in beside the questions goes on with them; on the last page her request goes out. */
  async function goOnAsClient(): Promise<void> {
    anonymous.value = false
    const isFinished = page.value === totalPages
    // Should the start fail, the request waits for the next visit.
    if (isFinished) draft.save()
    const isRunning = await beginAsClient()
    if (isFinished && !isRunning && isShown) await sendFinished(isRunning)
  }
  watch(
    () => anonymous.value && getters['userInfo/isLoggedIn'],
    (hasSignedIn) => hasSignedIn && void goOnAsClient(),
  )

  async function sendFinished(isRunning?: boolean): Promise<void> {
    hold({ ...searchObj })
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
      if (anonymous.value) page.value = totalPages
      else if (!(await isValidated())) page.value = MESSAGE_PAGE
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

  const showsStats = computed(() => !anonymous.value && page.value === totalPages)

  function goBack(): boolean {
    if (page.value === 1 || showsStats.value) return false
    choices.dropChoice()
    // Whoever changes the request sends it by hand.
    hold(null)
    page.value--
    return true
  }

  watch(page, () => {
    closeOffer?.()
    // A saved last page reads as a request that is still to be sent.
    if (!isHeld.value && page.value < totalPages) draft.save()
  })
  if (anonymous.value) useHistoryBack(goBack)
  useBusEvent('messageWebsocketReconnected', catchUp)
  onMounted(open)
  useUnsavedWords(draft.hasUnsavedWords, { onlyPage: !anonymous.value })
  onBeforeUnmount(() => {
    if (!anonymous.value && draft.hasUnsavedWords()) draft.save()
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
    showsStats,
  })
}

export type GetHelp = ReturnType<typeof useGetHelp>
