import { computed, getCurrentScope, onBeforeUnmount, onMounted, reactive, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { formatString } from '@/core/formats/text'
import { isFresh } from '@/core/isFresh'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { hadNoReply } from '@/core/requests/transport'
import { useSending } from '@/core/requests/useSending'
import { keepFocus } from '@/design-system/controls/keepFocus'
import { useHistoryBack, useResumeOffer, useSaveWhenHidden } from '@/features/wizard'
import { useStore } from '@/store'
import type { ProactiveSearchProgress } from '@/types/helpRequest'
import { deleteProgress, getProgress, postStartProactiveSearch } from './helpRequests'
import { useEmailCheck } from './useEmailCheck'
import { useHelpChoices } from './useHelpChoices'
import { MESSAGE_PAGE, totalPages, useHelpDraft } from './useHelpDraft'
import { useSearchStats } from './useSearchStats'

/**
 * Controls the wizard for a help request, from the first question until the request has ended. Visitors log in on the
 * last page.
 */
export function useGetHelp() {
  const { t } = useI18n()
  const { getters } = useStore()

  const draft = useHelpDraft()
  const { anonymous, page, searchObj, isHeld, hold } = draft
  const choices = useHelpChoices(draft)
  // If a request is already running, the wizard shows how it is going.
  const search = useSearchStats(() => {
    choices.dropChoice()
    page.value = totalPages
  })
  const { stats, questionMinLength } = search
  const { email, checkEmail, isValidated } = useEmailCheck()
  // The message's field replaces the button that has started the check.
  watch(email, keepFocus)
  const sending = useSending()
  const offerToResume = useResumeOffer(() => page.value)
  const scope = getCurrentScope()!

  async function open(): Promise<void> {
    // The store may still hold a help request of an earlier visit. If that must still be sent, it is loaded below.
    hold(null)
    choices.loadShownList()
    const [saved, isRunning] = await Promise.all([
      getProgress(),
      anonymous.value ? undefined : beginAsClient(),
    ])
    if (!scope.active || !saved || page.value > 1) return
    if (saved.timestamp && !isFresh(saved.timestamp)) return draft.reset()
    if (String(saved.pageQs) !== '6') return resume(saved)
    if (anonymous.value) return
    draft.restore(saved)
    await sendFinished(isRunning)
  }

  /**
   * Checks whether the e-mail address is confirmed. Resolves with whether a help request is already running, or with
   * undefined if that is unknown.
   */
  function beginAsClient(): Promise<boolean | undefined> {
    checkEmail()
    return search.follow()
  }

  /** Called when a visitor logs in during the wizard. On the last page, this sends the help request. */
  async function goOnAsClient(): Promise<void> {
    anonymous.value = false
    const isFinished = page.value === totalPages
    // The help request is saved first. If it can't be sent yet, for example because the e-mail address isn't confirmed,
    // it is sent on the next visit.
    if (isFinished) draft.save()
    const isRunning = await beginAsClient()
    if (isFinished && !isRunning && scope.active) await sendFinished(isRunning)
  }
  watch(
    () => anonymous.value && getters['userInfo/isLoggedIn'],
    (hasSignedIn) => hasSignedIn && void goOnAsClient(),
  )

  async function sendFinished(isRunning?: boolean): Promise<void> {
    hold({ ...searchObj })
    // Undefined means that nobody knows whether a help request is running. Sending this one could then start a second.
    if (isRunning === false) await startProactiveSearch()
    else page.value = MESSAGE_PAGE
  }

  function resume(saved: ProactiveSearchProgress): void {
    const savedPage = Number(saved.pageQs)
    const canResume = savedPage > 1 && savedPage <= MESSAGE_PAGE
    // If the user has answered the first question before the saved answers arrived, the new answer stays.
    if (!searchObj.languageID) draft.restore(saved)
    if (!canResume) return

    const goOn = () => {
      draft.restore(saved)
      page.value = savedPage
    }
    offerToResume(t('customer.matching.progressInfoQs'), goOn, () => {
      draft.reset()
      deleteProgress()
    })
  }

  /**
   * Called by the button below the message. The help request is now finished. It is sent as soon as possible, unless
   * the user goes back before.
   */
  function finish(): Promise<void> {
    hold({ ...searchObj })
    return startProactiveSearch()
  }

  const startProactiveSearch = () =>
    sending.send(async () => {
      if (anonymous.value) page.value = totalPages
      else if (!(await isValidated())) page.value = MESSAGE_PAGE
      else if (isHeld.value) await start()
      else if ((searchObj.message ?? '').length < questionMinLength.value)
        notify.info({
          text: formatString(t('customer.proactiveSearch.messageLengthBody'), questionMinLength.value),
        })
    })

  async function start(): Promise<void> {
    search.clear()
    page.value = totalPages
    // If this page closes before the reply, the client is offered to resume the request on the next visit. It isn't sent
    // again by itself, because it may have arrived.
    draft.save(MESSAGE_PAGE)
    try {
      const { reached, totalMinutes } = await postStartProactiveSearch({ ...searchObj })
      if (!reached) return search.finishProactiveSearch()
      search.run({ reached, secondsLeft: totalMinutes * 60 })
      deleteProgress()
    } catch (error) {
      if (hadNoReply(error) && (await search.load())) {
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
    // The link in the confirmation mail opens another tab, which may have sent the finished request meanwhile.
    if (isHeld.value) await sending.send(search.load)
    if (stats.state === 'running') hold(null)
    else await startProactiveSearch()
  }

  /**
   * Called by the button "Continue", which clients click when they have confirmed their e-mail address. If they haven't
   * finished their message, its field appears again.
   */
  async function sendIfConfirmed(): Promise<void> {
    await checkAndSend()
    // Without this notice, "Continue" would seem to do nothing while the e-mail address isn't validated.
    if (email.value === 'unvalidated' && !sending.isSending.value)
      hint.info({ text: t('bookingWizard.validateEmailAddress', { email: getters['userInfo/userEmail'] }) })
  }

  /** Checks the e-mail address again. Then sends the help request, if the client has finished it. */
  const retryEmailCheck = () => void (isHeld.value ? checkAndSend() : checkEmail())

  /** If no specialist was reached, the message stays, because the user is asked to describe the problem better. */
  function startOver(): void {
    const { message } = searchObj
    draft.reset()
    if (!stats.reached) searchObj.message = message
  }

  const showsStats = computed(() => !anonymous.value && page.value === totalPages)

  function goBack(): void {
    choices.dropChoice()
    // Users who go back may want to change a finished help request, so it is no longer sent automatically.
    hold(null)
    page.value--
  }

  watch(page, () => {
    // Saves the progress, except on the last page. A help request saved there is sent automatically on the next visit.
    if (!isHeld.value && page.value < totalPages) draft.save()
    // A visitor's help request is sent after the login. The next visitor at this browser mustn't be offered to resume it.
    else if (anonymous.value) deleteProgress()
  })
  // If the user was signed in when the page opened, Back leaves the wizard. It also skips the entries of pages that she
  // has answered as a visitor, before a login and a reload.
  const wasSignedIn = !anonymous.value
  useHistoryBack(() => (wasSignedIn || showsStats.value ? 0 : page.value - 1), goBack)
  onMounted(open)
  useUnsavedChanges(draft.hasUnsavedWords, { onlyPage: !anonymous.value })
  useSaveWhenHidden(draft.hasUnsavedWords, () => draft.save(page.value, true))
  onBeforeUnmount(() => {
    if (!anonymous.value && draft.hasUnsavedWords()) draft.save()
  })

  return reactive({
    anonymous,
    page,
    searchObj,
    domainAreaCode: draft.domainAreaCode,
    questionMinLength,
    email,
    ...choices,
    stats,
    isSending: sending.isSending,
    finish,
    regenerated: sendIfConfirmed,
    retryEmailCheck,
    goBack,
    startOver,
    showsStats,
  })
}

export type GetHelp = ReturnType<typeof useGetHelp>
