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

/** A pack of free meetings or of premium access, which specialists can buy from the platform. */
export interface StorePack {
  code: string
  name: string
  description?: string
  /** In RON. */
  price: number
}

/** HTML texts that explain the two kinds of packs. */
export interface StoreContent {
  productHelper: { FreeMeetings: string; PremiumAccess: string }
}
