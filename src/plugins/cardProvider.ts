import { settings } from '@/core/settings'
import { loadScript } from './loadScript'

export type CardFieldKind = 'cardNumber' | 'cardExpiry' | 'cardCvc'

/** The provider draws it, and alone reads what is typed into it. */
export interface CardField {
  mount(selector: string): void
  on(name: 'change', handler: (event: { error?: { message: string } }) => void): void
}

export interface CardProvider {
  elements(): { create(kind: CardFieldKind, options: { style: object; showIcon?: boolean }): CardField }
  confirmCardPayment(
    clientSecret: string,
    details: {
      payment_method: { card: CardField; billing_details: { name: string; address: { postal_code: string } } }
    },
  ): Promise<{ error?: { message: string }; paymentIntent?: { status: string } }>
}

declare global {
  interface Window {
    Stripe?: (publicKey: string, options: object) => CardProvider
  }
}

const READY_WITHIN = 15_000
const scriptId = 'stripe-lib'

/** Without a host there is only the stand-in that the local back end offers. */
const scriptAddress = () => `${settings.cardScriptHost || '/_local/card'}/v3/`

let loading: Promise<void> | undefined

/** The script is added once a page; a wait that has run out goes on with the same one. */
export async function loadCardProvider(publicKey: string): Promise<CardProvider> {
  if (!window.Stripe) {
    if (!document.getElementById(scriptId)) loading = loadScript(scriptAddress(), scriptId)
    await new Promise((resolve, reject) => {
      loading?.then(resolve, reject)
      setTimeout(() => reject(new Error('Loading Stripe took too long')), READY_WITHIN)
    })
  }
  if (!window.Stripe) throw new Error(`${scriptAddress()} holds no card provider`)
  return window.Stripe(publicKey, {})
}
