/*
 * Turns a list's row into menu entries and carries out the one that is chosen. An entry calls
 * `run`, which opens a file or the history, refreshes the status, or sends the invoice. Sending
 * first checks the authorisation, then hands the invoice over and reloads the list, all under one
 * overlay.
 */
import { reactive } from 'vue'
import { useI18n } from 'vue-i18n'
import { config } from '@/core/config'
import { openWindow } from '@/core/navigation/navigation'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { notify } from '@/core/notices/notify'
import { logFailure, tellFailure } from '@/core/notices/tellFailure'
import { apiPath } from '@/core/requests/apiPath'
import { hadNoReply } from '@/core/requests/transport'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'
import { isAuthorised } from '../authorisation/authStatus'
import { offeredActions, type EInvoiceAction, type EInvoiceRow } from './rowRules'

/**
 * Returns the e-invoice entries for the menu of each row in a list. `reload` must load the rows again. The component
 * that calls this must also render the dialog with an invoice's history:
 * `<EInvoiceAuditModal v-if="audit.isShown" v-model="audit.isShown" :invoice-id="audit.id" />`.
 */
export function useEInvoiceActions(rowsOf: 'appointments' | 'sales', reload: () => unknown) {
  const { t } = useI18n()
  const { dispatch, getters } = useStore()
  const { send: once } = useSending()
  const audit = reactive({ isShown: false, id: '' as number | string })

  const tellSuccess = (key: string) => notify.success({ title: t('generic.success'), text: t(key) })
  const tellError = (key: string) => hint.error({ title: t('generic.error.label'), text: t(key) })

  // A stored "AUTHORIZED" is taken as it is. Any other status is asked for again on each try, so
  // an authorisation given elsewhere counts at once. This relies on the action resolving with the
  // status.
  async function mayBeSent(): Promise<boolean> {
    const held = getters['admin/einvoiceAuthStatus']
    return isAuthorised(held) || isAuthorised(await dispatch('admin/getEinvoiceAuthStatus'))
  }

  // The reload isn't awaited, so the overlay can go before the new rows are there.
  async function handOver({ id, p2CRefundInvoiceID }: EInvoiceRow, context: string): Promise<void> {
    try {
      if (rowsOf === 'sales') await dispatch('admin/sendEinvoiceProviderShop', { context, id })
      else await dispatch('admin/sendEinvoiceProvider', { context, id, reverse: !!p2CRefundInvoiceID })
      tellSuccess('admin.eInvoice.sentSuccessfully')
    } catch (error) {
      // A reply, even an error, settles that sending failed, so the list stays as it is. Without a
      // reply, the code goes on to the reload.
      if (!hadNoReply(error)) {
        logFailure(error)
        return tellError('admin.eInvoice.sentFailed')
      }
      tellFailure(error)
    }
    // Even if no reply arrived, the invoice may have been sent. The reloaded list shows whether it was.
    void reload()
  }

  const send = (row: EInvoiceRow, context: 's2c' | 's2q') =>
    once(async () => {
      // Shown before the status check, which may need a request of its own. The `finally` removes
      // it on every path, including a status request that rejects.
      loadingOverlay.block()
      try {
        if (!(await mayBeSent())) tellError('admin.eInvoice.notAuthorized')
        else if (row.id) await handOver(row, context)
      } finally {
        loadingOverlay.hide()
      }
    })

  // Unlike sending, every failure ends here without a reload.
  async function refresh(id: number | string): Promise<void> {
    try {
      await dispatch('admin/refreshEinvoiceStatus', id)
    } catch (error) {
      return tellFailure(error)
    }
    tellSuccess('admin.eInvoice.refreshedSuccessfully')
    void reload()
  }

  function run(action: EInvoiceAction, row: EInvoiceRow): unknown {
    // Download and refresh do nothing with an empty id.
    const id = row.eFacturaStatus?.eFacturaId ?? ''
    const actions: Record<EInvoiceAction, () => unknown> = {
      sendToClient: () => send(row, 's2c'),
      sendToPlatform: () => send(row, 's2q'),
      download: () => id && openWindow(copyAddress(id)),
      // Changes the object in place, because the component holds this same reactive object.
      audit: () => Object.assign(audit, { isShown: true, id }),
      refresh: () => id && refresh(id),
    }
    return actions[action]()
  }

  // Without the Romanian licence the list is empty, whatever the row's status. Each entry keeps
  // the row it was made from, so entries must be made again after a reload.
  const itemsOf = (row: EInvoiceRow) =>
    (getters['userInfo/getLicensedInRo'] ? offeredActions(row) : []).map(({ action, icon, label }) => ({
      icon,
      label: t(`admin.eInvoice.${label}`),
      run: () => run(action, row),
    }))

  return { itemsOf, audit }
}

const copyAddress = (id: number | string) =>
  config.APP_BASE_PATH + config.MODULE_PATHS.E_INVOICE + apiPath`/invoice/info/download/${id}`
