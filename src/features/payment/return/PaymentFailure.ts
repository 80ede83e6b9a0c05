interface Details {
  /** "cardExpired", "processing", "unchecked" (the outcome didn't load), or the name of an invalid card field. */
  code?: string
  errorCode?: number | string
}

/** The error for a payment that has failed, or whose outcome isn't known yet. */
export class PaymentFailure extends Error {
  readonly code: Details['code']
  readonly errorCode: Details['errorCode']

  constructor(
    /** Plain text for the user. */
    readonly errorMessage: string,
    readonly orderID: string,
    { code, errorCode }: Details = {},
  ) {
    super(errorMessage)
    this.name = 'PaymentFailure'
    this.code = code
    this.errorCode = errorCode
  }

  /** True if the payment may have succeeded all the same. Offer to check it again, but never to pay again. */
  get isUndecided(): boolean {
    return this.code === 'unchecked' || this.code === 'processing'
  }
}
