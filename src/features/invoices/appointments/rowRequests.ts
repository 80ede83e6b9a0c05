/*
 * Carries out the requests that the menu of an appointment invoice can start. Reversal and code
 * renewal share `confirmThenGet`, while the money-back request has its own dialog, which returns
 * until the request succeeds or the client cancels. All of them send through `succeeds`, which
 * tells the user about a failure and turns it into `false`. Callers can therefore update their row
 * on `true` and need no error handling for a failed request.
 */
import { Dialog } from 'quasar'
import { askConfirmation } from '@/core/notices/confirmation'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { notify } from '@/core/notices/notify'
import { tellFailure } from '@/core/notices/tellFailure'
import { apiPath } from '@/core/requests/apiPath'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { get, post } from '@/core/requests/services'

// Each exported function asks for a confirmation or a reason, sends a request and resolves with `true` on success.

const t = (key: string) => getI18n().t(key)

/**
 * Takes a function instead of a promise, so that the previous failure message is dismissed before
 * the new request starts.
 */
async function succeeds(request: () => Promise<unknown>): Promise<boolean> {
  dismissRequestFailure()
  try {
    await loadingOverlay.during(request())
    return true
  } catch (error) {
    tellFailure(error)
    return false
  }
}

/**
 * If the user declines, `&&` stops here, and no request is sent.
 */
const confirmThenGet = async (question: string, path: string, options?: { isDeletion: boolean }) =>
  (await askConfirmation(question, { ...options, yesOrNo: true })) && succeeds(() => get('PEMIX_V2', path))

export async function reverseManualInvoice(id: string): Promise<boolean> {
  const path = apiPath`/appointment/${id}/refundInstantOffline`
  const isDone = await confirmThenGet(t('invoices.reverseInvoiceConfirm'), path, { isDeletion: true })
  if (isDone) notify.success({ title: t('generic.success') })
  return isDone
}

export async function renewValidationCode(id: string): Promise<boolean> {
  const question = `${t('appCalendar.areYouSureYouWantTo')} ${t('analytics.regenerateOfflineToken')}?`
  const isDone = await confirmThenGet(question, apiPath`/appointment/${id}/regenerateOfflineToken`)
  if (isDone) notify.info({ text: t('appointments.successfullyValidationCode') })
  return isDone
}

/** Asks clients why they want their money back, and sends the request. If it fails, the dialog opens again. */
export async function requestMoneyBack(id: string, written = ''): Promise<boolean> {
  const data = await askMotivation(written)
  // Undefined means cancelled, while an empty string means that OK was pressed without a text.
  // This check has to come first, because `trim` would throw on undefined.
  if (data === undefined) {
    // An earlier round may have left the hint about the missing text on the screen.
    hint.clear()
    return false
  }
  if (!data.trim()) {
    hint.notice({ title: t('analytics.detailsMandatory'), text: t('analytics.fillInMotivation') })
  } else if (await succeeds(() => post('PEMIX_V2', '/appointment/info/requestMoneyBack', { id, data }))) {
    notify.success({ text: t('analytics.successfullyRequestedMoneyBack') })
    return true
  }
  // Asks again after an empty text or a failed request. A text of only spaces becomes an empty
  // field, but " too late " comes back exactly as typed, so the client needn't write it again.
  return requestMoneyBack(id, data.trim() && data)
}

function askMotivation(model: string): Promise<string | undefined> {
  const title = t('analytics.requestYourMoneyBack')
  const message = t('analytics.fillInMotivation')
  // Closing the dialog also calls `onDismiss` after OK. A promise settles only once, so the text
  // from `onOk` stays, and undefined counts only if OK wasn't pressed.
  return new Promise((resolve) => {
    Dialog.create({
      title,
      message,
      class: 'confirmation',
      'aria-label': title,
      // Without this, a tap outside the dialog would close it and lose the text.
      noBackdropDismiss: true,
      prompt: { model, type: 'textarea', outlined: true, 'aria-label': message },
      ok: { label: t('generic.ok'), color: 'primary' },
      cancel: { label: t('generic.cancel'), color: 'primary', outline: true },
    } as Parameters<typeof Dialog.create>[0])
      .onOk(resolve)
      .onDismiss(() => resolve(undefined))
  })
}
