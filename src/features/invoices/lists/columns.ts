import { formatDateValue } from '@/core/formats/dates'
import type { ShortRole } from '@/core/navigation/roleOfArea'
import type { ListColumn } from '@/design-system/lists/listColumn'
import type { AppointmentInvoiceRow } from '@/types/invoiceRows'

export const timeText = (date: number) => formatDateValue(date, 'DD-MM-YYYY HH:mm')

/** The key of the word for the other one. */
export const partnerLabel = (role: ShortRole) =>
  role === 'prov' ? 'analytics.customer' : 'analytics.specialist'

/** A column whose `label` is a message key; it shows unless `when` is false. */
export type InvoiceColumn<Row> = ListColumn<Row> & { when?: boolean }

/** `InvoiceList` draws its chip. */
export const eInvoiceColumn = (when: boolean) => ({
  name: 'einvoice',
  label: 'admin.eInvoice.eInvoice',
  when,
})

/** What `InvoiceList` reads of a row of any list. */
export type InvoiceRow = Pick<AppointmentInvoiceRow, 'id'> &
  Partial<
    Pick<
      AppointmentInvoiceRow,
      'invoiceType' | 'sessionTypeCode' | 'partner' | 'photoPath' | 'eFacturaStatus'
    >
  > & { status?: string }
