import { computed, onBeforeUnmount, onMounted, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { isMobileApp } from '@/core/build'
import { replacePage } from '@/core/navigation/navigation'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { logFailure } from '@/core/notices/tellFailure'
import { getLocalStorage } from '@/core/storage'
import { designTokens } from '@/design-system/tokens'
import {
  loadCardProvider,
  type CardField,
  type CardFieldKind,
  type CardProvider,
} from '@/plugins/cardProvider'
import type { CardOrder } from './loadOrder'

const style = {
  base: { fontSize: '20px', color: designTokens.grey700, '::placeholder': { color: '#667085' } },
  invalid: { color: '#d92d20' },
}

/** Lets the payment provider add its fields to the form, and pays the order with the card that is entered there. */
export function useCardForm(order: CardOrder) {
  const { t } = useI18n()
  const cardholderName = ref('')
  const cardholderZip = ref('')
  const errorLine = ref('')
  const stage = ref<'loading' | 'missing' | 'ready' | 'paying'>('loading')
  let form: { provider: CardProvider; card: CardField } | undefined

  async function prepare(): Promise<void> {
    stage.value = 'loading'
    errorLine.value = ''
    try {
      const provider = await loadCardProvider(order.paymentProviderPublicKey)
      form = { provider, card: mountFields(provider) }
      stage.value = 'ready'
    } catch (error) {
      logFailure(error)
      stage.value = 'missing'
      errorLine.value = t('app.payment.formMissing')
    }
  }

  /** Adds the payment provider's fields to the form, and returns the field for the card number. */
  function mountFields(provider: CardProvider): CardField {
    const elements = provider.elements()
    function mount(kind: CardFieldKind, selector: string, options = {}) {
      const field = elements.create(kind, { style, ...options })
      field.mount(selector)
      field.on('change', ({ error }) => (errorLine.value = error?.message ?? ''))
      return field
    }
    const card = mount('cardNumber', '#card-number', { showIcon: true })
    mount('cardExpiry', '#card-expiry')
    mount('cardCvc', '#card-cvc')
    return card
  }

  function whatIsMissing(): string {
    if (!cardholderName.value) return t('bookingWizardV2.cardholderNameRequired')
    return cardholderZip.value ? '' : t('bookingWizardV2.cardholderZipRequired')
  }

  async function pay(): Promise<void> {
    if (!form || stage.value !== 'ready') return
    errorLine.value = whatIsMissing()
    if (errorLine.value) return

    stage.value = 'paying'
    try {
      const billing_details = { name: cardholderName.value, address: { postal_code: cardholderZip.value } }
      const { error, paymentIntent } = await form.provider.confirmCardPayment(order.paymentProviderOrderId, {
        payment_method: { card: form.card, billing_details },
      })
      // The stage stays "paying", so that "Pay" is disabled until the next page has loaded.
      // If the card was charged but the reply got lost, the next attempt fails, and its error contains the payment.
      const status = (paymentIntent ?? error?.payment_intent)?.status
      if (status === 'succeeded') return leave()
      if (error) console.error(error.message)
      errorLine.value =
        error?.message || t(status === 'processing' ? 'app.payment.processing' : 'app.payment.unconfirmed')
    } catch (error) {
      logFailure(error)
      errorLine.value = t('app.payment.unconfirmed')
    }
    stage.value = 'ready'
  }

  function leave(): void {
    // The phone app gave this page a session token only for the payment, so the token is removed now.
    if (isMobileApp) getLocalStorage().removeItem('SSOcookie')
    replacePage(order.returnAddress)
  }

  const isBusy = computed(() => stage.value === 'loading' || stage.value === 'paying')
  watch(isBusy, (busy) => (busy ? loadingOverlay.show() : loadingOverlay.hide()), { immediate: true })
  watch([cardholderName, cardholderZip], () => stage.value === 'ready' && (errorLine.value = ''))
  onMounted(prepare)
  onBeforeUnmount(loadingOverlay.hide)

  return { cardholderName, cardholderZip, errorLine, stage, prepare, pay }
}
