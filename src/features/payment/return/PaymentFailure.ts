interface Details {
  /** "cardExpired", the card form's field that was refused, "unchecked" or "processing". */
  code?: string
  /** The back end's. */
  errorCode?: number | string
}

/** Why a return isn't a success. */
export class PaymentFailure extends Error {
  readonly code: Details['code']
  readonly errorCode: Details['errorCode']

  constructor(
    /** For the user to read; plain text. */
    readonly errorMessage: string,
    readonly orderID: string,
    { code, errorCode }: Details = {},
  ) {
    super(errorMessage)
    this.name = 'PaymentFailure'
    this.code = code
    this.errorCode = errorCode
  }

  /** Nobody knows yet whether it is paid: offer to check again, never to pay again. */
  get isUndecided(): boolean {
    return this.code === 'unchecked' || this.code === 'processing'
  }
}
