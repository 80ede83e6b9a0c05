import { settings } from '@/core/settings'
import { loadScript } from './loadScript'

export type CardFieldKind = 'cardNumber' | 'cardExpiry' | 'cardCvc'

/** An input for card data. It is rendered by the card provider, and only the provider can read its content. */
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
  ): Promise<{
    error?: { message: string; payment_intent?: { status: string } }
    paymentIntent?: { status: string }
  }>
}

declare global {
  interface Window {
    Stripe?: (publicKey: string, options: object) => CardProvider
  }
}

const TIMEOUT = 15_000
const scriptId = 'stripe-lib'

/** The URL of the card provider's script. Without a host in the settings, the local back end provides a mock. */
const scriptAddress = () => `${settings.cardScriptHost || '/_local/card'}/v3/`

let loading: Promise<void> | undefined

/**
 * Loads the card provider's script, and rejects if that takes too long. The next call then waits for the same script
 * instead of adding it again.
 */
export async function loadCardProvider(publicKey: string): Promise<CardProvider> {
  if (!window.Stripe) {
    if (!document.getElementById(scriptId)) loading = loadScript(scriptAddress(), scriptId)
    await new Promise((resolve, reject) => {
      loading?.then(resolve, reject)
      setTimeout(() => reject(new Error('Loading Stripe took too long')), TIMEOUT)
    })
  }
  if (!window.Stripe) throw new Error(`${scriptAddress()} holds no card provider`)
  return window.Stripe(publicKey, {})
}
