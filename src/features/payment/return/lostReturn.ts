import type { Router } from 'vue-router'
import { getStore } from '@/core/sharedInstances'
import { goToReturn } from './goToReturn'
import { noteUnpaid, orderWithoutReturn } from './placedOrders'
import { failureOf } from './verifyPaymentReturn'

/**
 * A payment may have gone through although its return never came: the window was closed, the page left, a reply lost.
 * Unless the back end says that it isn't paid, its outcome is shown, and this resolves with true. Who only looks at a
 * form needn't hear that there was no answer: paying asks again.
 */
export async function showLostReturn(router: Router, { isLooking = false, at = '' } = {}): Promise<boolean> {
  const { path } = router.currentRoute.value
  const [orderID, { returnAddress }] = orderWithoutReturn(at || path) ?? ['', {}]
  if (!returnAddress || !(await getStore().dispatch('userInfo/getIsLoggedIn'))) return false

  const failure = await failureOf(orderID)
  if (router.currentRoute.value.path !== path) return false
  if (isLooking && failure?.code === 'unchecked') return false
  if (failure && !failure.isUndecided) {
    noteUnpaid(orderID)
    return false
  }
  await goToReturn(router, returnAddress)
  return true
}
