import { parseQueryString } from '@/core/query'

const providers = ['mobilpay', 'stripe', 'directtransfer']

/** Whether an address, or its query alone, is one with which a payment comes back. */
export const isPaymentReturn = (address: string) =>
  providers.some((provider) => address.includes(`rediFrom=${provider}`))

/** What the page's address says of a payment. Reading a value throws when its escapes are malformed. */
export function readReturnQuery() {
  const query = parseQueryString()
  return {
    isReturn: providers.includes(String(query.rediFrom)),
    purchase: query.purchase,
    value: (key: string) => (key in query ? decodeURIComponent(String(query[key])) : undefined),
  }
}

export type ReturnQuery = ReturnType<typeof readReturnQuery>
