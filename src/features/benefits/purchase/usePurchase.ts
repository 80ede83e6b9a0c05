import { computed, ref, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { getCompanyByCode } from '@/core/partners/currentCompany'
import { benefitsErrorMessage, purchaseTexts } from '../benefitsTexts'
import { filledFields, isComplete, type FieldValues } from '../partnerFields'
import { contactUs, useBenefitsRequests, type Answer } from '../useBenefitsRequests'

export type PurchaseStep = 'choose-package' | 'input-phone-number' | 'input-sms-code'

export function usePurchase(isOpen: Ref<boolean>, bought: () => void) {
  const { t } = useI18n()
  const { isLoading, result, ask, finish } = useBenefitsRequests(isOpen, bought)
  const corvane = getCompanyByCode('corvane')!

  const step = ref<PurchaseStep>('choose-package')
  const chosen = ref<string>()
  const values = ref<FieldValues>({})
  const hasAgreed = ref(false)
  const code = ref('')
  const isCodeWrong = ref(false)
  let requestId: string | undefined

  const canGoOn = computed(() => {
    if (isLoading.value) return false
    if (step.value === 'choose-package') return !!chosen.value
    return step.value === 'input-sms-code'
      ? !!code.value
      : hasAgreed.value && isComplete(corvane, values.value)
  })

  function nextPurchaseStep(): void {
    if (!canGoOn.value) return
    if (step.value === 'choose-package') step.value = 'input-phone-number'
    else void (step.value === 'input-phone-number' ? initiateCorvaneBuy() : confirmCorvaneBuy())
  }

  /** Requests an SMS with a code. On the code step, this sends a new code, and the older codes no longer work. */
  async function initiateCorvaneBuy() {
    if (isLoading.value) return
    const order = { benefitOption: chosen.value, ...filledFields(corvane, values.value) }
    const answer = await ask<{ requestId: string }>('/corvane/initiateBuy', order)
    if (answer.isLate) return
    if (answer.ok) {
      requestId = answer.reply.requestId
      step.value = 'input-sms-code'
    } else if (step.value === 'input-sms-code') hint.error({ text: benefitsErrorMessage(answer.errorCode) })
    // Nothing is bought without the SMS code. So if the request for the code gets no reply, the purchase has failed.
    else end({ ...answer, unanswered: false })
  }

  async function confirmCorvaneBuy() {
    isCodeWrong.value = false
    const answer = await ask('/corvane/confirmBuy', { requestId, otpCode: code.value })
    if (!answer.ok && answer.errorCode === 'INVALID_OTP' && !answer.isLate) isCodeWrong.value = true
    else end(answer)
  }

  function end(answer: Answer<unknown>): void {
    const text = (key: string) => t(`${purchaseTexts}.${key}`)
    if (answer.ok) {
      finish(answer, {
        type: 'success',
        title: text('subscriptionBought'),
        subtitle: text('subscriptionBoughtSubtitle'),
      })
    } else {
      const subtitle = benefitsErrorMessage(answer.errorCode)
      finish(answer, { type: 'error', title: text('subscriptionNotBought'), subtitle, handler: contactUs() })
    }
  }

  /** Clears all fields, except that the terms stay accepted. */
  function reset(): void {
    result.value = chosen.value = requestId = undefined
    values.value = {}
    code.value = ''
    isCodeWrong.value = false
    step.value = 'choose-package'
  }
  // If the dialog is reopened while it still fades out, it emits no `hide`. So the fields are cleared here, too.
  watch(isOpen, () => isOpen.value && reset())

  return {
    corvane,
    step,
    chosen,
    values,
    hasAgreed,
    code,
    isCodeWrong,
    isLoading,
    result,
    canGoOn,
    nextPurchaseStep,
    resend: initiateCorvaneBuy,
    reset,
  }
}
