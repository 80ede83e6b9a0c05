import { apiPath } from '@/core/requests/apiPath'
import { createLatest } from '@/core/requests/latestReply'
import type { ApiErrorBody } from '@/core/requests/requestFailure'
import { TransportError } from '@/core/requests/transport'
import type { Translator } from '@/core/sharedInstances'
import type {
  Beneficiary,
  BillingMethod,
  BookingAppDetails,
  BookingClientDetails,
  BookingPageDetails,
  BookingSpecialist,
  CompanyBooking,
  FreeBooking,
  MinimalUserDetails,
  OrderSummary,
  PaidChatDetails,
  PaymentTypeCode,
  Voucher,
  VoucherDetails,
} from '@/types/booking'
import type { CreditEntry } from '@/types/credits'
import type { PersonalDetails } from '@/types/personalDetails'
import type { SessionTypeCode } from '@/types/slot'
import { get, post } from '@/core/requests/services'
import { defineModule, fieldSetters } from '../typedStore'

interface CustomerDetails extends PersonalDetails {
  /** The parts of the time zone's name, such as "Europe" and "Bucharest". */
  timezoneCountry?: string
  timezoneRegion?: string
}

interface SlotKey {
  /** Slug of the specialist's public profile. */
  pemixUrl: string
  /** Epoch milliseconds. The value is a string if it comes from the URL. */
  slotStart: number | string
}

interface NewSlot {
  specialistUrl: string
  slotStartDate: number | string
}

/** An appointment, or a slot, whose terms the client accepts. */
interface AcceptedTerms extends Partial<SlotKey> {
  appId?: string
  /** Titles of a partner clinic's own terms, such as "Dasolin's Terms and conditions". */
  listOfTcs?: string[]
}

interface PaidChatQuestion {
  /** Loads the paid chat from the public API, which needs no login. */
  bookingPreview?: boolean
  details: { profileID: number | string; productName: string }
}

/**
 * Asks whether the client can buy a session at their company's expense. If several fields are set, only the first one
 * counts.
 */
interface CanBuyQuestion {
  appId?: string
  domain?: string
  specId?: number
}

/** One field of a record, with its new value. */
type FieldChange<Fields> = { [F in keyof Fields]-?: { field: F; data: Fields[F] } }[keyof Fields]

const emptyTexts = { setup: '', success: '', pending: '', failed: '' }

const buildPageDetails = (): BookingPageDetails => ({
  context: '',
  titles: { ...emptyTexts },
  subtitles: { ...emptyTexts },
  orderID: '',
  appointmentWithIssues: false,
  corporateProductId: '',
  failedReason: '',
})

/** The initial values of the fields that each new booking resets. */
const buildChoice = () => ({
  bookingCustomerDetails: [] as CustomerDetails,
  /** The part of the price that the client pays with credits. */
  usedCredits: 0,
  appId: '' as string | undefined,
  paidChatDetails: {} as PaidChatDetails,
  /** The code of the chosen paid chat. */
  paidChatProduct: '',
  /** The id of the specialist's profile; only set for a paid chat. */
  profileId: '' as string | number,
  /** Payment methods that this specialist accepts in addition to the usual ones, such as "Health insurance". */
  externalPayMethod: [] as Record<string, unknown>[],
  /**
   * Whether a person or a company is billed. It isn't part of the details below, since they are replaced when the
   * client chooses another time or product.
   */
  billingMethod: undefined as BillingMethod | undefined,
  /** The last valid amount that the client entered for each credit, by the credit's name. */
  lastGood: {} as Record<string, number>,
  /** The client's credits. The keys are the names of the credits, such as "Pemix". */
  creditEntry: {} as Record<string, CreditEntry>,
  useLastCard: 'useLastCard' as 'useLastCard' | 'useAnotherCard',
  selectedPaymentType: '' as PaymentTypeCode | '',
  bookingAppDetails: {} as BookingAppDetails,
  bookingClientDetails: {} as BookingClientDetails,
  bookingSpecialistDetails: { specialistMapMarker: {} } as BookingSpecialist,
  voucherCode: '',
  voucherDetails: {} as VoucherDetails,
  paidChatDetailsSummary: {} as OrderSummary,
  /** Whether the client can buy the session at their company's expense; null until the back end replies. */
  canBuy: null as boolean | null,
})

const buildState = () => ({
  ...buildChoice(),
  paidChatDetails: { currency: '', title: '', specialist: '' } as PaidChatDetails,
  bookingAppDetails: { currency: '' } as BookingAppDetails,
  bookingPageDetails: buildPageDetails(),
  /** The slug of the specialist's public profile. Other records call it `pemixUrl`, `pemixURL` or `profileURL`. */
  providerUrl: '',
  voucherDetails: { currency: '', title: '' } as VoucherDetails,
  vouchersList: [] as Voucher[],
  minimalUserDetails: {} as MinimalUserDetails,
  beneficiary: {} as Beneficiary,
  corporateProductId: undefined as string | number | undefined,
})

const getClientDetails = () => get<BookingClientDetails>('PEMIX_PUBLIC_V2', '/bookingWizard/client/details')

function toCustomerDetails(details: PersonalDetails): CustomerDetails {
  const { phoneCountryCode, timezone } = details
  const [timezoneCountry = '', timezoneRegion = ''] = (timezone ?? '').split('/')
  return {
    ...details,
    phoneCountryCode: phoneCountryCode === 'null' ? null : phoneCountryCode,
    timezoneCountry,
    timezoneRegion,
  }
}

/** Keeps the client's choice between an online and an office meeting when the same meeting is loaded again. */
const withChosenMeetingType =
  (state: { bookingAppDetails: BookingAppDetails }) => (details: BookingAppDetails) => {
    const { startDate, sessionTypeCode } = state.bookingAppDetails
    // `sessionType` is a display name and may be translated, so `sessionTypeCode` is checked as well.
    const offersChoice = [details.sessionType, details.sessionTypeCode].includes('Both')
    const isSame = offersChoice && details.startDate === startDate
    return isSame ? { ...details, sessionType: 'Both', sessionTypeCode } : details
  }

/** Returns the failed reply's body. If there is none, returns a new body with the error's message. */
function errorBodyOf(error: unknown): ApiErrorBody {
  const body = error instanceof TransportError ? error.response?.data : error
  if (body && typeof body === 'object' && !(body instanceof Error)) return body
  return { errorMessage: error instanceof Error ? error.message : String(error) }
}

function canBuyPath({ appId, domain, specId }: CanBuyQuestion) {
  if (appId) return apiPath`/client/company/canBuy/appointment/${appId}`
  if (domain) return apiPath`/client/company/canBuy/domain/${domain}`
  return apiPath`/client/company/canBuy/fromSpecialist/${specId ?? ''}`
}

/** The data of the booking page, on which a client books a meeting, a paid chat or a voucher. */
export function buildBooking() {
  const state = buildState()
  const latest = createLatest()

  return defineModule(
    {
      state,
      getters: {
        getAppId: (state) => state.appId,
        getMinimalUserDetails: (state) => state.minimalUserDetails,
        getBeneficiary: (state) => state.beneficiary,
      },
      mutations: {
        ...fieldSetters('set', state, {
          updateCustomerDetails: 'bookingCustomerDetails',
          updateCardSelection: 'useLastCard',
          updateUsedCredits: 'usedCredits',
          updatePaidChatDetails: 'paidChatDetails',
          updatePaidChatDetailsSummary: 'paidChatDetailsSummary',
          updateVoucherDetails: 'voucherDetails',
          updateVouchersList: 'vouchersList',
        }),
        updateMeetingType(state, code: SessionTypeCode) {
          state.bookingAppDetails.sessionTypeCode = code
        },
        updateBookingDetailsField(state, { field, data }: FieldChange<BookingClientDetails>) {
          Object.assign(state.bookingClientDetails, { [field]: data })
        },
        updatePaidChatDetailsField(state, { field, data }: FieldChange<PaidChatDetails>) {
          Object.assign(state.paidChatDetails, { [field]: data })
        },

        /** Prepares a new booking. Clears the last booking's data, and ignores replies that still arrive for it. */
        resetState(state, { t }: Pick<Translator, 't'>) {
          latest.forget()
          Object.assign(state, buildChoice(), { appId: undefined })
          state.bookingPageDetails = {
            ...buildPageDetails(),
            context: 'setup',
            titles: {
              setup: t('bookingWizardV2.completeBooking'),
              success: t('bookingWizardV2.yourBookingIsSet'),
              pending: t('bookingWizardV2.yourBookingIsPending'),
              failed: t('bookingWizardV2.paymentFailed'),
            },
            subtitles: {
              setup: '',
              success: t('bookingWizardV2.thankYouForYourOrder'),
              pending: t('bookingWizardV2.bookingPending'),
              failed: t('bookingWizardV2.paymentErrors.insufficientFunds'),
            },
          }
        },
      },
    },
    {
      bookingSpecialistDetails: ({ fillLatest }, pemixUrl: string) =>
        fillLatest(
          'setBookingSpecialistDetails',
          get('PEMIX_PUBLIC_V2', apiPath`/bookingWizard/specialist/${pemixUrl}`),
        ),

      getAppDetails: ({ state, fillLatest }, { appId }: { appId: string }) =>
        fillLatest(
          'setBookingAppDetails',
          get<BookingAppDetails>('PEMIX_PUBLIC_V2', apiPath`/bookingWizard/app/${appId}`),
          withChosenMeetingType(state),
        ),

      /** Loads an appointment that was already ordered, for the page on which it is paid by card. */
      getExtendedAppDetails: ({ fillLatest }, { appId }: { appId: string }) =>
        fillLatest(
          'setBookingAppDetails',
          get('PEMIX_PUBLIC_V2', apiPath`/bookingWizard/appointment/${appId}`),
        ),

      /** Loads a time that can be booked. On a failure it shows no notice, but rejects with the back end's reason. */
      async getSlotDetails({ state, fillLatest }, { pemixUrl, slotStart }: SlotKey) {
        const path = apiPath`/public/bookingWizard/slot/${pemixUrl}/${slotStart}/details`
        const request = get<BookingAppDetails>('PEMIX_V2', path, { suppressNotifyErrors: true })
        return fillLatest('setBookingAppDetails', request, withChosenMeetingType(state)).catch((error) => {
          throw errorBodyOf(error)
        })
      },

      createSlot({ fillLatest }, { specialistUrl, slotStartDate }: NewSlot) {
        const path = apiPath`/bookingWizard/slot/${specialistUrl}/${slotStartDate}`
        return fillLatest('setBookingAppDetails', get('PEMIX_PUBLIC_V2', path))
      },

      bookingClientDetails: ({ fillLatest }) => fillLatest('setBookingClientDetails', getClientDetails()),

      /** Reloads the client's billing details after the client has changed them. */
      refreshBillingLines: ({ state, fillLatest }) =>
        fillLatest('setBookingClientDetails', getClientDetails(), (details) => ({
          ...details,
          // Keeps the client's choice whether to save the card for later payments.
          payFaster: state.bookingClientDetails.payFaster,
        })),

      getCustomerDetails: ({ fillLatest }) =>
        fillLatest(
          'updateCustomerDetails',
          get<PersonalDetails>('PEMIX_V2', '/client/personalInfo'),
          toCustomerDetails,
        ),

      getFreeMeetingUserDetails: ({ fill }) =>
        fill('setMinimalUserDetails', get('PEMIX', '/client/personalInfoSimple')),

      saveBookingUserDetails: (_, details: MinimalUserDetails) =>
        post('PEMIX', '/client/personalInfoSimple', details),

      getBeneficiary: ({ fill }) => fill('setBeneficiary', get('PEMIX', '/client/beneficiary')),

      saveBeneficiary: (_, beneficiary: Beneficiary) => post('PEMIX', '/client/beneficiary', beneficiary),

      getPaidChatDetails({ fillLatest }, { bookingPreview, details }: PaidChatQuestion) {
        const request = bookingPreview
          ? post<PaidChatDetails>('PEMIX_PUBLIC_V2', '/bookingWizard/paidChat', details)
          : post<PaidChatDetails>('PEMIX_V2', '/specialist/store/getPaidChatWizardDetails', details)
        return fillLatest('updatePaidChatDetails', request)
      },

      getPaidChatDetailsSummary: ({ fillLatest }, question: Record<string, unknown>) =>
        fillLatest(
          'updatePaidChatDetailsSummary',
          post('PEMIX_V2', '/clientDashboard/getPaidChatDetails', question),
        ),

      getProductSummary: ({ fillLatest }, { orderId }: { orderId: number | string }) =>
        fillLatest(
          'updatePaidChatDetailsSummary',
          get('PEMIX_V2', apiPath`/store/order/${orderId}/product/details`),
        ),

      getVoucherWizardDetails: ({ fillLatest }, voucher: { productName: string }) =>
        fillLatest('updateVoucherDetails', post('PEMIX_V2', '/store/getWizardDetails', voucher)),

      getVouchersList: ({ fill }) => fill('updateVouchersList', get('PEMIX_PUBLIC_V2', '/store/vouchers')),

      getCanBuy: ({ fillLatest }, question: CanBuyQuestion) =>
        fillLatest('setCanBuy', get('PEMIX_V2', canBuyPath(question))),

      getPaymentMethods: ({ fillLatest }, providerUserId: number) =>
        fillLatest(
          'setExternalPayMethod',
          get('PEMIX_V2', apiPath`/payments/method/forSpec/${providerUserId}`),
        ),

      getBraintreeClientAuthorization: () => get('PEMIX_V2', '/payments/braintreeToken'),

      /**
       * Accepts the terms of an appointment or a slot. For a slot, the reply contains the id of the new appointment.
       */
      bookingTerms(_, { appId, pemixUrl = '', slotStart = '', listOfTcs }: AcceptedTerms) {
        const path = appId
          ? apiPath`/appointment/${appId}/acceptBookingTerms`
          : apiPath`/public/bookingWizard/slot/${pemixUrl}/${slotStart}/acceptBookingTerms`
        return listOfTcs?.length
          ? post<{ appUUID?: string }>('PEMIX_V2', path, listOfTcs)
          : get<{ appUUID?: string }>('PEMIX_V2', path)
      },

      paidChatTerms: (_, saleID: number | string) =>
        get('PEMIX_V2', apiPath`/specialist/store/acceptPaidChatTerms/${saleID}`),

      /** Places an order. Resolves with the order's id in `obj`, or with the reason for a refusal in `errorMessage`. */
      bookings: (_, order: FormData) =>
        post<{ obj?: string; errorMessage?: string }>('PEMIX', '/bookings', order),

      completeFreeBooking: (_, booking: FreeBooking) =>
        post('PEMIX_V2', '/appointment/action/bookFree', booking),

      corporateBook: (_, booking: CompanyBooking) =>
        post<{ successMessage?: string }>('PEMIX_V2', '/client/company/book', booking),

      resendBookingEmail: (_, appUuid: string) =>
        post('PEMIX_V2', '/client/resendOnBookingEmail', appUuid, {
          headers: { 'Content-Type': 'text/plain' },
        }),
    },
    latest,
  )
}
