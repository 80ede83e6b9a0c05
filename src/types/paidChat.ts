/** A specialist's paid chat. Clients buy it for a period, such as one week. Each period is a product. */
export interface PaidChat {
  /** Name of the paid chat. */
  type?: string
  products?: PaidChatProduct[]
}

export interface PaidChatProduct {
  /** Code of the product, such as "oneWeek". */
  product: string
  /** Name of the product in the app's language. */
  translation: string
  price?: number
  clientPrice: number
  /** Each reply sets only one of `currency` and `currencyCode`. */
  currency?: string
  currencyCode?: string
  /** Clients can buy the product. */
  status: boolean
}
