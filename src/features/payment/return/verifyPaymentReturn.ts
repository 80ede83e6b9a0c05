import type { RouteLocationNormalized, RouteParamsGeneric } from 'vue-router'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { isRefusal, statedReason, translatedReason, type ApiErrorBody } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { get } from '@/core/requests/services'
import { dismissOutcome, showOutcome } from './outcomeNotice'
import { PaymentFailure } from './PaymentFailure'
import { markUnpaid, rememberOrder } from './placedOrders'
import { bookingOrderPath, problem, verificationOf } from './verifications'
import { readReturnQuery, type ReturnQuery } from './returnQuery'

export type PaymentOutcome =
  | { code: 'success'; orderID: string; isPaidAtOffice: boolean }
  | { code: 'waitingForValidation'; orderID: string; pendingMessage: string }

/**
 * Checks the outcome of the payment that the page's URL names, and tells the user. Resolves with undefined if the URL
 * names no payment, and with the code `waitingForValidation` if a bank transfer hasn't arrived yet. Rejects with a
 * `PaymentFailure` if the payment failed or its outcome is unknown. Call it again to repeat the check.
 */
export async function verifyPaymentReturn(
  route: Pick<RouteLocationNormalized, 'params'>,
): Promise<PaymentOutcome | undefined> {
  const query = readReturnQuery()
  let orderID = ''
  try {
    orderID = query.value('orderId') ?? ''
    const error = query.value('error')
    if (error !== undefined) notify.error({ text: `[GUP]: ${error}` })

    const checkResult = query.isReturn ? check(query, orderID, route.params) : undefined
    if (error === undefined) return await checkResult
    // Ignores an error from the check, because the error from the URL is thrown instead.
    checkResult?.catch(() => {})
    throw new PaymentFailure(error, orderID)
  } catch (error) {
    if (error instanceof PaymentFailure) throw error
    // The URL is malformed, or has no order id.
    logFailure(error)
    throw new PaymentFailure(getI18n().t('paymentStatus.error'), orderID)
  }
}

async function check(
  query: ReturnQuery,
  orderID: string,
  params: RouteParamsGeneric,
): Promise<PaymentOutcome> {
  dismissOutcome()
  const formErrors = query.value('mpy_form_erros')
  if (formErrors !== undefined) {
    const failure = cardFormFailure(formErrors, orderID)
    showOutcome(...problem(failure.errorMessage))
    throw failure
  }

  if (query.value('directpay') === 'y') return awaitTransfer(orderID)

  const { path, verified, refused } = verificationOf(query, orderID, params)
  const failure = await failureOf(orderID, path)
  // A bank transfer counts as processing until the money has arrived.
  if (failure?.code === 'processing' && query.value('rediFrom') === 'directtransfer')
    return awaitTransfer(orderID)

  if (failure) {
    // An undecided payment isn't marked as unpaid, so that it is checked again before the next payment.
    if (!failure.isUndecided) markUnpaid(orderID)
    showOutcome(...(failure.isUndecided ? problem(failure.errorMessage) : refused(failure)))
    throw failure
  }
  rememberOrder(orderID, { returnAddress: '' })
  showOutcome('success', verified)
  return { code: 'success', orderID, isPaidAtOffice: query.value('offpay') === 'y' }
}

function awaitTransfer(orderID: string): PaymentOutcome {
  const pendingMessage = getI18n().t('generic.appWaitingForPaymentConfirmation')
  showOutcome('success', { text: pendingMessage, permanent: true })
  return { code: 'waitingForValidation', pendingMessage, orderID }
}

/** The timeout is short, because the user waits for the answer and can check again. */
const TIMEOUT = 15_000

/** Checks whether an order is paid. Resolves with undefined if it is, and otherwise with an error. Shows no notice. */
export async function failureOf(
  orderID: string,
  path = bookingOrderPath(orderID),
): Promise<PaymentFailure | undefined> {
  try {
    await get('PEMIX_V2', path, { suppressNotifyErrors: true, timeout: TIMEOUT })
  } catch (error) {
    return verificationFailure(error as ApiErrorBody | undefined, orderID)
  }
}

/** Returns the error for the first invalid field of the card form. `formErrors` is URL-encoded JSON. */
function cardFormFailure(formErrors: string, orderID: string): PaymentFailure {
  const [field] = Object.keys(JSON.parse(decodeURIComponent(formErrors)))
  if (!field) throw new Error('The card form names no field')
  if (field === 'paymentExpMonth' || field === 'paymentExpYear') {
    const text = getI18n().t('bookingWizardV2.paymentErrors.cardExpired')
    return new PaymentFailure(text, orderID, { code: 'cardExpired' })
  }
  console.error('Unknown key:', field)
  return new PaymentFailure(field, orderID, { code: field })
}

/** Only a refusal means that the payment has failed. After a lost reply or a server error, its outcome is unknown. */
function verificationFailure(reply: ApiErrorBody | undefined, orderID: string): PaymentFailure {
  const { t } = getI18n()
  const { errorCode, translationKey } = reply ?? {}
  // A payment in progress has the same error code as a declined payment. Only the translation key differs.
  if (translationKey === 'app.payment.processing') {
    return new PaymentFailure(t(translationKey), orderID, { code: 'processing', errorCode })
  }
  const isVerdict = errorCode || (reply && isRefusal(reply))
  if (!isVerdict) return new PaymentFailure(t('app.payment.unchecked'), orderID, { code: 'unchecked' })
  const message = statedReason(reply ?? {}) || translatedReason(reply) || t('paymentStatus.error')
  return new PaymentFailure(message, orderID, { errorCode })
}
