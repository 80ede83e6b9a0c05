import type { Router } from 'vue-router'
import { getStore } from '@/core/sharedInstances'
import { goToReturn } from './goToReturn'
import { markUnpaid, lastOpenOrder } from './placedOrders'
import { failureOf } from './verifyPaymentReturn'

/**
 * Shows the outcome of an earlier payment if the user hasn't seen it yet. Example: the user has paid, but closed the
 * payment page too early. Resolves with false if there is nothing to show.
 */
export async function showMissedOutcome(
  router: Router,
  { isLooking = false, at = '' } = {},
): Promise<boolean> {
  const { path } = router.currentRoute.value
  const [orderID, { returnAddress }] = lastOpenOrder(at || path) ?? ['', {}]
  if (!returnAddress || !(await getStore().dispatch('userInfo/getIsLoggedIn'))) return false

  const failure = await failureOf(orderID)
  if (router.currentRoute.value.path !== path) return false
  // If the app can't find out whether an earlier order was paid, the booking form opens all the same. The app asks
  // again before the user pays.
  if (isLooking && failure?.code === 'unchecked') return false
  if (failure && !failure.isUndecided) {
    markUnpaid(orderID)
    return false
  }
  await goToReturn(router, returnAddress)
  return true
}
