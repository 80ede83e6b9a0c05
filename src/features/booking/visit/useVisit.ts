import { format } from 'quasar'
import { computed, inject, onUnmounted, provide, reactive, ref, watch, type InjectionKey } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute, useRouter } from 'vue-router'
import { replacePage } from '@/core/navigation/navigation'
import { hint } from '@/core/notices/hint'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadStatus } from '@/core/requests/useLoad'
import {
  dismissPaymentNotices,
  isPaymentReturn,
  orderWithoutReturn,
  placedOrder,
  showLostReturn,
} from '@/features/payment'
import { useStore } from '@/store'
import { purchaseOf } from './purchase'
import { adoptPurchase, loadOffer, loadOrdered, refusalOf } from './purchaseDetails'
import { useChoice } from './useChoice'
import { useOutcome } from './useOutcome'
import { useSuccessReport } from './useSuccessReport'

/** One visit of the booking page: it loads what the route names, follows the route, and takes a payment's return. */
function createVisit() {
  const { t } = useI18n()
  const route = useRoute()
  const router = useRouter()
  const store = useStore()
  const { booking } = store.state
  const { forget: forgetOutcome, verify, ...outcome } = useOutcome()
  const reportSuccess = useSuccessReport()
  // One question for all: whatever begins drops what was under way.
  const latest = createLatest()

  const purchase = computed(() => purchaseOf(route.params))
  const status = ref<LoadStatus>('loading')

  const clinicName = computed(() => format.capitalize(booking.bookingSpecialistDetails.clinic ?? ''))
  const isCompanyBenefit = computed(
    () => !!booking.bookingAppDetails.free && booking.bookingAppDetails.isFreeReason === 'companyBenefits',
  )
  const { acceptChoice, refuseChoice, ...choice } = useChoice(purchase, clinicName, latest)

  function begin(): void {
    store.commit('booking/resetState', { t })
    adoptPurchase(store, purchase.value)
    // Back from the website's payment page loads the form anew.
    store.commit('booking/setLastGood', orderWithoutReturn(route.path)?.[1].credits ?? {})
    forgetOutcome()
    dismissPaymentNotices()
    if (isPaymentReturn(route.fullPath)) void settleReturn()
    // A free booking's success, loaded again: there is no order to verify, and the home shows the meeting.
    else if (route.query.context === 'success') replacePage('/customer')
    else void openForm()
  }

  async function openForm(): Promise<void> {
    const isWanted = latest.ask()
    status.value = 'loading'
    const hasOutcome = await showLostReturn(router, { isLooking: true }).catch(logFailure)
    if (isWanted() && !hasOutcome) await load()
  }

  async function settleReturn(): Promise<void> {
    const isWanted = latest.ask()
    status.value = 'loading'
    await verify(isWanted)
    if (!isWanted()) return
    if (outcome.isUndecided.value) status.value = 'loaded'
    else await load()
  }

  async function load(): Promise<void> {
    const isWanted = latest.ask()
    status.value = 'loading'
    dismissRequestFailure()
    const failures = await loadAll()
    if (!isWanted()) return

    failures.forEach(logFailure)
    acceptChoice()
    status.value = failures.length ? statusAfter(failures) : 'loaded'
    if (outcome.context.value === 'success') reportSuccess(purchase.value)
  }

  /** Side by side, and to the end: a refusal's text needs the specialist's clinic. */
  async function loadAll(): Promise<unknown[]> {
    const { kind, specialistUrl } = purchase.value
    const session = store.dispatch('userInfo/getIsLoggedIn')
    const loadDetails = outcome.context.value === 'setup' ? loadOffer : loadOrdered
    const results = await Promise.allSettled([
      session.then(() => loadDetails(store, purchase.value)),
      session.then<unknown>((isLoggedIn) => isLoggedIn && store.dispatch('booking/bookingClientDetails')),
      kind === 'voucher'
        ? store.dispatch('booking/getVouchersList')
        : store.dispatch('booking/bookingSpecialistDetails', specialistUrl),
    ])
    return results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : []))
  }

  function statusAfter([failure]: unknown[]): LoadStatus {
    // What is paid stays paid, however little else is known.
    if (outcome.isBooked.value) return 'loaded'
    const refusal = refusalOf(failure, clinicName.value)
    if (!refusal) return outcome.context.value === 'setup' ? 'failed' : 'loaded'
    dismissRequestFailure()
    if (purchase.value.kind !== 'meeting') {
      refuseChoice(refusal.text)
      return 'loaded'
    }
    if (purchase.value.slotStart && refusal.text) hint.notice({ text: refusal.text })
    outcome.show('failed', {
      title: t('bookingWizardV2.meetingUnavailableTitle'),
      subtitle: refusal.text,
      appointmentWithIssues: true,
      failedReason: refusal.isForSubscribers ? 'SUB_ONLY' : '',
    })
    return 'loaded'
  }

  /** Back to the form of the same booking, which goes on with the appointment that it holds. */
  async function tryAgain(paymentType: 'Card' | 'DirectTransfer'): Promise<void> {
    const { appId, bookingPageDetails } = booking
    const { credits = {} } = placedOrder(bookingPageDetails.orderID) ?? {}
    await router.replace(route.path)
    begin()
    store.commit('booking/setAppId', appId)
    store.commit('booking/setSelectedPaymentType', paymentType)
    store.commit('booking/setLastGood', credits)
  }

  function showFreeSuccess(subtitle = ''): void {
    outcome.show('success', { subtitle })
    reportSuccess(purchase.value)
  }

  function goBackOrToProfile(): void {
    const profile = { name: 'specProfile', params: { pemixUrl: purchase.value.specialistUrl } }
    // A link from outside has no page before it.
    if (outcome.isBooked.value || !router.options.history.state.back) void router.push(profile)
    else router.back()
  }

  watch([() => route.path, () => route.fullPath], ([path, address], [lastPath]) => {
    const isReturn = isPaymentReturn(address)
    const isChoosing = status.value === 'loaded' && outcome.context.value === 'setup' && !isReturn
    if (path === lastPath) {
      if (isReturn && !outcome.isBooked.value) void settleReturn()
    } else if (isChoosing) {
      adoptPurchase(store, purchase.value)
      void choice.loadChoice()
    } else begin()
  })

  // A visitor signs in beside the page, and sees the own prices and details of what is chosen.
  watch(
    () => store.state.userInfo.isLoggedIn,
    (isLoggedIn, wasLoggedIn) => {
      if (!isLoggedIn || wasLoggedIn !== false) return
      if (outcome.context.value === 'setup') void openForm()
      else begin()
    },
  )

  // An address can pair one specialist's name with what another one sells; the page names the seller.
  watch(
    () => booking.bookingAppDetails.providerUrl || booking.paidChatDetails.providerUrl,
    (specialistUrl) => {
      const isMisnamed = specialistUrl && specialistUrl !== purchase.value.specialistUrl
      if (isMisnamed && outcome.context.value === 'setup') void router.replace({ params: { specialistUrl } })
    },
  )

  onUnmounted(() => {
    latest.forget()
    hint.clear()
    dismissPaymentNotices()
  })
  begin()

  const actions = { load, settleReturn, tryAgain, showFreeSuccess, goBackOrToProfile }
  return reactive({ purchase, status, clinicName, isCompanyBenefit, ...choice, ...outcome, ...actions })
}

type Visit = ReturnType<typeof createVisit>
const visitKey: InjectionKey<Visit> = Symbol('booking visit')

export function provideVisit(): Visit {
  const visit = createVisit()
  provide(visitKey, visit)
  return visit
}

/** For the page's sections. */
export const useVisit = () => inject(visitKey)!
