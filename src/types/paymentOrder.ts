/** An order, as the card page is told of it. */
export interface PaymentOrderDetails {
  /** "PAID_CHAT", "VOUCHER", "PACK" or "PREM"; anything else, or nothing, is an appointment. */
  productType?: string
  /** The code of the voucher or the pack, or the appointment's id. */
  productId: string
  productCurrency?: string
  /** What the card pays. */
  productPrice: number
  /** The provider's client secret for this payment, and its publishable key. */
  paymentProviderOrderId: string
  paymentProviderPublicKey: string
  /** Where a pack's buyer goes afterwards. */
  url?: string
}

/** Free meetings or premium access, as the platform sells them to specialists. */
export interface StorePack {
  code: string
  name: string
  description?: string
  /** In RON. */
  price: number
}

/** What the two kinds of packs are, as markup. */
export interface StoreContent {
  productHelper: { FreeMeetings: string; PremiumAccess: string }
}
