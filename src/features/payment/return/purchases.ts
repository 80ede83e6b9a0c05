/*
 * Turns the query of a payment return into what is needed to verify one order: the request's path,
 * the notice for success, and a function that makes the notice for a refusal. `purchaseOf` chooses
 * between a paid chat, a pack and an appointment, and nothing is requested or shown here. The
 * texts for success are translated at once, those for a refusal only when `refused` is called with
 * the failure.
 */
import { config } from '@/core/config'
import type { NotifyOptions } from '@/core/notices/notify'
import { apiPath } from '@/core/requests/apiPath'
import { getI18n } from '@/core/sharedInstances'
import type { PaymentFailure } from './PaymentFailure'
import type { ReturnQuery } from './returnQuery'

/** Where an order is verified, and what the user is told of it. */
interface Purchase {
  path: string
  verified: NotifyOptions
  /**
   * The pair holds the kind of notice and its options, in this order, so that it can be spread
   * into a call.
   */
  refused(failure: PaymentFailure): ['info' | 'error', NotifyOptions]
}

/**
 * An unknown or absent `purchase` counts as an appointment. There, `appUuid` from the query wins
 * over `appId`, which is used only if the query lacks that key.
 */
export function purchaseOf(query: ReturnQuery, orderID: string, appId: string): Purchase {
  if (query.purchase === 'profileProduct') return paidChat(orderID, query.value('product'))
  if (query.purchase === 'PACK' || query.purchase === 'PREM') return pack(orderID)
  return appointment(orderID, query.value('appUuid') ?? appId, query.value('offpay') === 'y')
}

function paidChat(orderid: string, product = ''): Purchase {
  const { t, te } = getI18n()
  // Without a product, the key ends in a dot. If English has no text for the key, the notice has
  // only the general sentence.
  const nameKey = `paidChatProduct.${product}`
  return {
    path: apiPath`/specialist/store/verifyStoreOrder/${orderid}`,
    verified: { text: `${t('analytics.infoSuccBought')} ${te(nameKey, 'en') ? t(nameKey) : ''}` },
    refused: (failure) => [
      'error',
      {
        text: isUnfinished(failure)
          ? filled('paymentProcessNotCompleted', { orderid })
          : failure.errorMessage,
      },
    ],
  }
}

const pack = (transid: string): Purchase => ({
  path: bookingOrderPath(transid),
  verified: { text: filled('appPackBoughtMsg', { transid }), hideAfter: 10 },
  refused: (failure) =>
    problem(
      isUnfinished(failure)
        ? filled('appPackPaymentProcessNotCompleted', { transid, errorMessage: failure.errorMessage })
        : failure.errorMessage,
    ),
})

const appointment = (transid: string, appuuid: string, isPaidAtOffice: boolean): Purchase => ({
  path: bookingOrderPath(transid),
  verified: isPaidAtOffice
    ? { text: getI18n().t('generic.offlinePaymentSuccess'), permanent: true }
    : { text: filled('appBoughtMsg', { appuuid, transid }), hideAfter: 10 },
  refused: ({ errorMessage }) =>
    problem(filled('appPaymentProcessNotCompleted', { appuuid, transid, errorMessage })),
})

export const problem = (text: string): ['info', NotifyOptions] => [
  'info',
  { title: getI18n().t('paymentStatus.error'), text, permanent: true },
]

const bookingOrderPath = (orderID: string) => apiPath`/appointment/info/verifyBookingOrder/${orderID}`

/**
 * `Number` lets a code that arrives as text, such as "12", equal the number 12. A missing code
 * becomes NaN, which equals nothing.
 */
const isUnfinished = ({ errorCode }: PaymentFailure) =>
  Number(errorCode) === config.constants.errorCodes.UNFINISHED_PAYMENT_PROCESS

/** These texts mark their places with square brackets. */
const filled = (key: string, values: Record<string, string>) =>
  getI18n()
    .t(`public.specialistSearch.${key}`)
    .replace(/\[(\w+)\]/g, (place, name: string) => values[name] ?? place)
