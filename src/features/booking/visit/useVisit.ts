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
  lastOpenOrder,
  placedOrder,
  showMissedOutcome,
} from '@/features/payment'
import { useStore } from '@/store'
import { purchaseOf } from './purchase'
import { storePurchase, loadOffer, loadOrdered, refusalOf } from './purchaseDetails'
import { useChoice } from './useChoice'
import { useOutcome } from './useOutcome'
import { useSuccessReport } from './useSuccessReport'

/**
 * A visit to the booking page. It loads the purchase that the route names, follows changes of the route, and shows the
 * outcome when the client returns from a payment.
 */
function createVisit() {
  const { t } = useI18n()
  const route = useRoute()
  const router = useRouter()
  const store = useStore()
  const { booking } = store.state
  const { forget: forgetOutcome, verify, ...outcome } = useOutcome()
  const reportSuccess = useSuccessReport()
  // Used to ignore outdated replies. Example: while a meeting loads, the client chooses another meeting.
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
    storePurchase(store, purchase.value)
    choice.day.value = ''
    // If an earlier order isn't paid yet, the booking form starts with the credits of that order.
    store.commit('booking/setLastGood', lastOpenOrder(route.path)?.[1].credits ?? {})
    forgetOutcome()
    dismissPaymentNotices()
    if (isPaymentReturn(route.fullPath)) void settleReturn()
    // The success page of a free booking was reloaded. There is no order to verify, so the home page opens, with the
    // client's next meetings.
    else if (route.query.context === 'success') replacePage('/customer')
    else void openForm()
  }

  async function openForm(): Promise<void> {
    const isWanted = latest.ask()
    status.value = 'loading'
    const hasOutcome = await showMissedOutcome(router, { isLooking: true }).catch(logFailure)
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

  /** Loads all data of the page. Returns the errors of the requests that failed. */
  async function loadAll(): Promise<unknown[]> {
    const { kind, specialistUrl } = purchase.value
    const session = store.dispatch('userInfo/getIsLoggedIn')
    const loadDetails = outcome.context.value === 'setup' ? loadOffer : loadOrdered
    // If a request fails, the others still finish. One of them loads the clinic's name for the error message.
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
    // The booking has worked, even if its details can't be loaded.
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

  /** Opens the booking form again, with another payment type selected. The appointment stays reserved. */
  async function tryAgain(paymentType: 'Card' | 'DirectTransfer'): Promise<void> {
    const { appId, bookingPageDetails } = booking
    const { credits = {} } = placedOrder(bookingPageDetails.orderID) ?? {}
    await router.replace(route.path)
    begin()
    store.commit('booking/setAppId', appId)
    store.commit('booking/setSelectedPaymentType', paymentType)
    // The saved card may be the one that was declined, or one that the client didn't want to use.
    if (bookingPageDetails.context === 'failed') store.commit('booking/updateCardSelection', 'useAnotherCard')
    store.commit('booking/setLastGood', credits)
  }

  function showFreeSuccess(subtitle = ''): void {
    outcome.show('success', { subtitle })
    reportSuccess(purchase.value)
  }

  function goBackOrToProfile(): void {
    const profile = { name: 'specProfile', params: { pemixUrl: purchase.value.specialistUrl } }
    // A client who came through a link from outside has no page to go back to.
    if (outcome.isBooked.value || !router.options.history.state.back) void router.push(profile)
    else router.back()
  }

  watch([() => route.path, () => route.fullPath], ([path, address], [lastPath]) => {
    const isReturn = isPaymentReturn(address)
    const isChoosing = status.value === 'loaded' && outcome.context.value === 'setup' && !isReturn
    if (path === lastPath) {
      if (isReturn && !outcome.isBooked.value) void settleReturn()
    } else if (isChoosing) {
      storePurchase(store, purchase.value)
      void choice.loadChoice()
    } else begin()
  })

  // A visitor can log in without leaving the page. The page is then loaded again, because prices and details may
  // differ.
  watch(
    () => store.state.userInfo.isLoggedIn,
    (isLoggedIn, wasLoggedIn) => {
      if (!isLoggedIn || wasLoggedIn !== false) return
      if (outcome.context.value === 'setup') void openForm()
      else begin()
    },
  )

  // If the loaded details name another specialist than the URL, the URL is corrected.
  watch(
    () => booking.bookingAppDetails.providerUrl || booking.paidChatDetails.providerUrl,
    (specialistUrl) => {
      const isMisnamed = specialistUrl && specialistUrl !== purchase.value.specialistUrl
      if (isMisnamed && outcome.context.value === 'setup') void router.replace({ params: { specialistUrl } })
    },
  )

  onUnmounted(() => {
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

/** Returns the state and the functions that all parts of the booking page share. */
export const useVisit = () => inject(visitKey)!
