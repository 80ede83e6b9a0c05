/*
 * Holds the data of the administration pages and loads it from several back-end services. An
 * action picks the path, sends the request and hands the promise to `fill` or `fillLatest`, which
 * commits the reply through the named mutation, after a callback has unwrapped or converted it
 * where needed. Several mutations also derive select options or numbered rows from the list they
 * store. Promise caches beside the state let repeated calls share a request. `getTabs` depends on
 * `getUserRestrictions` having run: until then it gives no pages.
 */
import { apiPath } from '@/core/requests/apiPath'
import { getStore } from '@/core/sharedInstances'
import type { AdminRestriction } from '@/types/adminMenu'
import type { CatalogEntry, SelectOption } from '@/types/catalogOption'
import type { UserCredits } from '@/types/credits'
import type { EInvoiceAuthStatus } from '@/types/eInvoice'
import type { HelpStoreProduct } from '@/types/product'
import {
  actionTabs,
  allowedActions,
  allowedPages,
  clinicActionTabs,
  clinicTabs,
  tabs,
} from '../parts/adminMenu'
import { eInvoiceStatusOptions, numbered, toOptions } from '../parts/adminOptions'
import { adminRequests } from '../parts/adminRequests'
import { createPromiseCache } from '../promiseCache'
import { get, post } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

/** A record with untyped fields, because this app doesn't read them. */
type Row = Record<string, unknown>
/**
 * `index` is the row's position, added by `numbered` when a list is stored; the first row gets 1.
 */
type NumberedRow = Row & { index: number }

/** Older services of the back end wrap their replies in `obj`. */
interface Wrapped<Content> {
  obj: Content
}

interface Specialist {
  /** `userID` is the specialist's user id, `partner` the full name. */
  userID: number
  partner: string
}

interface ClinicSpecialist {
  id: number
  /** The specialist's uuid. */
  data: string
  name: string
}

interface Company {
  code: string
  company: string
}

interface MessageUser {
  id: number
  email: string
  fullName: string
  phoneNumber?: string
}

interface InvoiceRow extends Row {
  specialist?: { name: string }
  status?: string
}

interface EngagementMessage {
  uuid: string
  rule: unknown
  name: string
}

interface BlogPostsReply {
  data?: { items?: Row[] }
}

interface InvoicesQuestion {
  clinicAdmin?: boolean
  startDate?: string | number
  endDate?: string | number
  invoiceID?: string | number
  eFacturaStatus?: string
  /** Finds only invoices of specialists whose name contains this text. */
  specialist?: string
  /** Finds only invoices whose status contains this text. */
  status?: string
}

interface CreditsQuestion {
  id: number | string
  userRole: string
}

/**
 * The field names matter beyond this function: `fieldGetters` and `fieldSetters` derive getters
 * and mutations from them, such as `updateCashoutFee` for `cashoutFee`. Renaming a field therefore
 * also renames the mutation that an action has to commit.
 */
const buildState = () => ({
  specialists: [] as Specialist[],
  specialistsAsDdl: [] as SelectOption<{ value: number; name: string; uuid?: string }>[],
  filteredSpecialists: [] as Row[],
  companies: [] as Company[],
  companiesAsDdl: [] as SelectOption[],
  allProducts: [] as HelpStoreProduct[],
  allProductsTotal: 0,
  clinics: [] as CatalogEntry[],
  clinicsAsDdl: [] as SelectOption[],
  blogPosts: [] as Row[],
  adminAppointments: [] as NumberedRow[],
  /**
   * The users to whom an administrator can send a message. The next two fields contain them as select options, labelled
   * with the name or with the e-mail address.
   */
  adminSendMessageUsers: [] as MessageUser[],
  adminSendMessageUsersDDL: [] as SelectOption<{ value: string; phone?: string; label: string }>[],
  adminSendMessageUsersNoLabelDDL: [] as SelectOption<{
    value: string
    phone?: string
    label: string
    id: number
  }>[],
  adminSendMessageSpecDomains: {} as { dom?: CatalogEntry[] },
  adminSendMessageSpecDomainsDDL: [] as SelectOption[],
  adminSpecialists: [] as ClinicSpecialist[],
  adminSpecialistsDDL: [] as SelectOption[],
  clinicSpecialists: [] as ClinicSpecialist[],
  clinicSpecialistsDDL: [] as SelectOption[],
  adminSpecialistStore: [] as NumberedRow[],
  adminAppBalance: [] as NumberedRow[],
  adminPemixStore: [] as NumberedRow[],
  userStatusesAsDdl: [] as SelectOption[],
  allInvoices: [] as NumberedRow[],
  pemixBanksAsDDL: [] as SelectOption<number>[],
  /** The credits of one specialist, loaded by `getSpecialistsCredit`. */
  specialistsCredit: {
    credit: 0,
    creditCount: 0,
    creditPending: 0,
    creditPendingCount: 0,
    credits: [],
  } as UserCredits,
  specialistsCashOutLimit: '' as number | '',
  cashoutFee: 0,
  einvoiceAuthStatus: {} as EInvoiceAuthStatus,
  eInvoicesStatusesDdl: [] as SelectOption[],
  allEngagementMessages: [] as EngagementMessage[],
  engagementMessageDetails: undefined as Row | undefined,
  engagementCompanySchedule: [] as Row[],
  engagementMessageScheduleTypeCodes: [] as unknown[],
  engagementSegments: [] as Row[],
  engagementUserTypes: [] as Row[],
  engagementMessageFlows: [] as Row[],
  engagmentCompanyList: [] as SelectOption[],
  engagementSelectedCompany: [] as unknown,
  tabs,
  actionTabs,
  clinicTabs,
  clinicActionTabs,
  /** The signed-in administrator's restrictions; null if there are none, undefined until loaded. */
  currentUserRestrictions: undefined as AdminRestriction | null | undefined,
})

const codeOf = ({ code }: { code: string }) => code
const nameOf = ({ name }: { name: string }) => name
/**
 * Ignores case. A missing `part` counts as empty text, which every text contains, so an unset
 * filter keeps each row. A missing `text` matches only an empty `part`: an invoice without a
 * specialist drops out as soon as a name is searched.
 */
const contains = (text = '', part = '') => text.toLowerCase().includes(part.toLowerCase())

/** The path to a specialist's credits, which differs for the platform's and a clinic's administrators. */
const creditsPath = ({ id, userRole }: CreditsQuestion, subject: string) =>
  userRole === 'admin'
    ? apiPath`/admin/clinic/specialist/${id}/${subject}`
    : apiPath`/corporateSpecialist/specialist/${id}/${subject}`

/** The data for administrators of the platform and of clinics. */
export function buildAdmin() {
  const state = buildState()
  // The caches are kept outside the Vuex state and belong to this one module instance. They don't
  // notice a commit that changes the list they once loaded.
  const specialists = createPromiseCache<Wrapped<Specialist[]>>()
  const companies = createPromiseCache<Company[]>()
  const clinics = createPromiseCache<CatalogEntry[]>()
  const blogPosts = createPromiseCache<BlogPostsReply>()
  const engagementCompanies = createPromiseCache<CatalogEntry[]>()

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        // Follows the restrictions as soon as they are committed. The plain `tabs` getter from
        // `fieldGetters` still returns the unfiltered list.
        getTabs: (state) => allowedPages(state.tabs, state.currentUserRestrictions),
        getActionTabs: (state) => allowedActions(state.actionTabs, state.currentUserRestrictions),
        getClinicTabs: (state) => state.clinicTabs,
        getActionClinicTabs: (state) => state.clinicActionTabs,
      },
      mutations: {
        ...fieldSetters('update', state, {
          updateEngagemetCompanySchedule: 'engagementCompanySchedule',
          updateEngagementCompanyList: 'engagmentCompanyList',
          updateSelectedCompany: 'engagementSelectedCompany',
        }),
        pushEngagementMessage(state, message: EngagementMessage) {
          state.allEngagementMessages.push(message)
        },
        pushEngagementSegment(state, segment: Row) {
          state.engagementSegments.push(segment)
        },
        // This and the mutations below come after the `fieldSetters` spread, so each wins over a
        // generated setter of the same name. With the spread at the end, their extra work, such as
        // numbering rows and building options, would be lost.
        updateFilteredSpecialists(state, specialists?: Row[]) {
          state.filteredSpecialists = specialists ?? []
        },

        updateAdminAppointments(state, appointments: Row[]) {
          state.adminAppointments = numbered(appointments)
        },
        updateSpecialistStore(state, sales: Row[]) {
          state.adminSpecialistStore = numbered(sales)
        },
        updateAppBalance(state, rows?: Row[]) {
          state.adminAppBalance = numbered(rows)
        },
        updatePemixStore(state, orders?: Row[]) {
          state.adminPemixStore = numbered(orders)
        },
        updateAllInvoices(state, invoices: InvoiceRow[]) {
          state.allInvoices = numbered(invoices)
        },

        // Sets the list and its options in one commit, so they stay in step. The option value is
        // an object with the id and the name, and an entry without a `userID` yields no value.
        // Given 1 'Ana' and 2 with a blank name, only 'Ana' becomes an option.
        updateSpecialists(state, specialists: Specialist[]) {
          state.specialists = specialists
          state.specialistsAsDdl = toOptions(
            specialists,
            ({ userID, partner }) => (userID ? { value: userID, name: partner } : undefined),
            ({ partner }) => partner,
          )
        },
        updateCompanies(state, companies: Company[]) {
          state.companies = companies
          state.companiesAsDdl = toOptions(companies, codeOf, ({ company }) => company)
        },
        updateClinics(state, clinics: CatalogEntry[]) {
          state.clinics = clinics
          state.clinicsAsDdl = toOptions(clinics, codeOf, nameOf)
        },
        setAdminSpecialists(state, specialists: ClinicSpecialist[]) {
          state.adminSpecialists = specialists
          state.adminSpecialistsDDL = toOptions(specialists, ({ data }) => data, nameOf)
        },
        // Also overwrites `specialistsAsDdl`, the field that `updateSpecialists` fills from the
        // other service. The last commit decides what it holds; the values set here carry the uuid
        // as well.
        updateClinicSpecialists(state, specialists: ClinicSpecialist[]) {
          state.clinicSpecialists = specialists
          state.clinicSpecialistsDDL = toOptions(specialists, ({ data }) => data, nameOf)
          state.specialistsAsDdl = toOptions(
            specialists,
            ({ id, name, data }) => (id ? { value: id, name, uuid: data } : undefined),
            nameOf,
          )
        },
        setAdminSendMessageUsers(state, users: MessageUser[]) {
          state.adminSendMessageUsers = users
          // An option needs both an address and a name, so users who lack either are left out of
          // the two option lists, though `adminSendMessageUsers` keeps them.
          const reachable = users.filter(({ email, fullName }) => email && fullName)
          state.adminSendMessageUsersDDL = reachable.map(
            ({ email, phoneNumber: phone, fullName: label }) => ({
              value: { value: email, phone, label },
              label,
            }),
          )
          state.adminSendMessageUsersNoLabelDDL = reachable.map(({ email, phoneNumber: phone, id }) => ({
            value: { value: email, phone, label: email, id },
            label: email,
          }))
        },
        setAdminSendMessageSpecDomains(state, domains: { dom?: CatalogEntry[] }) {
          state.adminSendMessageSpecDomains = domains
          state.adminSendMessageSpecDomainsDDL = toOptions(domains.dom ?? [], codeOf, nameOf)
        },
        setUserStatuses(state, statuses: string[]) {
          state.userStatusesAsDdl = statuses.map((status) => ({ value: status, label: status }))
        },
        updatePemixBanks(state, banks: { id: number; data: string }[]) {
          state.pemixBanksAsDDL = toOptions(
            banks,
            ({ id }) => id,
            ({ data }) => data,
          )
        },
        updateAllProducts(state, { products, total }: { products: HelpStoreProduct[]; total: number }) {
          Object.assign(state, { allProducts: products, allProductsTotal: total })
        },
        // Receives the whole reply and keeps only its items. A reply without `data` or `items`
        // empties the list.
        updateBlogPosts(state, reply: BlogPostsReply) {
          state.blogPosts = reply.data?.items ?? []
        },
        mapEInvoicesStatuses(state, codes: string[]) {
          state.eInvoicesStatusesDdl = eInvoiceStatusOptions(codes)
        },
      },
    },
    {
      ...adminRequests,

      async getUserRestrictions({ commit }): Promise<AdminRestriction | null> {
        // The null default matters: undefined means "not loaded yet", and the menu would stay
        // empty for a user without restrictions. The call goes through the shared store because
        // the user's details belong to another module, so `setStore` must have run before.
        const { restrictions = null } = await getStore().dispatch('userInfo/getUserInfo')
        commit('updateCurrentUserRestrictions', restrictions)
        return restrictions
      },

      async getAppointments(
        { fillLatest },
        { clinicAdmin, filtersData }: { clinicAdmin?: boolean; filtersData: Row },
      ) {
        // The two services answer in different shapes: one gives the rows themselves, the other
        // wraps them. Unwrapping inside `load` hands `fillLatest` a plain list either way.
        const load = async () =>
          clinicAdmin
            ? post<Row[]>('PEMIX_V2', '/corporateSpecialist/loadAppointments', filtersData)
            : (await post<Wrapped<Row[]>>('PEMIX', '/adminManagement/getAppointments', filtersData)).obj
        // Awaited but not returned, so callers learn when the rows are stored and then read them
        // from the state.
        await fillLatest('updateAdminAppointments', load())
      },

      /** Loads specialists. Calls without a filter share one request if `simple` is the same. */
      getSpecialists({ fillLatest }, { filtersData, simple }: { filtersData?: Row; simple?: boolean } = {}) {
        const path = `/adminManagement/getProviders${simple ? '/simple' : ''}`
        // `role` follows the spread, so a filter can't change it. The type parameter is there
        // because filtered rows stay untyped, while the full list needs the fields from which
        // options are built.
        const ask = <Entry>() =>
          post<Wrapped<Entry[]>>('PEMIX', path, { ...filtersData, role: 'PROV' }, { timeout: 120_000 })
        // Any filter object, even an empty one, takes this branch. It sends a request each time
        // and leaves the cache and the full list alone.
        if (filtersData) return fillLatest('updateFilteredSpecialists', ask<Row>(), ({ obj }) => obj)
        const load = () => fillLatest('updateSpecialists', ask<Specialist>(), ({ obj }) => obj)
        // `!!simple` turns undefined and false into the same key, so calls with either share a
        // request. The simple and the full reply both end up in `specialists`.
        return specialists(load, { key: !!simple })
      },

      adminGetSpecialists: ({ fill }) =>
        fill(
          'setAdminSpecialists',
          post<Wrapped<ClinicSpecialist[]>>('PEMIX', '/adminManagement/getSpecialists'),
          ({ obj }) => obj,
        ),

      getClinicSpecialists: ({ fill }) =>
        fill('updateClinicSpecialists', get('PEMIX_V2', '/corporateSpecialist/getProviders')),

      // `fillLatest` drops a reply once a newer request for the same mutation has been made.
      // Without that, the credits of a specialist opened earlier could arrive late and replace
      // those of the current one.
      getSpecialistsCredit: ({ fillLatest }, question: CreditsQuestion) =>
        fillLatest('updateSpecialistsCredit', get('PEMIX_V2', creditsPath(question, 'credits'))),

      getSpecialistsCashOutLimit: ({ fillLatest }, question: CreditsQuestion) =>
        fillLatest('updateSpecialistsCashOutLimit', get('PEMIX_V2', creditsPath(question, 'cashOutLimit'))),

      getCashoutFee: ({ fill }) => fill('updateCashoutFee', get('PEMIX_V2', '/user/details/cashOutFee')),

      getCompanies: ({ fill }) =>
        companies(() => fill('updateCompanies', get('PEMIX_V2', '/admin/company/all'))),

      getClinics({ fillLatest }, clinicAdmin?: boolean) {
        const path = clinicAdmin ? '/corporateSpecialist/clinics' : '/admin/clinics'
        // The role is the key because the two paths list different clinics: calls with false,
        // false and true send two requests. `fillLatest` also keeps a slow reply for the former
        // role from replacing the newer list.
        return clinics(() => fillLatest('updateClinics', get('PEMIX_V2', path)), { key: !!clinicAdmin })
      },

      async adminGetStatuses({ fill }) {
        const request = get<Wrapped<string[]>>('PEMIX', '/adminManagement/userStatuses')
        // `fill` resolves with the reply as it came, not with what the callback picked, so `obj`
        // has to be taken once more for the caller.
        return (await fill('setUserStatuses', request, ({ obj }) => obj)).obj
      },

      adminSendMessageUsers: ({ fill }) =>
        fill('setAdminSendMessageUsers', get('PEMIX', '/thisIsOnlyForUS/getAllUsers')),

      getAdminSendMessageSpecDomains: ({ fill }) =>
        fill(
          'setAdminSendMessageSpecDomains',
          post<Wrapped<{ dom?: CatalogEntry[] }>>('PEMIX_PUBLIC', '/getFilters'),
          ({ obj }) => obj,
        ),

      // `language` serves as both request header and cache key, so posts cached for one language
      // don't answer a call for another. The state holds one list, that of the language requested
      // last.
      getBlogPosts({ fillLatest }, language = 'ro') {
        const headers = { 'Accept-language': language }
        const load = () => fillLatest('updateBlogPosts', get('BLOG', '/get-all/basic', { headers }))
        return blogPosts(load, { key: language })
      },

      async getSpecialistStore({ fillLatest }, filter: Row) {
        const request = post<Wrapped<Row[]>>('PEMIX', '/adminManagement/getSales', filter)
        await fillLatest('updateSpecialistStore', request, ({ obj }) => obj)
      },

      async getAnalyticOrders({ fillLatest }, filter: Row) {
        const request = post<Wrapped<Row[]>>('PEMIX', '/adminManagement/getAnalyticOrders', filter)
        await fillLatest('updatePemixStore', request, ({ obj }) => obj)
      },

      async getAppBalance(
        { fillLatest },
        { username, specialist, uuid }: { username?: string; specialist?: string; uuid?: string },
      ) {
        const params = { username, specialist, appuuid: uuid }
        const request = get<Wrapped<Row[]>>('PEMIX', '/credit/appBalance', { params })
        await fillLatest('updateAppBalance', request, ({ obj }) => obj)
      },

      // `specialist` and `status` are taken out of the question and applied here, after the reply.
      // Only the remaining fields, such as the dates, are sent to the back end.
      getAllInvoices({ fillLatest }, { clinicAdmin, specialist, status, ...filter }: InvoicesQuestion) {
        const load = async () => {
          const invoices = clinicAdmin
            ? await post<InvoiceRow[]>('PEMIX_V2', '/corporateSpecialist/getAllInvoices', filter)
            : (await post<Wrapped<InvoiceRow[]>>('PEMIX', '/adminManagement/getAllInvoices', filter)).obj
          // The reply can hold null instead of rows; the empty list then clears the rows of the
          // last search. Both conditions must hold: with 'pop' and 'paid', a PAID invoice of 'Ana
          // Pop' stays and one of 'Bob' goes.
          return (invoices || []).filter(
            (invoice) => contains(invoice.specialist?.name, specialist) && contains(invoice.status, status),
          )
        }
        // Callers get the filtered invoices as they came, while the state gets them numbered.
        return fillLatest('updateAllInvoices', load())
      },

      getPemixBanks: ({ fill }) =>
        fill(
          'updatePemixBanks',
          post<Wrapped<{ id: number; data: string }[]>>('PEMIX', '/adminManagement/getPemixBanks'),
          ({ obj }) => obj,
        ),

      getEinvoiceAuthStatus: ({ fill }) =>
        fill('updateEinvoiceAuthStatus', get('E_INVOICE', '/oauth/status/details')),

      async getEinvoicesStatuses({ fill }) {
        await fill('mapEInvoicesStatuses', get('E_INVOICE', '/invoice/info/statuses'))
      },

      /** Loads the client companies whose employees can get engagement messages. */
      getEngagementCompanyList: ({ fill }) =>
        engagementCompanies(() =>
          fill(
            'updateEngagementCompanyList',
            get<CatalogEntry[]>('ENGAGEMENT', '/admin/messages/companies'),
            (companies) => toOptions(companies, codeOf, nameOf),
          ),
        ),

      // Overlapping calls ask for the same list, so it doesn't matter which reply is stored last
      // and `fill` is enough. The two loaders below take an id and need `fillLatest`.
      async getAllEngagementMessages({ fill }) {
        await fill('updateAllEngagementMessages', get('ENGAGEMENT', '/admin/messages/all'))
      },

      async getEngagementMessageDetails({ fillLatest }, id: number | string) {
        const path = apiPath`/admin/messages/details/${id}`
        await fillLatest('updateEngagementMessageDetails', get('ENGAGEMENT', path))
      },

      async getEngagementCompanySchedule({ fillLatest }, companyId: number | string) {
        const path = apiPath`/admin/messages/schedule/${companyId}`
        // The mutation's name must match the key in the `fieldSetters` map letter for letter,
        // including its unusual spelling.
        await fillLatest('updateEngagemetCompanySchedule', get('ENGAGEMENT', path))
      },

      async getEngagementMessageScheduleTypeCodes({ fill }) {
        const request = get<unknown[]>('ENGAGEMENT', '/admin/messages/schedule-types')
        await fill('updateEngagementMessageScheduleTypeCodes', request)
      },

      async getEngagementSegments({ fill }) {
        await fill('updateEngagementSegments', get('ENGAGEMENT', '/admin/user/segment/all'))
      },

      async getEngagementUserTypes({ fill }) {
        await fill('updateEngagementUserTypes', get('ENGAGEMENT', '/admin/user/type/all'))
      },

      async getEngagementMessageFlow({ fill }) {
        await fill('updateEngagementMessageFlows', get('ENGAGEMENT', '/admin/messages/flow/all'))
      },

      // The service answers with just the new uuid. The callback joins it to the rule and name
      // that were sent, which gives an entry of the same type as the loaded ones, so the list
      // needn't be loaded again. Other fields of `message` are sent but not kept in the list.
      addEngagementMessage: ({ fill }, message: Omit<EngagementMessage, 'uuid'> & Row) =>
        fill(
          'pushEngagementMessage',
          post<string>('ENGAGEMENT', '/admin/messages/save', message),
          (uuid) => ({ uuid, rule: message.rule, name: message.name }),
        ),
    },
  )
}
