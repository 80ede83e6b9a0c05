/*
 * Asks the back end to mail a recovery link and tracks whether it was sent and when it can be sent
 * again. A valid address and a solved captcha must come before the request, and only a non-empty
 * reply sets `isSent` and starts the countdown. `askForLink` doesn't look at `canResend`, so
 * holding back a repeat is up to the caller.
 */
import { ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { isValidEmail } from '@/core/formats/email'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useSending } from '@/core/requests/useSending'
import { useCaptcha } from '@/plugins/captcha'
import { useResendCountdown } from '@/design-system/controls/useResendCountdown'
import { post } from '@/core/requests/services'

/** Sends the user an e-mail with a link for setting a new password. */
export function useRecovery() {
  const { t } = useI18n()
  const captcha = useCaptcha()
  const { canResend, timeLeft, startCountdown } = useResendCountdown(30)

  const email = ref('')
  const isInvalid = ref(false)
  const isSent = ref(false)
  const { isSending, send } = useSending()

  async function askForLink(): Promise<void> {
    dismissRequestFailure()
    isInvalid.value = !isValidEmail(email.value)
    if (isInvalid.value) return hint.error({ title: t('public.login.invalidEmail') })
    // Checked before the captcha, so that no captcha is solved while a request is still running.
    if (isSending.value) return
    const recaptcha = await captcha.solve()
    if (!recaptcha) return

    await send(async () => {
      const data = { email: email.value, recaptcha }
      const request = post('PEMIX_PUBLIC_V2', '/account/createRecovery', data)
      // A reply without content counts as a failure too.
      if (!(await loadingOverlay.during(request))) return hint.error({ title: t('generic.serverError') })
      isSent.value = true
      startCountdown()
    })
  }

  return { email, isInvalid, isSent, canResend, timeLeft, askForLink }
}
