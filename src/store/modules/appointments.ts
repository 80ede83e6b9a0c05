import { apiPath } from '@/core/requests/apiPath'
import { createLatest } from '@/core/requests/latestReply'
import { logFailure } from '@/core/notices/tellFailure'
import type { Appointment, AppointmentFilter } from '@/types/appointment'
import type { SelectOption } from '@/types/catalogOption'
import type { ClinicDetails, Partner, ProviderClient } from '@/types/client'
import type { ManualInvoice } from '@/types/invoice'
import type {
  DiagnosisOption,
  Prescription,
  PrescriptionDrug,
  PrescriptionPayload,
} from '@/types/prescription'
import type { SpecialistDetails } from '@/types/specialistDetails'
import type { ProviderReview, SpecialistReview } from '@/types/specialistReview'
import { createPagedList } from '../pagedList'
import { createPromiseCache } from '../promiseCache'
import { get, post } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

interface MyAppointmentsQuestion {
  payload: AppointmentFilter
  /** The page to load; without it, all appointments are loaded. */
  query?: { count?: number; offset?: number }
}

type ClientsRole = 'prov' | 'admin' | 'clinic-admin'

interface TestimonialsQuestion {
  payload: { userID: number; amount: number; index: number }
  /** Adds the reviews to those already loaded, instead of replacing them. */
  getMoreReviews?: boolean
}

interface TestimonialsReply {
  count: number
  list: SpecialistReview[]
}

interface Stars {
  /** From 0 to 5. */
  rating?: number
  ratingCount?: number
}

/** A diagnosis from the consultation notes: either just its name, or a select option that may lack some values. */
type Diagnosis = string | { label: string; value: Partial<DiagnosisOption['value']> }

const buildState = () => ({
  appointments: [] as Appointment[],
  /** One page of the user's appointments. */
  filteredAppointments: [] as Appointment[],
  /** The clients for whom a specialist or an administrator can make an appointment. */
  clients: [] as Partner[],
  providerAppointments: [] as Appointment[],
  allProviderClients: [] as ProviderClient[],
  invoicedClients: [] as Partner[],
  providerReviews: [] as ProviderReview[],
  appsForAnalytics: [] as Appointment[],
  invoiceDetails: null as ManualInvoice | null,
  /** The specialists whom the client has met. */
  partners: [] as Partner[],
  specialistDetails: null as SpecialistDetails | null,
  providerReviewsCount: {} as Stars,
  /**
   * A message that the client wrote before booking. It is sent with the booking, but only to the specialist with this
   * profile slug.
   */
  bookingMessage: null as { specialist: string; text: string } | null,
  /** The id of the appointment whose video session can be joined now. */
  joinAppointmentUuid: '',
  /** The lines of the prescription that is being written. */
  treatment: [] as PrescriptionDrug[],
  /** The index in `treatment` of the drug that was opened last: -1 for a new drug, `{}` if no drug was opened yet. */
  selectedTreatment: {} as number | Record<string, never>,
  diagnosesList: [] as DiagnosisOption[],
  testimonialsCount: 0,
  testimonials: [] as SpecialistReview[],
})

const clientsOf = {
  prov: () => get<Partner[]>('PEMIX_V2', '/specialist/clients/simple'),
  admin: () => get<Partner[]>('PEMIX_V2', '/admin/clients'),
  'clinic-admin': () => get<Partner[]>('PEMIX', '/corporateSpecialist/clients'),
}

const providerAppointments = (filter: AppointmentFilter) =>
  post<Appointment[]>('PEMIX_V2', '/specialist/getAllAppointments', filter)

/** Turns people into options for a select. The first option is empty. */
const asOptions = (partners: Partner[]): SelectOption<number | null>[] => [
  { label: '', value: null },
  ...partners.map(({ id, name }) => ({ label: name, value: id })),
]

function toDiagnosisOption(diagnosis: Diagnosis): DiagnosisOption {
  if (typeof diagnosis === 'string') {
    return { label: diagnosis, value: { value: diagnosis, id: '', checked: true } }
  }
  const { value, id, checked } = diagnosis.value
  return { label: diagnosis.label, value: { value: value || '', id: id ?? '', checked: checked ?? true } }
}

/** The appointments, with their clients, specialists, reviews and prescriptions. */
export function buildAppointments() {
  const state = buildState()
  const latest = createLatest()
  const testimonialPages = createPagedList()
  const reviews = createPromiseCache<ProviderReview[]>({ onlyWhileRunning: true })
  /** The role for which `clients` were loaded. Each role has a list of its own. */
  let clientsRole: ClientsRole | undefined

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        partnersAsDdl: (state) => asOptions(state.partners),
        invoicedClientsAsDdl: (state) => asOptions(state.invoicedClients),
        getTreatment: (state) => state.treatment,
        getSelectedTreatmentIndex: (state) => state.selectedTreatment,
        getSpecificTreatment: (state) => state.treatment[Number(state.selectedTreatment)],
        getDiagnosesList: (state) => state.diagnosesList,
      },
      mutations: {
        ...fieldSetters('update', state, {
          setBookingMessage: 'bookingMessage',
          setCanJoinAppointmentUuid: 'joinAppointmentUuid',
          setTreatment: 'treatment',
          setSelectedTreatment: 'selectedTreatment',
        }),
        setTestimonials(state, testimonials: SpecialistReview[]) {
          if (!testimonials.length) testimonialPages.clear()
          state.testimonials = testimonials
        },
        concatTestimonials(state, testimonials: SpecialistReview[]) {
          state.testimonials = state.testimonials.concat(testimonials)
        },
        addMoreProviderReviews(state, reviews: ProviderReview[]) {
          state.providerReviews = state.providerReviews.concat(reviews)
        },
        addTreatment(state, drug: PrescriptionDrug) {
          state.treatment.push(drug)
        },
        editTreatment(state, drug: PrescriptionDrug) {
          state.treatment = state.treatment.map((held, index) =>
            index === state.selectedTreatment ? drug : held,
          )
        },
        removeTreatment(state) {
          state.treatment = state.treatment.filter((_, index) => index !== state.selectedTreatment)
        },
        clearPrescriptionData(state) {
          latest.forget('setTreatment')
          Object.assign(state, { treatment: [], selectedTreatment: {}, diagnosesList: [] })
        },
        updatedDiagnosesList(state, diagnoses: Diagnosis[]) {
          state.diagnosesList = diagnoses.map(toDiagnosisOption)
        },
      },
    },
    {
      getMyAppointments({ fillLatest }, { payload, query }: MyAppointmentsQuestion) {
        const isPaged = Object.keys(query ?? {}).length > 0
        return fillLatest(
          isPaged ? 'updateFilteredAppointments' : 'updateAppointments',
          post('PEMIX_V2', '/client/getMyAppointments', payload, { params: query }),
        )
      },

      getProviderAppointments: ({ fillLatest }, filter: AppointmentFilter) =>
        fillLatest('updateProviderAppointments', providerAppointments(filter)),

      getProviderChildAppointments: (_, filter: AppointmentFilter) => providerAppointments(filter),

      getClients(
        { state, fillLatest, answerFromStore },
        { userRole, force }: { userRole: ClientsRole; force?: boolean },
      ) {
        if (!force && state.clients.length && clientsRole === userRole) {
          return answerFromStore('updateClients', state.clients)
        }
        return fillLatest('updateClients', clientsOf[userRole](), (clients) => {
          clientsRole = userRole
          return clients
        })
      },

      getAllProviderClients: ({ fill }) =>
        fill('updateAllProviderClients', get('PEMIX_V2', '/specialist/clients')),

      getInvoicedClients: ({ state, fill }, force?: boolean) =>
        !force && state.invoicedClients.length
          ? state.invoicedClients
          : fill('updateInvoicedClients', get('PEMIX_V2', '/specialist/invoicedClients')),

      getPartners: ({ state, fill }) =>
        state.partners.length
          ? state.partners
          : fill('updatePartners', get('PEMIX_V2', '/user/details/partners')),

      /** Loads a specialist's reviews. If `userID` is null, these are the signed-in specialist's own. */
      getProviderReviews({ fillLatest }, { userID }: { userID: number | null }) {
        const load = () =>
          fillLatest('updateProviderReviews', post('PEMIX_PUBLIC_V2', '/provider/getReviews', { userID }))
        return reviews(load, { key: userID })
      },

      /** Loads a specialist's rating. No caller waits for it, so a failure is only logged. */
      getProviderReviewsCount({ fillLatest }, { pemixURL }: { pemixURL?: string }): void {
        if (!pemixURL) return
        const stars = get<Stars>('PEMIX_PUBLIC_V2', apiPath`/profile-page/${pemixURL}/stars`)
        fillLatest('updateProviderReviewsCount', stars).catch(logFailure)
      },

      getTestimonials({ state, commit }, { payload, getMoreReviews = false }: TestimonialsQuestion) {
        const path = '/provider/getReviewsWithCount'
        const request = post<TestimonialsReply>('PEMIX_PUBLIC_V2', path, payload)
        const keep = ({ count = 0, list = [] }: Partial<TestimonialsReply>) => {
          commit(getMoreReviews ? 'concatTestimonials' : 'setTestimonials', list)
          // `count` may include reviews that are never listed, such as hidden ones. An empty page is the end of the list.
          commit('updateTestimonialsCount', list.length ? count : state.testimonials.length)
        }
        return testimonialPages.add(request, keep, !getMoreReviews)
      },

      getAppsForAnalytics: ({ fillLatest }, filter: AppointmentFilter) =>
        fillLatest(
          'updateAppsForAnalytics',
          post('PEMIX_V2', '/appointment/info/getAppsForAnalytics', filter),
        ),

      getInvoiceDetails: ({ fillLatest }, appUuid: string) =>
        fillLatest('updateInvoiceDetails', get('PEMIX_V2', apiPath`/customerInvoice/byAppUuid/${appUuid}`)),

      getSpecialistDetailsById(
        { state: { specialistDetails }, fillLatest, answerFromStore },
        id: number | string,
      ) {
        if (String(specialistDetails?.userID) === String(id)) {
          return answerFromStore('updateSpecialistDetails', specialistDetails)
        }
        const path = apiPath`/specialist-details/${id}`
        return fillLatest('updateSpecialistDetails', get('PEMIX_PUBLIC_V2', path))
      },

      getSpecialistDetails(
        { state: { specialistDetails }, fillLatest, answerFromStore },
        { pemixURL, renew }: { pemixURL: string; renew?: boolean },
      ) {
        if (!renew && specialistDetails?.providerUrl === pemixURL) {
          return answerFromStore('updateSpecialistDetails', specialistDetails)
        }
        const path = apiPath`/profile-page/${pemixURL}/specialist-details`
        return fillLatest('updateSpecialistDetails', get('PEMIX_PUBLIC_V2', path))
      },

      getCustomerInfo: (_, appId: string) =>
        get<ClinicDetails>('PEMIX_V2', apiPath`/appointment/${appId}/clientClinicDetails`),

      isAppFromMedicalDomain: (_, appId: string) =>
        get<boolean>('PEMIX_V2', apiPath`/appointment/${appId}/isMedical`),

      getPrescription({ fillLatest }, { appUUID, userRole }: { appUUID: string; userRole?: string }) {
        const path =
          userRole === 'cust' ? apiPath`/prescription/cust/${appUUID}` : apiPath`/prescription/${appUUID}`
        return fillLatest(
          'setTreatment',
          get<Prescription>('MEDICAL_SERVICE', path),
          ({ drugs }) => drugs ?? [],
        )
      },

      savePrescription: (_, { appUuid, payload }: { appUuid: string; payload: PrescriptionPayload }) =>
        post('MEDICAL_SERVICE', apiPath`/prescription/${appUuid}`, payload),
    },
    latest,
  )
}
