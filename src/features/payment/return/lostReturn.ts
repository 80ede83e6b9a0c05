import type { Router } from 'vue-router'
import { getStore } from '@/core/sharedInstances'
import { goToReturn } from './goToReturn'
import { markUnpaid, lastOpenOrder } from './placedOrders'
import { failureOf } from './verifyPaymentReturn'

/**
 * Shows the outcome of an earlier payment from which the user hasn't returned, for example because the window was
 * closed. Resolves with false if there is no such payment, or if the back end says that it isn't paid.
 * Set `isLooking` when the user has opened the booking form, but isn't paying yet. If the earlier payment can't be
 * checked then, nothing is shown, because it is checked again before the next payment.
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
  if (isLooking && failure?.code === 'unchecked') return false
  if (failure && !failure.isUndecided) {
    markUnpaid(orderID)
    return false
  }
  await goToReturn(router, returnAddress)
  return true
}
