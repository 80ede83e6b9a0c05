import { computed, nextTick, onMounted, reactive, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRouter } from 'vue-router'
import { setCanonicalPaths } from '@/core/navigation/navigation'
import { useNotFound } from '@/core/navigation/notFound'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { useLoad } from '@/core/requests/useLoad'
import { useHistoryBack } from '@/features/wizard'
import { useStore } from '@/store'
import type { ScaleInfo } from '@/types/scale'
import { writeResultToken } from './resultToken'
import { useOpenScale, type ScaleAddress } from './useOpenScale'
import { useScaleRun } from './useScaleRun'

export interface TestPageProps extends ScaleAddress {
  /** Whether the test was started here before. After a reload, this is false. */
  wasStarted: boolean
}

/** Leads the user from a test's introduction through its questions, and then opens the page of the result. */
export function useTestPage(props: TestPageProps, tellStart: () => void) {
  const store = useStore()
  const { t } = useI18n()
  const router = useRouter()
  const leaveIfMissing = useNotFound()
  const { open, isLoggedIn, needsLogin } = useOpenScale(props)
  const { run, questionCount, hasEnded, begin, turnTo, turnBack, reset } = useScaleRun()

  /**
   * A campaign's landing page doesn't need the questions, so they are loaded when the user starts the test. If she
   * restarts it, they load with the landing page.
   */
  let needsQuestions = !props.isCampaign || props.wasStarted
  const load = useLoad(loadTest, { prefetch: 'vital' })

  async function loadTest(isWanted: () => boolean): Promise<void> {
    try {
      const info = await open(() => needsQuestions && loadQuestions())
      if (isWanted()) tellOtherLanguages(info)
    } catch (error) {
      await leaveIfMissing(error, isWanted)
    }
  }

  async function loadQuestions(): Promise<void> {
    await store.dispatch('assessment/requestScale', { param: props.scaleParam })
    if (!questionCount.value) throw new Error('This test has no questions')
  }

  function tellOtherLanguages({ canonical }: ScaleInfo): void {
    // `canonical` names the test's page in each language. Campaigns have other URLs, so they don't use it.
    if (props.isCampaign) return
    const paths = Object.entries(canonical ?? {})
      .filter(([, slug]) => slug)
      .map(([locale, slug]) => [locale, `/${t('urls.tests', {}, { locale })}/${slug}`])
    setCanonicalPaths(store, Object.fromEntries(paths))
  }

  const step = computed(() => {
    if (load.status !== 'loaded') return load.status
    // After the last question, the page of the result opens, for some tests only after a login.
    if (hasEnded.value) return needsLogin.value ? 'login' : 'loading'
    return run.page ? 'question' : 'intro'
  })

  async function start(): Promise<void> {
    if (!questionCount.value) {
      needsQuestions = true
      await load.retry()
    }
    if (load.status !== 'loaded') return
    tellStart()
    begin()
  }

  watch([hasEnded, needsLogin], () => {
    if (!hasEnded.value || needsLogin.value) return
    void router.push({ name: props.routeName ?? 'scaleResult', params: { result: writeResultToken(run) } })
  })

  function restart(): void {
    reset()
    window.scrollTo({ top: 0 })
    // The pressed button has disappeared, so the start button in `ScaleHeader` gets the focus.
    void nextTick(() => document.getElementById('start-scale')?.focus())
  }

  // The browser's "Back" button leads to the previous question, or from the first question to the list of tests.
  const addEntries = useHistoryBack(() => run.page, goBackInHistory)
  function goBackInHistory(): void {
    if (run.page > 1 && !hasEnded.value) return turnTo(run.page - 1)
    // The list takes the place of the current history entry. If the user chooses to stay in the test, this entry stays,
    // too, and "Back" still leads to the list.
    addEntries()
    void router.replace({ name: 'scaleList' })
  }

  // Leaving the page loses the answers, so the user has to confirm it first.
  const answers = () => Object.values(store.state.assessment.scaleAnswers)
  const isHalfWay = () => !hasEnded.value && answers().some((answer) => answer !== undefined)
  const canBeCopied = () => answers().some((answer) => typeof answer === 'string')
  onMounted(() => useUnsavedChanges(isHalfWay, { canBeCopied }))

  return reactive({ run, step, load, isLoggedIn, start, restart, turnTo, turnBack })
}
