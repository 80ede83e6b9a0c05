/*
 * Decides where a paid order is verified and which notices follow, from the query and, if that
 * doesn't name the purchase, from the route's parameters. `check` requests the `path`, then shows
 * `verified`, or the result of `refused` if the payment was turned down. For an undecided payment
 * it uses `problem` directly, so `refused` needs no case for that.
 */
import type { RouteParamsGeneric } from 'vue-router'
import { config } from '@/core/config'
import type { NotifyOptions } from '@/core/notices/notify'
import { apiPath } from '@/core/requests/apiPath'
import { getI18n } from '@/core/sharedInstances'
import type { PaymentFailure } from './PaymentFailure'
import type { ReturnQuery } from './returnQuery'

/** Where an order is verified, and the notices about its outcome. */
interface Verification {
  path: string
  verified: NotifyOptions
  refused(failure: PaymentFailure): ['info' | 'error', NotifyOptions]
}

export function verificationOf(query: ReturnQuery, orderID: string, params: RouteParamsGeneric) {
  if (query.purchase === 'profileProduct') {
    const path = apiPath`/specialist/store/verifyStoreOrder/${orderID}`
    return product(path, orderID, chatBought(query.value('product')))
  }
  if (query.purchase === 'PACK' || query.purchase === 'PREM') return pack(orderID)

  // If `purchase` doesn't say what was bought, the route's parameters do.
  const path = bookingOrderPath(orderID)
  // Chats and vouchers that only the route names are verified as booking orders. The store's path
  // is just for `profileProduct`.
  if (params.paidChatProduct) return product(path, orderID, chatBought(String(params.paidChatProduct)))
  if (params.voucherCode) return product(path, orderID, getI18n().t('bookingWizardV2.voucherReady'))

  // The fallback to "" keeps `String` from turning a missing parameter into the text "undefined".
  const appId = query.value('appUuid') ?? String(params.appId ?? '')
  return appointment(orderID, appId, query.value('offpay') === 'y')
}

/**
 * `te` asks for the English text, so a code that has none adds nothing to the general sentence.
 */
function chatBought(code = ''): string {
  const { t, te } = getI18n()
  const nameKey = `paidChatProduct.${code}`
  return `${t('analytics.infoSuccBought')} ${te(nameKey, 'en') ? t(nameKey) : ''}`
}

/**
 * Unlike the notices from `problem`, a refusal here is of the kind `error`, and it isn't marked as
 * permanent.
 */
const product = (path: string, orderid: string, boughtText: string): Verification => ({
  path,
  verified: { text: boughtText },
  refused: (failure) => [
    'error',
    {
      text: isUnfinished(failure) ? filled('paymentProcessNotCompleted', { orderid }) : failure.errorMessage,
    },
  ],
})

/**
 * The name `transid` must match the placeholder "[transid]" in the translations, because `filled`
 * looks values up by name. After renaming it, the user would see the placeholder itself.
 */
const pack = (transid: string): Verification => ({
  path: bookingOrderPath(transid),
  verified: { text: filled('appPackBoughtMsg', { transid }), hideAfter: 10 },
  refused: (failure) =>
    problem(
      isUnfinished(failure)
        ? filled('appPackPaymentProcessNotCompleted', { transid, errorMessage: failure.errorMessage })
        : failure.errorMessage,
    ),
})

const appointment = (transid: string, appuuid: string, isPaidAtOffice: boolean): Verification => ({
  path: bookingOrderPath(transid),
  verified: isPaidAtOffice
    ? { text: getI18n().t('generic.offlinePaymentSuccess'), permanent: true }
    : { text: filled('appBoughtMsg', { appuuid, transid }), hideAfter: 10 },
  // The reason is always part of the text, so unfinished payments need no case of their own.
  refused: ({ errorMessage }) =>
    problem(filled('appPaymentProcessNotCompleted', { appuuid, transid, errorMessage })),
})

export const problem = (text: string): ['info', NotifyOptions] => [
  'info',
  { title: getI18n().t('paymentStatus.error'), text, permanent: true },
]

/**
 * Also the default path of `failureOf`, for callers that know only an order's id.
 */
export const bookingOrderPath = (orderID: string) => apiPath`/appointment/info/verifyBookingOrder/${orderID}`

/**
 * A missing `errorCode` becomes NaN and so never counts as unfinished.
 */
const isUnfinished = ({ errorCode }: PaymentFailure) =>
  Number(errorCode) === config.constants.errorCodes.UNFINISHED_PAYMENT_PROCESS

/** Translates a text and fills in its placeholders, such as "[transid]". */
const filled = (key: string, values: Record<string, string>) =>
  getI18n()
    .t(`public.specialistSearch.${key}`)
    .replace(/\[(\w+)\]/g, (place, name: string) => values[name] ?? place)
