import { ref, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute, useRouter, type RouteLocationRaw } from 'vue-router'
import { hint } from '@/core/notices/hint'
import { logFailure } from '@/core/notices/tellFailure'
import type { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadStatus } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { Purchase } from './purchase'
import { loadOffer, refusalOf } from './purchaseDetails'

/** What the client chooses in the booking form. Every meeting time, paid chat and voucher has its own URL. */
export function useChoice(
  purchase: Readonly<Ref<Purchase>>,
  clinicName: Readonly<Ref<string>>,
  latest: ReturnType<typeof createLatest>,
) {
  const { t } = useI18n()
  const route = useRoute()
  const router = useRouter()
  const store = useStore()

  const choiceStatus = ref<LoadStatus>('loaded')
  /** Why the time, chat or voucher in the URL isn't available. The client can then choose another one. */
  const refusedChoice = ref('')
  /** The day that the client has selected in the calendar, until a time is chosen. Empty otherwise. */
  const day = ref('')
  /** False if the client has changed the meeting's day but not chosen a time yet. Always true for other purchases. */
  const isTimeChosen = ref(true)
  /** False if a voucher is a gift. */
  const buyForMe = ref(router.options.history.state.buyForMe !== false)
  /** The proof of a bank transfer. */
  const proof = ref<File | null>(null)

  async function choose(choice: RouteLocationRaw): Promise<void> {
    const isWanted = latest.ask()
    const { path } = route
    choiceStatus.value = 'loading'
    await router.push(choice).catch(logFailure)
    // When the URL changes, `useVisit` loads the choice. It doesn't change if the client chooses again what has just
    // failed to load.
    if (isWanted() && route.path === path) await loadChoice()
  }

  async function loadChoice(): Promise<void> {
    const isWanted = latest.ask()
    choiceStatus.value = 'loading'
    refusedChoice.value = ''
    hint.clear()
    try {
      await loadOffer(store, purchase.value)
      if (isWanted()) choiceStatus.value = 'loaded'
    } catch (error) {
      logFailure(error)
      if (isWanted()) refuseChoice(refusalOf(error, clinicName.value)?.text)
    }
  }

  function acceptChoice(): void {
    choiceStatus.value = 'loaded'
    refusedChoice.value = ''
  }

  /** An empty `reason` means that the request has failed, not that the choice isn't available. */
  function refuseChoice(reason = ''): void {
    dismissRequestFailure()
    choiceStatus.value = 'failed'
    refusedChoice.value = reason
    if (purchase.value.kind === 'meeting') hint.notice({ text: reason || t('generic.serverError') })
  }

  return {
    choiceStatus,
    refusedChoice,
    day,
    isTimeChosen,
    buyForMe,
    proof,
    choose,
    loadChoice,
    acceptChoice,
    refuseChoice,
  }
}
