import { formatDateValue } from '@/core/formats/dates'
import type { ShortRole } from '@/core/navigation/roleOfArea'
import type { ListColumn } from '@/design-system/lists/listColumn'
import type { AppointmentInvoiceRow } from '@/types/invoiceRows'

export const timeText = (date: number) => formatDateValue(date, 'DD-MM-YYYY HH:mm')

/** The translation key of the other person's role: specialists see "Customer", clients see "Specialist". */
export const partnerLabel = (role: ShortRole) =>
  role === 'prov' ? 'analytics.customer' : 'analytics.specialist'

/** A column whose `label` is a translation key. The column is left out if `when` is false. */
export type InvoiceColumn<Row> = ListColumn<Row> & { when?: boolean }

/** The column for the status of the e-invoice, which `InvoiceList` shows as a chip. */
export const eInvoiceColumn = (when: boolean) => ({
  name: 'einvoice',
  label: 'admin.eInvoice.eInvoice',
  when,
})

/** The fields that `InvoiceList` itself needs from a row. */
export type InvoiceRow = Pick<AppointmentInvoiceRow, 'id'> &
  Partial<
    Pick<
      AppointmentInvoiceRow,
      'invoiceType' | 'sessionTypeCode' | 'partner' | 'photoPath' | 'eFacturaStatus'
    >
  > & { status?: string }
