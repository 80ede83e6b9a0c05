/*
 * Gathers what a screen needs to show the authorisation and change it. The status is read from the
 * store, so loading it means dispatching an action and not returning a value. Renewing and
 * revoking send a request and then force a new load, while starting leaves the page.
 */
import { computed, reactive } from 'vue'
import { useI18n } from 'vue-i18n'
import { config } from '@/core/config'
import { notify } from '@/core/notices/notify'
import { apiPath } from '@/core/requests/apiPath'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'
import { get } from '@/core/requests/services'
import { isAuthorised } from './authStatus'
import { useTaxAuthorityPage } from './useTaxAuthorityPage'

/** Specialists can allow the platform to send e-invoices for them, and renew or revoke this permission. */
export function useAuthorisation() {
  const { t, locale } = useI18n()
  const { dispatch, getters } = useStore()
  const { isSending, send } = useSending()
  const leaveFor = useTaxAuthorityPage()

  const status = computed(() => getters['admin/einvoiceAuthStatus'])
  // If the stored status isn't "AUTHORIZED", it is loaded again, since the accountant may have given the authorisation.
  let mayHaveChanged = !isAuthorised(status.value)
  // The flag is read at each run, not once at setup. While it is false, the load ends without a
  // request.
  const statusLoad = useLoad(async () => mayHaveChanged && dispatch('admin/getEinvoiceAuthStatus'))

  const accountantLink = useLoad(async () => {
    const id = await get<string>('E_INVOICE', '/accountant/get-link')
    const page = `${config.WEBSITE_BASE_PATH}/${locale.value}/${t('urls.einvoiceAuth')}`
    return id ? page + apiPath`/${id}` : ''
  })

  const change = (path: string, done: string) =>
    send(async () => {
      // If this rejects, the success notice and the reload are both skipped.
      await get('E_INVOICE', path)
      notify.success({ title: t('generic.success'), text: t(done) })
      // Must come before the retry. If the status was "AUTHORIZED" at setup, the load would
      // otherwise be skipped, and a revoked permission would still look valid.
      mayHaveChanged = true
      await statusLoad.retry()
    })

  return reactive({
    status,
    statusLoad,
    accountantLink,
    isSending,
    start: () =>
      leaveFor(`${config.APP_BASE_PATH}${config.MODULE_PATHS.E_INVOICE}/oauth/go-to-authorize-url`),
    renew: () => change('/oauth/refresh', 'admin.eInvoice.renewAuthSuccess'),
    revoke: () => change('/oauth/revoke', 'admin.eInvoice.revokeAuthSuccess'),
  })
}
