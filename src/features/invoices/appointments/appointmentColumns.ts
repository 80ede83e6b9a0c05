/*
 * Describes the columns of the appointment invoice list for one role. The labels are translation
 * keys, while the `text` functions return what a cell shows. Role and licence decide the
 * conditions of the columns that not everybody needs.
 */
import type { ShortRole } from '@/core/navigation/roleOfArea'
import { getI18n } from '@/core/sharedInstances'
import type { AppointmentInvoiceRow } from '@/types/invoiceRows'
import { eInvoiceColumn, partnerLabel, timeText, type InvoiceColumn } from '../lists/columns'

const typeLabels = new Map([
  ['invoice', 'analytics.invoiceTypeLabel'],
  ['reverse', 'analytics.reverseTypeLabel'],
])

function typeText({ invoiceType = '' }: AppointmentInvoiceRow): string {
  // An unknown type is shown as it came, and a missing one as an empty text.
  const key = typeLabels.get(invoiceType)
  return key ? getI18n().t(key) : invoiceType
}

export function appointmentColumns(
  role: ShortRole,
  isLicensed: boolean,
): InvoiceColumn<AppointmentInvoiceRow>[] {
  // A licence alone isn't enough: for clients this stays false.
  const sendsEInvoices = role === 'prov' && isLicensed
  return [
    { name: 'type', label: 'generic.type' },
    { name: 'id', label: 'analytics.appointmentId', text: ({ id }) => id, when: role === 'prov' },
    { name: 'partner', label: partnerLabel(role), inCard: 'heading' },
    {
      name: 'startDate',
      label: 'analytics.startDate',
      // The cell shows formatted text, but `order` uses the raw date, since formatted dates
      // needn't sort by time.
      text: ({ date }) => timeText(date),
      order: ({ date }) => date,
    },
    { name: 'status', label: 'analytics.status', text: ({ status }) => status },
    { name: 'invoiceID', label: 'analytics.invoiceIdLabel', text: ({ invoiceID }) => invoiceID },
    { name: 'invoiceType', label: 'analytics.invoiceType', text: typeText, when: sendsEInvoices },
    eInvoiceColumn(sendsEInvoices),
  ]
}
