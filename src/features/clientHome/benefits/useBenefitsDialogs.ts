import { reactive, ref } from 'vue'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { useLoad } from '@/core/requests/useLoad'
import { isClaimPostponed, type BenefitsOption, type ClaimStep } from '@/features/benefits'
import { getWaitingClaim } from '../homeRequests'

interface Opening {
  /**
   * "free": the client opened the claim dialog. "forced": the app opened it, because there are benefits to activate.
   * "corvane": it was opened from the dialog that sells subscriptions of the partner company Corvane.
   */
  mode: 'free' | 'forced' | 'corvane'
  step: ClaimStep
  option?: BenefitsOption | null
  partner?: string | null
}

const fromTheStart: Opening = { mode: 'free', step: 'choose-benefits-option', option: null, partner: null }

/** Opens the dialogs in which clients claim or buy benefits. */
export function useBenefitsDialogs(reloadBenefits: () => Promise<boolean>) {
  // `wasOpened` keeps a closed dialog mounted, because its last request may still be running.
  const claim = reactive({ isOpen: false, wasOpened: false, ...fromTheStart })
  const purchase = reactive({ isOpen: false, wasOpened: false })
  /** True if there are no benefits to activate, or if the client has activated or postponed them. */
  const isSettled = ref(false)

  function openClaim(opening?: Opening) {
    Object.assign(claim, fromTheStart, opening, { isOpen: true, wasOpened: true })
  }

  function openPurchase() {
    claim.isOpen = false
    Object.assign(purchase, { isOpen: true, wasOpened: true })
  }

  function onAlreadyHaveSubscription() {
    purchase.isOpen = false
    openClaim({ mode: 'corvane', step: 'activate-benefits', option: 'partner', partner: 'corvane' })
  }

  async function onAddBenefits() {
    if (await loadingOverlay.during(reloadBenefits())) isSettled.value = true
  }

  async function openWaitingClaim() {
    const partner = (await getWaitingClaim())?.partner
    if (!partner || isClaimPostponed()) isSettled.value = true
    // If the client has already opened the dialog, its step stays the same, since the client may have typed something
    // there.
    else if (!claim.wasOpened) {
      const source =
        partner === 'other' ? ({ option: 'employer' } as const) : ({ option: 'partner', partner } as const)
      openClaim({ mode: 'forced', step: 'activate-benefits', ...source })
    }
  }
  useLoad(openWaitingClaim)

  return { claim, purchase, isSettled, openClaim, openPurchase, onAlreadyHaveSubscription, onAddBenefits }
}
