import { computed, reactive, ref, shallowRef, type Ref } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadStatus } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { ClientBillingSummary } from '@/types/invoice'
import type { InvoiceDraft } from './invoiceDraft'
import { getBillingSummary } from './manualRequests'

interface Choice {
  id: number | null
  /** True when the user edits an existing invoice. Its billing type (person or company) then stays the same. */
  keepsType?: boolean
  /** The client was just added or edited, so the list of clients must be loaded again. */
  isJustSaved?: boolean
}

/** Sets the client to whom the draft is made out, and loads a summary of the client's billing details. */
export function useInvoicedClient(draft: Ref<InvoiceDraft>) {
  const { dispatch, getters } = useStore()
  const latest = createLatest()
  const summary = shallowRef<ClientBillingSummary>()
  const status = ref<'none' | LoadStatus>('none')
  const lastChoice = shallowRef<Choice>({ id: null })
  /** While this is true, it isn't known yet whether the invoice is for the client or for the client's company. */
  const isTypePending = computed(() => status.value === 'loading' && !lastChoice.value.keepsType)

  const isInstant = computed(
    () => !!getters['appointments/invoicedClients'].find(({ id }) => id === draft.value.clientID)?.instant,
  )

  async function choose(choice: Choice): Promise<void> {
    const { id, keepsType, isJustSaved } = (lastChoice.value = choice)
    const isWanted = latest.ask()
    // If a save failed because no client was chosen, its notice is hidden now.
    dismissRequestFailure()
    status.value = id ? 'loading' : 'none'
    if (id !== draft.value.clientID) summary.value = undefined
    const hadCompany = !!summary.value?.companyDetails.length
    draft.value.clientID = isJustSaved && id !== draft.value.clientID ? null : id
    if (!id) return void (draft.value.billingType = 'PRSN')

    try {
      if (isJustSaved) await dispatch('appointments/getInvoicedClients', true)
      if (!isWanted()) return
      draft.value.clientID = id
      const reply = await getBillingSummary(id, isInstant.value)
      if (!isWanted()) return
      summary.value = {
        personDetails: reply?.personDetails ?? [],
        companyDetails: reply?.companyDetails ?? [],
      }
      const { personDetails, companyDetails } = summary.value
      const hasCompany = !!companyDetails.length
      // After an edit, the invoice is still for the person or company that the user has chosen.
      const keepsChoice = hadCompany && hasCompany && personDetails.length
      if (!keepsType && !keepsChoice) draft.value.billingType = hasCompany ? 'LGL' : 'PRSN'
      status.value = 'loaded'
    } catch (error) {
      if (!isWanted()) return
      status.value = 'failed'
      tellFailure(error)
    }
  }

  return reactive({
    summary,
    status,
    isTypePending,
    isInstant,
    choose,
    retry: () => choose(lastChoice.value),
  })
}
