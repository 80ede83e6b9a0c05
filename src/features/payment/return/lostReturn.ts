import type { Router } from 'vue-router'
import { getStore } from '@/core/sharedInstances'
import { goToReturn } from './goToReturn'
import { markUnpaid, lastOpenOrder } from './placedOrders'
import { failureOf } from './verifyPaymentReturn'

/**
 * Shows the outcome of an earlier payment if the user hasn't seen it yet. Example: the user has paid, but closed the
 * payment page too early. Resolves with false if there is nothing to show. `isLooking` means that the user has only
 * opened the page, and isn't paying yet.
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
  // If the order couldn't be checked, for example without a connection, the booking form still opens. The order is
  // checked again when the user wants to pay.
  if (isLooking && failure?.code === 'unchecked') return false
  if (failure && !failure.isUndecided) {
    markUnpaid(orderID)
    return false
  }
  await goToReturn(router, returnAddress)
  return true
}
