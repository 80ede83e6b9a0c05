import { parseQueryString } from '@/core/query'

const providers = ['mobilpay', 'stripe', 'directtransfer']

/** Whether a payment provider has sent the user back with this URL or query. */
export const isPaymentReturn = (address: string) =>
  providers.some((provider) => address.includes(`rediFrom=${provider}`))

/**
 * Reads the details of a payment from the page's URL. The returned function `value` reads any query parameter, and
 * throws if it isn't encoded correctly.
 */
export function readReturnQuery() {
  // Some payment providers append a query of their own to ours, such as "?orderId=1?orderId=1" or "?orderId=1?". After a
  // successful booking, our own `context=success` follows.
  const query = parseQueryString(window.location.search.replace(/(?!^)\?[^&=]*(=.*|&context=success)?$/, ''))
  return {
    isReturn: providers.includes(String(query.rediFrom)),
    purchase: query.purchase,
    value: (key: string) => (key in query ? decodeURIComponent(String(query[key])) : undefined),
  }
}

export type ReturnQuery = ReturnType<typeof readReturnQuery>
