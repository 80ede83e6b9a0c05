import type { Router } from 'vue-router'
import { cleanPath } from '@/core/navigation/cleanUrl'
import { isPaymentReturn } from './returnQuery'

/** Opens the page that verifies a payment. It gets the query exactly as the payment provider has sent it. */
export async function goToReturn(router: Router, returnAddress: string): Promise<void> {
  // The URL is passed on as a string. In a query object, the router would encode the values a second time.
  const address = cleanPath(returnAddress)
  const isElsewhere = !address.startsWith(`${router.currentRoute.value.path}?`)
  await (isElsewhere ? router.push(address) : replaceRoute(router, address))
}

/** Replaces the current page in the browser's history, so that Back doesn't lead to the booking form again. */
async function replaceRoute(router: Router, address: string): Promise<void> {
  // `router.replace` changes the encoding of the query. So the original URL is restored before the page reads it.
  const stop = router.afterEach((to, _, failure) => {
    if (!failure && isPaymentReturn(to.fullPath)) router.options.history.replace(address)
  })
  await router.replace(address).finally(stop)
}
