import { computed, ref } from 'vue'
import { optionsOf } from '@/core/catalogs'
import { savedNotice } from '@/core/notices/savedNotice'
import { hadNoReply } from '@/core/requests/transport'
import { useLoad } from '@/core/requests/useRequest'
import { useStore } from '@/store'
import type { InstantOfflineInvoice } from '@/types/invoice'
import { draftOf, invoiceOf, newDraft } from './invoiceDraft'
import { findIssued, saveInvoice, withId } from './manualRequests'
import { useInvoicedClient } from './useInvoicedClient'

/**
 * A new manual invoice, or with an appointment's id the one that was written for it. `tellHost` says that the list may
 * lack one, though no save has succeeded.
 */
export function useManualInvoice(appId: string | null | undefined, tellHost: () => void) {
  const { dispatch } = useStore()
  const draft = ref(newDraft())
  const client = useInvoicedClient(draft)

  const load = useLoad(async () => {
    const [settings, stored] = await Promise.all([
      dispatch('userInfo/getProfileSettingsWithoutClients'),
      appId ? dispatch('appointments/getInvoiceDetails', appId).then(withId) : undefined,
      dispatch('appointments/getInvoicedClients'),
    ])
    draft.value = stored ? draftOf(stored) : newDraft(settings)
    if (stored) void client.choose({ id: stored.clientID, keepsType: true })
    return settings.currencies ?? []
  })

  const currencies = computed(() => optionsOf(load.reply ?? []))

  function chooseCurrency(chosen: unknown): void {
    const currency = load.reply?.find(({ code }) => code === chosen)
    if (currency) Object.assign(draft.value, { currency: currency.code, price: currency.minValue })
  }

  /** A new invoice whose save got no reply. It may have been issued, and must not be issued twice. */
  let unanswered: InstantOfflineInvoice | undefined

  async function save(): Promise<true> {
    if (unanswered) draft.value.id = (await findIssued(unanswered))?.id
    const invoice = invoiceOf(draft.value, client.isInstant)
    unanswered = undefined
    try {
      await saveInvoice(invoice)
    } catch (error) {
      if (!invoice.id && hadNoReply(error)) {
        unanswered = invoice
        tellHost()
      }
      throw error
    }
    savedNotice.show()
    return true
  }

  return { draft, client, load, currencies, chooseCurrency, save }
}
