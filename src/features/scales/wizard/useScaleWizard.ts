import { computed, nextTick, onBeforeUnmount, onMounted, reactive, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRouter } from 'vue-router'
import { usePemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { setCanonicalPaths } from '@/core/navigation/navigation'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { useSending } from '@/core/requests/useSending'
import { createNps } from '@/features/survey'
import { useStore } from '@/store'
import type { ScaleInfo } from '@/types/scale'
import { writeResultToken } from './resultToken'
import { useBackButton } from './useBackButton'
import { useScaleLoad, type ScaleAddress } from './useScaleLoad'
import { useScaleRun } from './useScaleRun'

/** Leads the user from a test's introduction through its questions to the result. */
export function useScaleWizard(address: ScaleAddress) {
  const store = useStore()
  const { t } = useI18n()
  const router = useRouter()
  const goTo = usePemixRoute()
  const campaigns = usePemixAnalytics()
  const scaleRun = useScaleRun()
  const saving = useSending()
  const { run, hasEnded } = scaleRun
  const { load, haveQuestions } = useScaleLoad(address, scaleRun)
  const hasRun = ref(false)
  useBackButton(address, scaleRun, () => hasRun.value && load.status === 'loaded' && !!load.reply)

  const isLoggedIn = computed(() => store.getters['userInfo/isLoggedIn'])
  const needsLogin = computed(
    () => !!store.state.assessment.scaleInfo.requiresLoginBeforeResults && !isLoggedIn.value,
  )

  const step = computed(() => {
    if (load.status !== 'loaded') return load.status
    if (address.result && !load.reply) return 'noResult'
    if ((address.result || hasEnded.value) && needsLogin.value) return 'login'
    if (address.result) return 'result'
    // The last question is answered, and the result page is about to open.
    if (hasEnded.value) return 'loading'
    return run.page ? 'question' : 'intro'
  })

  // The watcher runs at once instead of in the next tick, because the website's server renders the page as soon as the
  // test is loaded.
  watch(() => load.reply, tellOtherLanguages, { flush: 'sync' })
  watch(
    () => load.reply,
    (info) => {
      if (!info || !address.result) return
      createNps('ASSESSMENT', info.code).catch(() => {})
      void campaigns.saveTracking('assessment')
    },
  )

  function tellOtherLanguages(info?: ScaleInfo): void {
    // `info.canonical` names the test's first page in each language. Result pages and campaign pages have other URLs,
    // so they don't use it.
    if (!info || address.result || address.isCampaign) return
    const paths = Object.entries(info.canonical ?? {})
      .filter(([, slug]) => slug)
      .map(([locale, slug]) => [locale, `/${t('urls.tests', {}, { locale })}/${slug}`])
    setCanonicalPaths(store, Object.fromEntries(paths))
  }

  async function start(): Promise<void> {
    if (!(await haveQuestions())) return
    hasRun.value = true
    scaleRun.begin()
  }

  const withResult = (result?: string) => ({ ...router.currentRoute.value.params, result })

  watch([hasEnded, needsLogin], () => {
    if (!hasEnded.value || address.result || needsLogin.value) return
    const params = withResult(writeResultToken(run))
    void router.push({ name: address.routeName ?? 'scaleResult', params })
  })

  function restart(): void {
    scaleRun.reset()
    if (address.result) goTo({ name: address.routeName ?? 'scale', params: withResult() })
    window.scrollTo({ top: 0 })
    // The pressed button has disappeared, so the start button in `ScaleHeader` gets the focus.
    void nextTick(() => document.getElementById('start-scale')?.focus())
  }

  // Leaving the page loses the answers, so the user has to confirm it first.
  const answers = () => Object.values(store.state.assessment.scaleAnswers)
  const isHalfWay = () => !hasEnded.value && answers().some((answer) => answer !== undefined)
  const canBeCopied = () => answers().some((answer) => typeof answer === 'string')
  onMounted(() => {
    useUnsavedChanges(isHalfWay, { canBeCopied })
    if (isLoggedIn.value === null) void store.dispatch('userInfo/getIsLoggedIn')
    watch(
      () => !!address.result && load.status === 'loading',
      (isWaiting) => (isWaiting ? loadingOverlay.show(400) : loadingOverlay.hide()),
      { immediate: true },
    )
  })
  onBeforeUnmount(loadingOverlay.hide)

  return reactive({
    run,
    step,
    load,
    saving,
    start,
    restart,
    turnTo: scaleRun.turnTo,
    goBack: scaleRun.turnBack,
  })
}
