import { beforeEach, describe, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { checkRequests } from '../../../tests/support/storeRequests'
import { setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts({ admin: { eInvoice: { eInvoiceStatuses: { all: 'All', failed: 'Failed' } } } })
  store = createStore()
  setStore(store)
})

describe('requests', () => {
  const details = { title: 'Hello' }
  checkRequests([
    [
      (s) => s.dispatch('admin/adminAddAppointment', { clinicAdmin: true, appDetails: details }),
      'POST /rest/v2/corporateSpecialist/addAppointment',
      details,
    ],
    [
      (s) => s.dispatch('admin/adminAppointmentsActions', { context: 'approve', uuid: 'a', approved: true }),
      'POST /rest/adminManagement/treatAppointmentWirePayment',
      { uuid: 'a', approved: true },
    ],
    [
      (s) =>
        s.dispatch('admin/adminAppointmentsActions', { context: 'SIMPLE_REFUND', uuid: 'a', message: 'm' }),
      'POST /rest/adminManagement/refundAppointment',
      { uuid: 'a', message: 'm', refundType: 'SIMPLE_REFUND' },
    ],
    [
      (s) => s.dispatch('admin/getSpecialists', { filtersData: { name: 'Ana' }, simple: true }),
      'POST /rest/adminManagement/getProviders/simple',
      { name: 'Ana', role: 'PROV' },
    ],
    [
      (s) => s.dispatch('admin/getSpecialistsCredit', { id: 3, userRole: 'clinic-admin' }),
      'GET /rest/v2/corporateSpecialist/specialist/3/credits',
    ],
    [
      (s) => s.dispatch('admin/saveEnrollment', { email: 'a@b.example', enrollData: details }),
      'POST /rest/v2/corporateSpecialist/signUpToClinic/a%40b.example',
      details,
    ],
    [
      (s) => s.dispatch('admin/getAppBalance', { username: 'a&b', uuid: 'u' }),
      'GET /rest/credit/appBalance?username=a%26b&appuuid=u',
    ],
    [(s) => s.dispatch('admin/sendEinvoice', { invoiceID: 5 }), 'GET /api/e-factura/v1/invoice/send/q2s/5'],
    [
      (s) => s.dispatch('admin/sendEinvoice', { context: 'store', productType: 'PACK', invoiceID: 5 }),
      'GET /api/e-factura/v1/invoice/send/q2s/shop/id/5',
    ],
    [
      (s) => s.dispatch('admin/sendEinvoiceProvider', { context: 'p2c', id: 5 }),
      'GET /api/e-factura/v1/invoice/send/p2c/uuid/5/',
    ],
    [
      (s) => s.dispatch('admin/sendEinvoiceProvider', { context: 'p2c', id: 5, reverse: true }),
      'GET /api/e-factura/v1/invoice/send/p2c/uuid/5/refund',
    ],
    [(s) => s.dispatch('admin/refreshEinvoiceStatus', 5), 'POST /api/e-factura/v2/invoice/info/5/refresh'],
    [
      (s) => s.dispatch('corporateAdmin/getActivities', { page: 0, entriesPerPage: 10, activityType: 'A&B' }),
      'GET /api/v1/b2bchannel/corporate-partner/jira-issues/0/10?sort=dueDate%2Cdesc&activity=A%26B',
    ],
    [
      (s) => s.dispatch('corporateAdmin/getPageViews', { startDate: '2026-01-01', endDate: '2026-02-01' }),
      'GET /api/v1/b2bchannel/corporate-partner/google-analytics/articles/pageviews?startDate=2026-01-01&endDate=2026-02-01',
    ],
  ])
})

it('shows the pages that an administrator may open, once that is known', async () => {
  const menu = (kind: 'getTabs' | 'getActionTabs') => store.getters[`admin/${kind}`].map(({ name }) => name)
  const restrict = (restrictions: unknown) => {
    store = createStore()
    setStore(store)
    answerRequests({ 'GET /rest/v2/user/details/': { restrictions }, '*': {} })
    return store.dispatch('admin/getUserRestrictions')
  }
  expect(menu('getTabs')).toEqual([])
  await restrict(undefined)
  expect(menu('getTabs')).toHaveLength(9)
  await restrict({
    pagesAllowed: ['salesInvoices', 'sales'],
    pagesDenied: ['sales'],
    denyAllActions: true,
    actionsAllowed: ['sendMessage'],
    actionsDenied: [],
  })
  expect([menu('getTabs'), menu('getActionTabs')]).toEqual([['admin.menu.invoices'], []])
})

it('shares the list of all specialists, never a filtered one', async () => {
  const asked = answerRequests({
    '*': {
      obj: [
        { userID: 1, partner: 'Ana' },
        { userID: 2, partner: ' ' },
      ],
    },
  })
  await store.dispatch('admin/getSpecialists', { filtersData: { name: 'Ana' } })
  await store.dispatch('admin/getSpecialists')
  await store.dispatch('admin/getSpecialists')
  expect(asked).toHaveLength(2)
  expect(store.getters['admin/specialistsAsDdl']).toEqual([
    { value: { value: 1, name: 'Ana' }, label: 'Ana' },
  ])
})

it('asks for clinics again in another role', async () => {
  const asked = answerRequests({ '*': [{ code: 'c', name: 'Clinic' }] })
  for (const asClinic of [false, false, true]) await store.dispatch('admin/getClinics', asClinic)
  expect(asked.map(({ request }) => request)).toEqual([
    'GET /rest/v2/admin/clinics',
    'GET /rest/v2/corporateSpecialist/clinics',
  ])
})

it("empties the last search's rows when nothing is found", async () => {
  const invoices = [
    { id: 1, specialist: { name: 'Ana Pop' }, status: 'PAID' },
    { id: 2, specialist: { name: 'Bob' }, status: 'PAID' },
  ]
  const replies: unknown[] = [{ obj: invoices }, { obj: null }]
  answerRequests({ '*': () => replies.shift() })
  const search = () => store.dispatch('admin/getAllInvoices', { specialist: 'pop', status: 'paid' })
  expect(await search()).toEqual([invoices[0]])
  expect(store.state.admin.allInvoices).toEqual([{ ...invoices[0], index: 1 }])
  await search()
  expect(store.state.admin.allInvoices).toEqual([])
})

it('offers all e-invoices first, then those of a status', () => {
  store.commit('admin/mapEInvoicesStatuses', ['FAILED'])
  expect(store.state.admin.eInvoicesStatusesDdl).toEqual([
    { value: 'ALL', label: 'All' },
    { value: 'FAILED', label: 'Failed' },
  ])
})
