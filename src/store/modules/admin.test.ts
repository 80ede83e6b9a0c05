/*
 * Tests the admin module through a complete store, with the back end replaced by prepared replies.
 * The cases cover the menu under different restrictions, the sharing of requests, the filtering
 * and numbering of invoices, and the options for selects. Each test gets a new store, so no state
 * or cached request carries over from the one before.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts({ admin: { eInvoice: { eInvoiceStatuses: { all: 'All', failed: 'Failed' } } } })
  store = createStore()
  // `admin/getUserRestrictions` reaches the `userInfo` module through `getStore()`, so the store
  // must be registered as well as created.
  setStore(store)
})

it('lists the pages that an administrator may open, and none until the restrictions are loaded', async () => {
  const menu = (kind: 'getTabs' | 'getActionTabs') => store.getters[`admin/${kind}`].map(({ name }) => name)
  // Starts from a new store each time, so every set of restrictions is loaded into a store that
  // has none yet.
  const restrict = (restrictions: unknown) => {
    store = createStore()
    setStore(store)
    answerRequests({ 'GET /rest/v2/user/details/': { restrictions }, '*': {} })
    return store.dispatch('admin/getUserRestrictions')
  }
  expect(menu('getTabs')).toEqual([])
  await restrict(undefined)
  // A user without restrictions sees all pages, unlike the empty menu before loading.
  expect(menu('getTabs')).toHaveLength(9)
  await restrict({ pagesAllowed: ['salesInvoices'] })
  expect([menu('getTabs'), menu('getActionTabs')]).toEqual([['admin.menu.invoices'], []])
  await restrict({
    pagesAllowed: ['salesInvoices', 'sales'],
    pagesDenied: ['sales'],
    denyAllActions: true,
    actionsAllowed: ['sendMessage'],
    actionsDenied: [],
  })
  // `sales` is both allowed and denied, and the denial wins. Likewise `denyAllActions` outweighs
  // the allowed `sendMessage`.
  expect([menu('getTabs'), menu('getActionTabs')]).toEqual([['admin.menu.invoices'], []])
})

it('loads the list of all specialists only once, but a filtered list each time', async () => {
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
  // Three calls make two requests: one for the filter, and one that both calls without a filter
  // share.
  expect(asked).toHaveLength(2)
  // The second specialist has a blank name and therefore gets no option.
  expect(store.getters['admin/specialistsAsDdl']).toEqual([
    { value: { value: 1, name: 'Ana' }, label: 'Ana' },
  ])
})

it('reloads the clinics for another role', async () => {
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
  // The stored row has a number, whereas the action's own result above has none.
  expect(store.state.admin.allInvoices).toEqual([{ ...invoices[0], index: 1 }])
  await search()
  expect(store.state.admin.allInvoices).toEqual([])
})

it('the options for e-invoices begin with "all", followed by each status', () => {
  store.commit('admin/mapEInvoicesStatuses', ['FAILED'])
  expect(store.state.admin.eInvoicesStatusesDdl).toEqual([
    { value: 'ALL', label: 'All' },
    { value: 'FAILED', label: 'Failed' },
  ])
})
