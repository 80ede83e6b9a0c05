// @vitest-environment node
import { unzipSync } from 'fflate'
import { beforeEach, expect, it, vi } from 'vitest'
import type { AppointmentInvoiceRow } from '@/types/invoiceRows'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { andrei } from '../appointments/seed'
import { personById } from '../people/records'
import { invoicesAbout, issue, issuedBy, ledgerIn } from './ledger'
import { purchasesIn, recordPurchase } from './purchases'

// Plain text replaces the PDFs, so that the tests can read them.
vi.mock('../files/pdf', () => ({
  // The title becomes the first line of the text, so a pattern that starts with `^` checks the
  // heading.
  makePdf: async (title: string, paragraphs: string[]) =>
    new File([[title, ...paragraphs].join('\n')], `${title}.pdf`),
}))

const backend = createBackend()
// All tests share one back end, and several of them issue invoices or change billing details.
// Without the reset, results would depend on the order of the tests.
beforeEach(() => backend.reset())

const json = async (word: string, path: string, body?: object) =>
  (await askAs(backend, word)(`/rest/v2${path}`, body)).json()
const hisRows = (filter: object): Promise<AppointmentInvoiceRow[]> =>
  json('specialist', '/appointment/info/specialist/getAppsWithInvoices', filter)

// Each row has a path, the accounts that may open it, and a pattern for the text. The `s` flag
// lets `.*` run across line breaks, so a pattern also checks the order of the facts. Where nobody
// may open the document, `/./` is a filler that is never compared.
it.each([
  ['invoice/pemixToCust/booked', ['client'], /From: Orvia.*To: Maya Lindqvist.*Total: 100.00 RON/s],
  [
    'invoice/provToCust/booked',
    ['client', 'specialist'],
    /From: Cabinet.*Munteanu.*To: Maya.*Follow-up, .* EES?T: .*Total: 220.00/s,
  ],
  ['invoice/refund/refunded', ['client', 'specialist'], /^Reverse invoice.*Reverses CAB.*Total: -320.00/s],
  ['invoice/provToCustReceipt/earlier-3', ['specialist'], /^Receipt.*Received from Paul Neagu: 320.00/s],
  ['invoice/provToCustReceipt/booked-office', [], /./],
  ['invoice/provToPemix/booked', ['specialist'], /From: Cabinet.*To: Orvia.*Total: 100.00/s],
  ['invoiceStore/provToCustomer/ORV-90003', ['client', 'specialist'], /7 days.*Total: 200.00/s],
  ['invoiceStore/Q2C/ci/ORV-90002', ['client'], /voucher 500.*Total: 475.00/s],
  ['invoiceStore/provToPemix/ORV-90003', ['specialist'], /To: Orvia.*Total: 56.00/s],
  ['invoice/pemixToProv/ST-1001', ['specialist'], /Commission.*Total: 96.00/s],
  ['invoice/pemixToProvBalance/ST-1001', ['specialist'], /Sales: 960.00.*Balance.*864.00/s],
  ['invoice/cashOut/ST-1003', ['specialist'], /^Cash-out.*fee: -14.00.*Total: 186.00/s],
  ['invoice/shop/ORV-90011', ['specialist'], /Start.*Total: 45.00/s],
  ['invoice/shop/ORV-90012', [], /./],
])('lets only these accounts open the document "%s": %j', async (path, readers: string[], facts) => {
  // Accounts that a row doesn't list are tried too, and must be refused.
  for (const word of ['client', 'specialist', 'company', 'admin']) {
    const reply = await askAs(backend, word)(`/rest/${path}`)
    expect(reply.ok, word).toBe(readers.includes(word))
    if (reply.ok) expect(await reply.text()).toMatch(facts)
  }
})

it('puts only invoices that the user has issued into the ZIP file, each of them once', async () => {
  const form = new FormData()
  form.set('appUUIDs', JSON.stringify(['refunded', 'refunded', 'with-ilinca']))
  const reply = await askAs(backend, 'specialist')('/rest/invoice/archiveInvoice', form)
  // The ZIP follows the order of the ledger, in which the invoice comes before the invoice that
  // reverses it.
  const { s2c, refund } = invoicesAbout(backend, 'refunded')
  expect(Object.keys(unzipSync(new Uint8Array(await reply.arrayBuffer())))).toEqual([
    `Invoice ${s2c?.number}.pdf`,
    `Reverse invoice ${refund?.number}.pdf`,
  ])
  // The same ids give the admin nothing, as none of these invoices was issued by that account. The
  // reply is then a refusal instead of an empty ZIP.
  expect((await askAs(backend, 'admin')('/rest/invoice/archiveInvoice', form)).ok).toBe(false)
})

it('numbers invoices by date, without gaps or repetitions, even if the specialist enters a used number', () => {
  const dates = issuedBy(backend, andrei).map(({ date }) => date)
  // `toSorted` returns a copy. Sorting in place would compare the array with itself, and the check
  // would always pass.
  expect(dates).toEqual(dates.toSorted((one, other) => one - other))
  // This sets the series back, so that the next number, 0101, is already taken and `issue` has to
  // skip ahead to a free one.
  personById(backend, andrei).practice!.billing!.invoiceNr = '0100'
  // The new `about` is needed because `issue` returns the existing invoice when the kind and
  // `about` are the same.
  issue(backend, { ...issuedBy(backend, andrei)[0]!, about: 'another' })
  const numbers = issuedBy(backend, andrei).map(({ number }) => number)
  // The numbers must follow the order of issue: CAB0100 at place 0, CAB0101 at place 1, and so on,
  // including the invoice just added.
  expect(numbers).toEqual(numbers.map((_, place) => `CAB0${100 + place}`))
})

it('continues correctly from an invoice number that is too long for a JavaScript number', () => {
  const [known] = issuedBy(backend, andrei)
  // This is above 2^53, where a JavaScript number can no longer hold every integer. Converted to
  // one, it would lose its last digit and become 20261227000000000.
  personById(backend, andrei).practice!.billing!.invoiceNr = '20261227000000001'
  // Two invoices are issued in a row, because the saved result of the first is the starting point
  // for the second.
  const numbers = ['one', 'two'].map((about) => issue(backend, { ...known!, about }).number)
  expect(numbers).toEqual(['CAB20261227000000002', 'CAB20261227000000003'])
})

it('filters the appointments by date, client and invoice number', async () => {
  const all = await hisRows({})
  const { date, invoiceID } = all.find(({ id }) => id === 'booked')!
  const ids = async (filter: object) => (await hisRows(filter)).map(({ id }) => id)
  // The period begins and ends at the same moment, and must still include the appointment at that
  // moment.
  expect(await ids({ startDate: date, endDate: date })).toEqual(['booked'])
  // The search has to ignore the leading space and the lower case.
  expect(await ids({ invoiceID: ` ${invoiceID?.toLowerCase()}` })).toEqual(['booked'])
  expect(await ids({ partner: 1200 })).toEqual(['group-1200'])
  // A refunded appointment is listed twice, with its invoice before the reverse invoice.
  expect(all.filter(({ id }) => id === 'refunded').map((row) => row.invoiceType)).toEqual([
    'invoice',
    'reverse',
  ])
})

it('records the history of a purchase, invoices it once, and lists it on the last day of the chosen period', async () => {
  const pack = {
    id: 'p',
    specialistId: andrei,
    product: 'Yearly',
    price: 250,
    date: Date.UTC(2020, 0, 5, 23),
  }
  // The second "PAID" repeats the status, so it must add neither an entry to the history nor
  // another invoice.
  for (const status of ['UNPAID', 'PAID', 'PAID'] as const) recordPurchase(backend, { ...pack, status })
  expect(
    purchasesIn(backend)
      .at(-1)
      ?.audit.map(({ status }) => status),
  ).toEqual(['UNPAID', 'PAID'])
  expect(ledgerIn(backend).filter(({ about }) => about === 'p')).toHaveLength(1)

  const listed = (endDate: number | string) =>
    json('specialist', '/specialist/paid-pemix-invoices', { endDate })
  // The end date is midnight at the start of 5 January, but the purchase was made at 23:00 UTC
  // that day. It is listed only if the period includes the whole last day. This call sends the
  // date as text and the next one as a number, so both forms are covered.
  expect(await listed('2020-01-05T00:00:00.000Z')).toMatchObject([{ id: 'p', status: 'PAID' }])
  expect(await listed(Date.UTC(2020, 0, 4))).toEqual([])
})

it.each([
  '/specialist/auditForOrder/ORV-90011',
  '/specialist/store/auditForProduct/ORV-90001',
  '/specialist/invoiceProducts/ST-1001',
])('refuses %s to anybody but the specialist', async (path) => {
  const status = async (word: string) => (await askAs(backend, word)(`/rest/v2${path}`)).status
  // The specialist comes first, which shows that the path works and that the other two accounts
  // are refused because of who they are.
  expect([await status('specialist'), await status('admin'), await status('client')]).toEqual([200, 400, 400])
})

it('accepts a client’s request for a refund only once, and only with a reason', async () => {
  const ask = async (word: string, data: string) =>
    (await askAs(backend, word)('/rest/v2/appointment/info/requestMoneyBack', { id: 'sleep-review', data }))
      .ok
  // The two refused attempts come first, and must not use up the client's one request.
  expect(await ask('specialist', 'Why not')).toBe(false)
  expect(await ask('client', ' ')).toBe(false)
  // The calls are awaited one after the other, so the second is certain to find the first already
  // recorded.
  expect([await ask('client', 'No sound'), await ask('client', 'No sound')]).toEqual([true, false])
})
