/** An order, as the card payment page loads it. */
export interface PaymentOrderDetails {
  /**
   * "PAID_CHAT", "VOUCHER", "PACK" (free meetings) or "PREM" (premium access). Otherwise, the order is for an
   * appointment.
   */
  productType?: string
  /** Code of the voucher or pack, or id of the appointment. */
  productId: string
  productCurrency?: string
  /** The amount to pay by card. */
  productPrice: number
  /** Not an id, but the secret with which the payment provider's card form confirms this payment. */
  paymentProviderOrderId: string
  paymentProviderPublicKey: string
  /** Where the buyer of a pack goes after the payment. */
  url?: string
}

/** A pack that specialists can buy: meetings that are free for their clients, or premium access for some time. */
export interface StorePack {
  code: string
  name: string
  description?: string
  /** In RON. */
  price: number
}

/** HTML texts that explain to specialists what they can buy. */
export interface StoreContent {
  productHelper: { FreeMeetings: string; PremiumAccess: string }
}
