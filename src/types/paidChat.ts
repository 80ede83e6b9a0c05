/** All paid chats that one specialist offers. */
export interface PaidChat {
  /** Name of the offer. */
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
