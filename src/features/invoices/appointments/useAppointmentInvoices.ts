import { computed, reactive } from 'vue'
import type { ShortRole } from '@/core/navigation/roleOfArea'
import { useEInvoiceActions } from '@/features/eInvoicing'
import type { AppointmentInvoiceRow as Row } from '@/types/invoiceRows'
import { firstPeriod, wholeDays, type Period } from '../lists/period'
import { useInvoiceRows } from '../lists/useInvoiceRows'
import { clientItems, specialistItems } from './appointmentItems'
import { renewValidationCode, requestMoneyBack, reverseManualInvoice } from './rowRequests'

interface Filter extends Period {
  invoiceID: string
  /** The id of the chosen person: undefined at first, and null after the field was cleared. */
  partner?: number | null
}

const listPaths = {
  cust: '/appointment/info/client/getAppsForAnalytics',
  prov: '/appointment/info/specialist/getAppsWithInvoices',
}

/**
 * Loads the invoices of appointments. Also holds the menu items of each row, and the state of the dialogs that they
 * open.
 */
export function useAppointmentInvoices(role: ShortRole) {
  const isSpecialist = role === 'prov'
  const filter = reactive<Filter>({ ...firstPeriod(), invoiceID: '' })
  const {
    rows: loaded,
    status,
    reload,
  } = useInvoiceRows<Row>(listPaths[role], () => ({
    ...filter,
    ...wholeDays(filter),
    ...(isSpecialist && { filterBy: 'startDate' }),
  }))
  const rows = computed(() => loaded.value.filter(({ showInvoices }) => isSpecialist || showInvoices))

  function change(id: string, fields: Partial<Row>): void {
    loaded.value = loaded.value.map((row) => (row.id === id ? { ...row, ...fields } : row))
  }

  /** Loads the list again after an invoice was saved. If its day is before the list's first day, the list begins there. */
  function showSaved(start: Date): void {
    if (Number(start) < wholeDays(filter).startDate) filter.startDate = Number(start)
    else void reload()
  }

  const eInvoices = useEInvoiceActions('appointments', reload)
  const review = reactive({ isShown: false, appId: '' })
  const editor = reactive({ isShown: false, appId: undefined as string | undefined })
  /** Opens the dialog for an invoice written by hand. With an `appId`, it edits the invoice of that appointment. */
  const openEditor = (appId?: string) => Object.assign(editor, { isShown: true, appId })

  const itemsOf = (row: Row) =>
    isSpecialist
      ? specialistItems(row, eInvoices.itemsOf(row), {
          edit: ({ id }) => openEditor(id),
          reverse: async ({ id }) => (await reverseManualInvoice(id)) && change(id, { status: 'REFUNDED' }),
        })
      : clientItems(row, {
          askMoneyBack: async ({ id }) =>
            (await requestMoneyBack(id)) && change(id, { canGetMoneyBack: false }),
          renewCode: ({ id }) => renewValidationCode(id),
          review: ({ id }) => Object.assign(review, { isShown: true, appId: id }),
        })

  return {
    filter,
    rows,
    status,
    reload,
    showSaved,
    itemsOf,
    review,
    editor,
    openEditor,
    eInvoiceAudit: eInvoices.audit,
  }
}
