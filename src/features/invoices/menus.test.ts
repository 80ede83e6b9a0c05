/*
 * Checks which menu items a row of each invoice table offers, and what each item does when it is
 * run. The tests build the items from a partial row, and `effects` runs them one by one and joins
 * the results, so one string covers presence, order and target. The last test checks the default
 * period of a list.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import type { AppointmentInvoiceRow, StoreSaleRow } from '@/types/invoiceRows'
import { clientItems, specialistItems } from './appointments/appointmentItems'
import type { MenuItem } from './lists/menuItems'
import { firstPeriod, wholeDays } from './lists/period'
import { invoiceItems, purchaseItems } from './platform/platformTables'
import { saleItems } from './sales/saleTables'

// The expected labels are English texts such as "Audit", so the translations must be set before
// the items are built.
beforeEach(() => setI18n(createAppI18n().i18n.global))

/** What each item does: the document that it opens for the row "a/1", or else its label. */
function effects(items: MenuItem[]): string {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const effectOf = ({ label, run }: MenuItem) => {
    // Without this, an item that opens nothing would report the document of the item before it.
    open.mockClear()
    run()
    // A URL that ends in "/rest/invoice/Store/provToCustomer/a%2F1" gives "Store/provToCustomer".
    // If nothing was opened, the text "undefined" doesn't match and the label is returned.
    return /\/rest\/invoice\/?(.+)\/a%2F1$/.exec(String(open.mock.lastCall?.[0]))?.[1] ?? label
  }
  return items.map(effectOf).join(', ')
}

const nothing = () => {}
/**
 * The slash in the id shows whether the id is encoded in the URL: the pattern in `effects` accepts
 * only "a%2F1".
 */
const common = { id: 'a/1', date: 0, partner: 'Maya', status: 'BOOKED' } as const
type Appointment = Partial<AppointmentInvoiceRow>

// A free appointment offers no document although it has an invoice id. The code can be renewed for
// a finished offline appointment, but not for a booked one.
it.each<[Appointment, string]>([
  [{ q2CInvoiceID: 'Q', p2CInvoiceID: 'P' }, 'pemixToCust, provToCust'],
  [{ p2CInvoiceID: 'P', status: 'REFUNDED' }, 'provToCust, refund, Review'],
  [
    { isFree: true, p2CInvoiceID: 'P', status: 'REFUNDED', canGetMoneyBack: true },
    'Request Money Back, Review',
  ],
  [{ offlineAppID: 'o', status: 'FINISHED' }, 'Regenerate Validation Code'],
  [{ offlineAppID: 'o' }, ''],
])('the menu of a client’s appointment %o offers "%s"', (row, expected) => {
  const does = { askMoneyBack: nothing, renewCode: nothing, review: nothing }
  expect(effects(clientItems({ ...common, ...row }, does))).toBe(expected)
})

const manual = { sessionTypeCode: 'Instant_Offline', status: 'CLOSED' } as const

// The supplied "Send" item comes after the first document and before the specialist's other items.
// A free appointment drops even that item.
it.each<[Appointment, string]>([
  [{ s2qInvoiceId: 'S' }, 'provToCust, Send, provToPemix'],
  [{ invoiceType: 'reverse' }, 'refund, Send'],
  [{ sessionTypeCode: 'Offline', status: 'CLOSED' }, 'provToCust, Send, provToCustReceipt'],
  [
    { ...manual, eFacturaStatus: { type: 'NOT_SENT' } },
    'provToCust, Send, Edit Invoice, Refund, provToCustReceipt',
  ],
  [{ ...manual, status: 'REFUNDED', eFacturaStatus: { type: 'NOT_SENT' } }, 'provToCust, Send'],
  [{ ...manual, isFree: true }, ''],
])('the menu of a specialist’s appointment %o offers "%s"', (fields, expected) => {
  // `fields` is spread last, so a case can replace the default type "invoice", as the reverse
  // invoice does.
  const row = { ...common, invoiceType: 'invoice', p2CInvoiceID: 'P', ...fields }
  const eInvoiceItems = [{ label: 'Send', icon: '', run: nothing }]
  expect(effects(specialistItems(row, eInvoiceItems, { edit: nothing, reverse: nothing }))).toBe(expected)
})

const allThree = { s2cInvoiceId: 'C', q2cInvoiceId: 'Q', s2qInvoiceId: 'S' }

// All three ids are set in most cases, so the role and the product type decide here: the voucher's
// own document is offered to the client, but not to the seller.
it.each<['cust' | 'prov', Partial<StoreSaleRow>, string]>([
  ['cust', {}, 'Audit'],
  ['cust', allThree, 'Audit, Store/provToCustomer'],
  ['cust', { ...allThree, productType: 'VOUCHER' }, 'Audit, Store/provToCustomer, Store/Q2C/ci'],
  ['prov', { ...allThree, productType: 'VOUCHER' }, 'Audit, Store/provToPemix, Store/provToCustomer'],
])('for the role "%s", the menu of the sale %o offers "%s"', (role, row, expected) => {
  expect(effects(saleItems({ ...common, product: '', purchaseDate: 0, ...row }, role, nothing))).toBe(
    expected,
  )
})

// A cash-out opens the same document from both download items, hence "cashOut, cashOut".
it.each([
  [{}, 'View Sales'],
  [{ invoiceID: 'Q' }, 'View Sales, pemixToProv, pemixToProvBalance'],
  [{ invoiceID: 'Q', type: 'CashOut' }, 'View Sales, cashOut, cashOut'],
])('the menu of the platform’s invoice %o offers "%s"', (row, expected) => {
  expect(effects(invoiceItems({ ...common, totalAmount: 1, details: '', ...row }, nothing))).toBe(expected)
})

it.each([
  ['PAID', 'Audit, shop'],
  ['UNPAID', 'Audit'],
])('the menu of a purchase with the status %s offers "%s"', (status, expected) => {
  expect(effects(purchaseItems({ ...common, product: '', price: 1, status }, nothing))).toBe(expected)
})

// The period runs from the first day of the month to the same day of the next month. February 2027
// has no 31st, so the period from January 31 ends on February 28.
it.each([
  ['2027/03/15 10:30', '2027/03/01 00:00', '2027/04/15 23:59'],
  ['2027/01/31 10:30', '2027/01/01 00:00', '2027/02/28 23:59'],
])('a list that is opened on %s shows the period from %s to %s', (now, start, end) => {
  expect(wholeDays(firstPeriod(new Date(now)))).toEqual({
    startDate: Date.parse(start),
    endDate: Date.parse(end),
  })
})
