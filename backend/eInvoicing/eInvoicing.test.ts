/*
 * Tests the sending and refreshing of e-invoices, and the authorisation that sending needs. Most
 * steps go through the routes, as in the app, while authorisations and expiries are also set
 * directly in the state. The results are read from the audit route or from the ledger.
 */
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { andrei } from '../appointments/seed'
import { eInvoiceStatusOf } from '../invoices/eInvoiceStatus'
import { findInvoice, invoicesAbout } from '../invoices/ledger'
import { authorise, expiriesIn } from './records'

const backend = createBackend()
// The tests send the same invoices, and an invoice can't be sent twice, so nothing may carry over
// from one test to the next.
beforeEach(backend.reset)

const ask = askAs(backend, 'specialist')
const send = (ending: string, as = ask) => as(`/api/e-factura/v1/invoice/send/${ending}`)

// Each row has the end of the URL, the kind and subject by which the ledger finds the invoice, and
// the statuses expected in the audit, in their order.
it.each([
  ['s2c/uuid/booked/', 's2c', 'booked', ['WORK_IN_PROGRESS', 'SUCCESS']],
  ['s2q/uuid/booked/', 's2q', 'booked', ['WORK_IN_PROGRESS', 'SUCCESS']],
  ['s2c/uuid/refunded/refund', 'refund', 'refunded', ['WORK_IN_PROGRESS', 'SUCCESS']],
  ['s2c/shop/ORV-90003', 's2c', 'ORV-90003', ['WORK_IN_PROGRESS', 'SUCCESS']],
  ['s2c/uuid/earlier-7/', 's2c', 'earlier-7', ['WORK_IN_PROGRESS', 'FAILED', 'WORK_IN_PROGRESS', 'FAILED']],
] as const)(
  'sends %s only once, and shows the result only to the issuer',
  async (ending, kind, about, steps) => {
    authorise(backend, andrei)
    // The array is evaluated from left to right, so the first sending is finished before the
    // second one starts and is refused.
    expect([(await send(ending)).status, (await send(ending)).status]).toEqual([200, 400])

    const info = `/api/e-factura/v2/invoice/info/${findInvoice(backend, kind, about)?.eInvoice?.id}`
    await ask(`${info}/refresh`, {})
    // For arrays, `toMatchObject` also compares the length, so an additional step in the audit
    // would fail the test.
    expect(await (await ask(`${info}/audit`)).json()).toMatchObject(steps.map((status) => ({ status })))
    expect((await askAs(backend, 'premium')(`${info}/audit`)).status).toBe(400)
  },
)

it('refreshes both e-invoices of an appointment, one after the other', async () => {
  authorise(backend, andrei)
  await send('s2c/uuid/booked/')
  await send('s2q/uuid/booked/')
  // These records are taken before the refreshes but checked after them, so the test relies on the
  // refresh changing them in place.
  const { s2c, s2q } = invoicesAbout(backend, 'booked')
  // Asks for the id anew at each call. After the first refresh, `eInvoiceStatusOf` has to lead to
  // the other e-invoice, or that one would never reach `SUCCESS`.
  const refresh = () =>
    ask(`/api/e-factura/v2/invoice/info/${eInvoiceStatusOf(s2c, s2q)?.eFacturaId}/refresh`, {})
  await refresh()
  await refresh()
  expect([s2c?.eInvoice?.status, s2q?.eInvoice?.status]).toEqual(['SUCCESS', 'SUCCESS'])
})

it('sends no e-invoice after the authorisation has expired, until it is renewed', async () => {
  // The entry is set to a past time and not deleted, because the refresh route refuses a
  // specialist who has no entry.
  expiriesIn(backend).set(andrei, Date.now() - 1)
  expect((await send('s2c/uuid/booked/')).status).toBe(400)
  await ask('/api/e-factura/v1/oauth/refresh')
  expect((await send('s2c/uuid/booked/')).status).toBe(200)
})

// An address that starts with two slashes looks like a path, but browsers read it as another host.
it.each([
  ['http://localhost/provider', 302],
  ['https://elsewhere.example/', 400],
  ['//elsewhere.example', 400],
])(
  'a request for authorisation that leads back to %s is answered with status %i',
  async (referral, status) => {
    expect((await ask(`/api/e-factura/v1/oauth/go-to-authorize-url?referral=${referral}`)).status).toBe(
      status,
    )
  },
)
