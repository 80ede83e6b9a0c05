import type { Router } from 'vue-router'
import { getStore } from '@/core/sharedInstances'
import { goToReturn } from './goToReturn'
import { markUnpaid, lastOpenOrder } from './placedOrders'
import { failureOf } from './verifyPaymentReturn'

/**
 * Shows the outcome of an earlier payment from which the user hasn't returned, for example because the window was
 * closed. Resolves with false if there is no such payment, or if the back end says that it isn't paid.
 * `isLooking` means that the user has only opened the form. If the back end can't be reached then, nothing is shown,
 * because the payment is checked again before the user can pay again.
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
