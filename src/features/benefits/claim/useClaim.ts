/*
 * Holds the state of the dialog that claims benefits, from the choice of an option to the result.
 * `nextClaimStep` is the way forward: it moves to the entry step, sends the claim, or checks the
 * code that the back end asked for. A claim that needs a code is kept in storage, so that a dialog
 * created later can resume at the code step. Other outcomes go through `end`, which removes the
 * stored claim and lets `finish` choose between the dialog and a notice.
 */
import { computed, reactive, ref, shallowRef, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { isFresh } from '@/core/isFresh'
import { hint } from '@/core/notices/hint'
import { tellFailure } from '@/core/notices/tellFailure'
import { getClinicSignupCompanies } from '@/core/partners/currentCompany'
import { apiPath } from '@/core/requests/apiPath'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { post } from '@/core/requests/services'
import { getUnfinishedStorage } from '@/core/storage'
import { benefitsErrorMessage, claimTexts } from '../benefitsTexts'
import { filledFields, isComplete, type FieldValues } from '../partnerFields'
import { contactUs, useBenefitsRequests, type Answer } from '../useBenefitsRequests'
import type { BenefitsOption, ClaimStep } from './steps'

/** Without `showValidationCode`, the benefits are active at once. Otherwise, the client must enter a code. */
interface BenefitsClaimReply {
  /**
   * Also forms the last part of the paths that validate and resend the code.
   */
  showValidationCode?: 'email' | 'sms'
  validationId?: string
}

/** A claim whose code has been sent. It is stored, because the client may have to leave the app to read the code. */
interface SentCode extends BenefitsClaimReply {
  /**
   * Compared with the source of a dialog opened later, so that a code for "employer" isn't asked
   * for in a dialog for "dasolin".
   */
  source?: string | null
  timestamp: number
}
const SENT_CODE = 'benefitsVerification'

interface Claim {
  isOpen: Ref<boolean>
  option: Ref<BenefitsOption | null | undefined>
  step: Ref<ClaimStep>
  partnerCode: Ref<string | null | undefined>
  activated(): void
  buySubscription(): void
}

/**
 * Call this during a component's setup. The refs `option`, `step` and `partnerCode` must be
 * writable, because restoring a claim, moving between steps and `reset` assign to them.
 */
export function useClaim({ isOpen, option, step, partnerCode, activated, buySubscription }: Claim) {
  const { t } = useI18n()
  const { isLoading, result, ask, finish } = useBenefitsRequests(isOpen, activated)

  const partners = getClinicSignupCompanies()
  const chosenPartner = computed(() =>
    option.value === 'partner' ? partners.find(({ code }) => code === partnerCode.value) : undefined,
  )
  /** Who gives the client the benefits: "quillo", "employer", or the partner's code. */
  const source = computed(() => (option.value === 'partner' ? chosenPartner.value?.code : option.value))
  const emailOrCode = ref('')
  const values = ref<FieldValues>({})
  // Values typed for one partner, such as a member number, are wrong for another partner.
  watch(chosenPartner, () => (values.value = {}))

  // This must stay shallow. A deep `ref` would wrap the restored object in a proxy, and the
  // comparison with `sentCode` in `canStartAnew` would never be true.
  const verification = shallowRef<BenefitsClaimReply>({})
  const channel = computed(() => verification.value.showValidationCode ?? 'email')
  const code = ref('')
  const isCodeWrong = ref(false)

  const storage = getUnfinishedStorage()
  const sentCode = storage.getJson<SentCode>(SENT_CODE)
  // A dialog without a source accepts any fresh code. The watcher of `isOpen` below doesn't run at
  // setup, so it doesn't clear what is restored here.
  if (sentCode && isFresh(sentCode.timestamp) && (!source.value || source.value === sentCode.source)) {
    verification.value = sentCode
    step.value = 'validate-code'
  }
  /** The code may have been sent to a wrong address, or a newer one may have replaced it. */
  const canStartAnew = computed(() => step.value === 'validate-code' && verification.value === sentCode)

  function goBack(): void {
    // A dialog for certain benefits doesn't let the client choose others.
    step.value = canStartAnew.value && option.value ? 'activate-benefits' : 'choose-benefits-option'
  }

  // False while a request runs, which also prevents sending it twice. Outer spaces don't count: "
  // AB " has two characters and is refused, "ABC" is accepted.
  const canGoOn = computed(() => {
    if (isLoading.value) return false
    if (step.value === 'choose-benefits-option') return !!option.value
    if (step.value === 'validate-code') return !!code.value
    if (option.value !== 'partner') return emailOrCode.value.trim().length >= 3
    return !!chosenPartner.value && isComplete(chosenPartner.value, values.value)
  })

  // Checks `canGoOn` itself, because the Enter key gets here even while the button is disabled.
  function nextClaimStep(): void {
    if (!canGoOn.value) return
    if (step.value === 'choose-benefits-option') step.value = 'activate-benefits'
    else void (step.value === 'activate-benefits' ? submitBenefitsClaim() : validateBenefitsCode())
  }

  async function submitBenefitsClaim() {
    const answer = await ask<BenefitsClaimReply | undefined>(
      '/client/company/benefits',
      chosenPartner.value
        ? { partner: chosenPartner.value.code, ...filledFields(chosenPartner.value, values.value) }
        : { companyEmailOrCode: emailOrCode.value.trim() },
    )
    if (answer.ok && answer.reply?.showValidationCode) {
      // The client has closed the dialog, so the code step is neither shown nor stored.
      if (answer.isLate) return
      verification.value = answer.reply
      // An earlier code belongs to another `validationId`.
      code.value = ''
      isCodeWrong.value = false
      step.value = 'validate-code'
      const sent: SentCode = { ...answer.reply, source: source.value, timestamp: Date.now() }
      storage.setItem(SENT_CODE, JSON.stringify(sent))
    } else if (!answer.ok && answer.errorCode === 'NOT_VALID') {
      // NOT_VALID has no text of its own and would be reported as unhandled, so the text for
      // NOT_FOUND is used. The step and the entries stay as they are.
      hint.error({ text: benefitsErrorMessage('NOT_FOUND') })
    } else end(answer)
  }

  async function validateBenefitsCode() {
    isCodeWrong.value = false
    const { validationId } = verification.value
    const answer = await ask(apiPath`/client/company/validate/${channel.value}`, {
      validationId,
      code: code.value,
    })
    // A wrong code keeps the step, the `validationId` and the stored claim, so the client can try
    // again. If the dialog was closed meanwhile, the claim ends with a notice.
    if (!answer.ok && answer.errorCode === 'NOT_VALID' && !answer.isLate) isCodeWrong.value = true
    else end(answer)
  }

  // Goes around `ask`, so it neither sets `isLoading` nor makes a running request late. The
  // `validationId` stays the same.
  function resendBenefitsCode(): void {
    dismissRequestFailure()
    const { validationId } = verification.value
    const path = apiPath`/client/company/resendCode/${channel.value}`
    post('CUSTOMER_COMPANY', path, { validationId }).catch(tellFailure)
  }

  function end(answer: Answer<unknown>): void {
    // Runs for failures and missing replies, too, so a claim that has ended isn't resumed.
    storage.removeItem(SENT_CODE)
    if (answer.ok) {
      const [title, subtitle] = [
        t(`${claimTexts}.benefitsActivated`),
        t(`${claimTexts}.startingFromNowBenefits`),
      ]
      return finish(answer, { type: 'success', title, subtitle })
    }
    // Only a Corvane number without benefits leads to the purchase. Other failures offer the
    // contact page.
    const canBuy = answer.errorCode === 'NOT_FOUND' && chosenPartner.value?.code === 'corvane'
    finish(answer, {
      type: 'error',
      title: t(`${claimTexts}.subscriptionCouldNotBeActivated`),
      subtitle: benefitsErrorMessage(answer.errorCode),
      handler: canBuy
        ? { label: t(`${claimTexts}.buyOrviaSubscription`), onClick: buySubscription }
        : contactUs(),
    })
  }

  // Leaves the option, the partner and the step alone, since a reopened dialog may have been given
  // new ones.
  function clearEntries(): void {
    storage.removeItem(SENT_CODE)
    result.value = undefined
    emailOrCode.value = code.value = ''
    verification.value = {}
    isCodeWrong.value = false
  }
  // If the dialog is reopened while it still fades out, it emits no `hide`. So the fields are cleared here, too.
  watch(isOpen, () => isOpen.value && clearEntries())

  function reset(): void {
    clearEntries()
    // Without an option there is no chosen partner, and the watcher of `chosenPartner` then clears
    // the typed `values`.
    option.value = partnerCode.value = undefined
    step.value = 'choose-benefits-option'
  }

  // `reactive` unwraps the refs, so users read `claim.code` without `.value`. Destructuring the
  // object would lose the reactivity.
  return reactive({
    partners,
    chosenPartner,
    source,
    emailOrCode,
    values,
    channel,
    code,
    isCodeWrong,
    isLoading,
    result,
    canGoOn,
    canStartAnew,
    goBack,
    nextClaimStep,
    resendBenefitsCode,
    reset,
  })
}
