import { computed, ref } from 'vue'
import { optionsOf } from '@/core/catalogs'
import { savedNotice } from '@/core/notices/savedNotice'
import { createSaveOnce } from '@/core/requests/saveOnce'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { draftOf, invoiceOf, newDraft } from './invoiceDraft'
import { findIssued, saveInvoice, withId } from './manualRequests'
import { useInvoicedClient } from './useInvoicedClient'

/**
 * Creates a manual invoice or, with an `appId`, edits the invoice of that appointment. `onMaybeSaved` is called when a
 * new invoice got no reply: it may be stored, so the list must be loaded again.
 */
export function useManualInvoice(appId: string | null | undefined, onMaybeSaved: () => void) {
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

  const saveOnce = createSaveOnce(saveInvoice, findIssued, onMaybeSaved)

  async function save(): Promise<true> {
    await saveOnce(invoiceOf(draft.value, client.isInstant))
    savedNotice.show()
    return true
  }

  return { draft, client, load, currencies, chooseCurrency, save }
}
