import { computed, onBeforeUnmount, reactive, ref, watch, watchSyncEffect } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { CreditEntry } from '@/types/credits'
import { capped, fitted, sumOf, type Amounts } from './credits'
import { usePrice } from './usePrice'

/** The credits that the client uses for this booking. Unmounting the component removes them from the booking. */
export function useCredits() {
  const { state, commit, dispatch } = useStore()
  const price = usePrice()

  const wallet = useLoad(() =>
    dispatch('userCredits/getUserCredits', { priceToPay: price.subtotal, ignorePromise: true }),
  )
  // A voucher that the client adds in the menu changes the balance in the store. Then the credits are loaded again.
  watch(
    () => wallet.status === 'loaded' && state.userCredits.userCredits.credit !== wallet.reply?.credit,
    (isOutdated) => isOutdated && wallet.retry(),
  )
  const credits = computed(() => wallet.reply?.credits.filter(({ value }) => value) ?? [])

  // If the client has tried to pay before, `lastGood` holds the credits of that attempt. The form starts with them.
  const entered = reactive<Amounts>({ ...state.booking.lastGood })
  const ticked = ref(Object.keys(entered).filter((name) => entered[name]))
  const spent = computed(() => {
    const used = credits.value.filter(({ name }) => ticked.value.includes(name))
    return fitted(entered, used, price.subtotal)
  })

  /** Changes the amount of one credit. It can't be above what the other credits leave of the price. */
  function enter(credit: CreditEntry, typed: unknown): void {
    const amounts = { ...spent.value, [credit.name]: 0 }
    amounts[credit.name] = capped(typed, credit, price.subtotal - sumOf(amounts))
    Object.assign(entered, amounts)
  }

  function publish(amounts: Amounts): void {
    commit('booking/setLastGood', amounts)
    commit('booking/updateUsedCredits', sumOf(amounts))
    commit('booking/setCreditEntry', Object.fromEntries(credits.value.map((one) => [one.name, { ...one }])))
  }
  watchSyncEffect(() => publish(spent.value))
  onBeforeUnmount(() => publish({}))

  return reactive({ wallet, credits, ticked, spent, enter })
}
