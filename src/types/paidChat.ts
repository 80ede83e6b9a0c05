/** What a specialist asks for written conversations. */
export interface PaidChat {
  /** The offer's name. */
  type?: string
  products?: PaidChatProduct[]
}

export interface PaidChatProduct {
  /** Its code. */
  product: string
  /** Its name in the app's language. */
  translation: string
  price?: number
  /** What the client pays. */
  clientPrice: number
  /** One of the two is set. */
  currency?: string
  currencyCode?: string
  /** Whether it is offered. */
  status: boolean
}
