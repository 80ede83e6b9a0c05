/*
 * Loads the billing data for the link's `uuid`, sends the accountant to the authorisation address
 * for the same link, and reports the result found in the query's `eFactura` on return.
 */
import { onMounted, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { config } from '@/core/config'
import { notify } from '@/core/notices/notify'
import { apiPath } from '@/core/requests/apiPath'
import { useLoad } from '@/core/requests/useLoad'
import { get } from '@/core/requests/services'
import type { AccountantBillingInfo } from '@/types/eInvoice'
import { useTaxAuthorityPage } from '../authorisation/useTaxAuthorityPage'

export function useAccountantAuth() {
  const { t } = useI18n()
  const { params, query } = useRoute()
  const leaveFor = useTaxAuthorityPage()
  const linkId = String(params.uuid)

  const billing = useLoad(
    () => get<AccountantBillingInfo>('E_INVOICE', apiPath`/accountant/billing/${linkId}`),
    { prefetch: true },
  )

  const outcome = ref<'info' | 'success' | 'error'>('info')
  // Vue doesn't run this hook on the server, so rendering there, and hydration in the browser,
  // start with 'info'.
  onMounted(() => {
    if (query.eFactura === 'success') {
      outcome.value = 'success'
      notify.success({ title: t('generic.success'), text: t('admin.eInvoice.authSuccessfully') })
    } else if (query.eFactura) {
      // Whatever non-empty value isn't 'success' counts as a failure; without the parameter,
      // `outcome` stays 'info'.
      outcome.value = 'error'
      notify.error({ title: t('generic.error.label'), text: t('admin.eInvoice.authFailed') })
    }
  })

  // `get` above takes the service's name, whereas `leaveFor` is given the path with its base
  // written out.
  const service = config.WEBSITE_BASE_PATH + config.MODULE_PATHS.E_INVOICE
  const authorise = () => leaveFor(service + apiPath`/accountant/go-to-authorize-url/${linkId}`)

  return { billing, outcome, authorise }
}
