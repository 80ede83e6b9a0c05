import { ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { config } from '@/core/config'
import { isValidEmail } from '@/core/formats/email'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { notify } from '@/core/notices/notify'
import { sendApiRequest } from '@/core/requests/request'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { tellFailure } from '@/core/notices/tellFailure'
import { useCaptcha } from '@/plugins/captcha'
import { useResendCountdown } from '@/design-system/controls/useResendCountdown'

/** Has a link mailed with which the user sets a new password. */
export function useRecovery() {
  const { t } = useI18n()
  const captcha = useCaptcha()
  const { canResend, timeLeft, startCountdown } = useResendCountdown(30)

  const email = ref('')
  const isInvalid = ref(false)
  const isSent = ref(false)
  let isSending = false

  async function send(): Promise<void> {
    dismissRequestFailure()
    isInvalid.value = !isValidEmail(email.value)
    if (isInvalid.value) return hint.error({ title: t('public.login.invalidEmail') })
    if (isSending) return
    const recaptcha = await captcha.solve()
    if (!recaptcha) return

    isSending = true
    loadingOverlay.show()
    try {
      const reply = await sendApiRequest({
        modulePath: config.MODULE_PATHS.PEMIX_PUBLIC_V2,
        path: '/account/createRecovery',
        data: { email: email.value, recaptcha },
      })
      if (reply) {
        isSent.value = true
        startCountdown()
      } else {
        notify.error({ title: t('generic.serverError') })
      }
    } catch (error) {
      tellFailure(error)
    } finally {
      loadingOverlay.hide()
      isSending = false
    }
  }

  return { email, isInvalid, isSent, canResend, timeLeft, send }
}
