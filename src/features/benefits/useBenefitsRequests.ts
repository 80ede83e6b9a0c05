import { ref, watch, type Ref } from 'vue'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure, errorBody, type ApiErrorBody } from '@/core/requests/requestFailure'
import { hadNoReply } from '@/core/requests/transport'
import { getI18n } from '@/core/sharedInstances'
import { article } from '@/i18n/addresses'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { post } from '@/core/requests/services'

/** How a claim or a purchase ended. The type is "notice" if the outcome is unknown. */
export interface Result {
  type: 'success' | 'error' | 'notice'
  title: string
  subtitle: string
  handler?: { label: string; onClick(): void }
}

/**
 * `isLate` means that the dialog was closed or the page left before the reply. `unanswered` means that no reply came,
 * so the request may have worked.
 */
export type Answer<Reply> = { isLate: boolean } & (
  { ok: true; reply: Reply } | { ok: false; errorCode: ApiErrorBody['errorCode']; unanswered: boolean }
)

export const contactUs = (): Result['handler'] => ({
  label: getI18n().t('app.contactUs'),
  onClick: () => void openBrowserWindow(article('contact')),
})

const unchecked = (): Result => ({
  type: 'notice',
  title: getI18n().t('app.benefits.uncheckedTitle'),
  subtitle: getI18n().t('app.benefits.unchecked'),
})

/** Sends the requests that activate or buy benefits. */
export function useBenefitsRequests(isOpen: Ref<boolean>, added: () => void) {
  const isLoading = ref(false)
  const result = ref<Result>()
  const latest = createLatest()

  watch(isOpen, () => {
    latest.forget()
    isLoading.value = false
  })

  async function ask<Reply>(path: string, data: object): Promise<Answer<Reply>> {
    const isWanted = latest.ask()
    dismissRequestFailure()
    isLoading.value = true
    try {
      const reply = await post<Reply>('CUSTOMER_COMPANY', path, data, { suppressNotifyErrors: true })
      return { ok: true, reply, isLate: !isWanted() }
    } catch (error) {
      logFailure(error)
      const { errorCode } = errorBody(error)
      return { ok: false, errorCode, unanswered: hadNoReply(error), isLate: !isWanted() }
    } finally {
      if (isWanted()) isLoading.value = false
    }
  }

  /** Shows the result in the dialog, or in a notice if the dialog has been closed. */
  function finish(answer: Answer<unknown>, known: Result): void {
    const unanswered = !answer.ok && answer.unanswered
    const ending = unanswered ? unchecked() : known
    // Even if no reply came, the client may have new benefits.
    if (answer.ok || unanswered) added()
    if (answer.isLate) notify[ending.type]({ title: ending.title, caption: ending.subtitle })
    else result.value = ending
  }

  return { isLoading, result, ask, finish }
}
