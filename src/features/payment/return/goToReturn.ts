import type { Router } from 'vue-router'
import { cleanPath } from '@/core/navigation/outsideAddress'
import { isPaymentReturn } from './returnQuery'

/** Leads to the page that verifies a payment, with the return's query as it came. */
export async function goToReturn(router: Router, returnAddress: string): Promise<void> {
  // As a text, which the router leaves as it is: a record's values would be encoded a second time.
  const address = cleanPath(returnAddress)
  const isElsewhere = !address.startsWith(`${router.currentRoute.value.path}?`)
  await (isElsewhere ? router.push(address) : replaceRoute(router, address))
}

/** The outcome takes the form's place, so that Back leaves the page. */
async function replaceRoute(router: Router, address: string): Promise<void> {
  // Unlike `push`, `replace` spells the query anew. It is put back before the page can read it.
  const stop = router.afterEach((to, _, failure) => {
    if (!failure && isPaymentReturn(to.fullPath)) router.options.history.replace(address)
  })
  await router.replace(address).finally(stop)
}
