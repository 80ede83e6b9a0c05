import { computed, onScopeDispose, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { isValidEmail } from '@/core/formats/email'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { post } from '@/core/requests/services'
import { failureText } from '@/core/requests/failureText'
import { useSending } from '@/core/requests/useSending'
import { login, type Credentials } from './loginService'
import { storedRespondentIds } from './respondentIds'
import { useLoginSteps } from './useLoginSteps'

interface Options {
  callback: () => Credentials['callback']
  onLoginOk: () => void
}

/** The login form asks for the e-mail address first, and then for the password. */
export function useLoginForm({ callback, onLoginOk }: Options) {
  const { t } = useI18n()
  const route = useRoute()
  const { step, goTo } = useLoginSteps()

  const username = ref('')
  const password = ref('')
  /** False if the back end says that the account with this e-mail address has no password. */
  const canLogin = ref(true)
  /** Why the last try failed. */
  const loginMessage = ref('')
  const wasTried = ref(false)
  const { isSending, send } = useSending()

  const isComplete = computed(
    () => isValidEmail(username.value) && (step.value === 'email' || password.value !== ''),
  )
  const errorText = computed(
    () =>
      loginMessage.value ||
      (wasTried.value && !isComplete.value ? t('generic.alertCompleteAllMandatory') : ''),
  )

  watch([username, password], () => (loginMessage.value = ''))
  watch(username, () => (canLogin.value = true))
  watch(step, () => {
    loginMessage.value = ''
    wasTried.value = false
  })

  // If the user leaves the page while a request is running, the loading overlay must disappear.
  onScopeDispose(() => isSending.value && loadingOverlay.hide())

  /** Submits the current step. */
  const goOn = () =>
    send(async () => {
      wasTried.value = true
      if (!isComplete.value) return
      await loadingOverlay.during(step.value === 'email' ? checkAddress() : sendPassword())
    })

  async function checkAddress(): Promise<void> {
    try {
      const reply = await post('PEMIX_PUBLIC_V2', '/account/canLogin', username.value, {
        headers: { 'Content-Type': 'text/plain' },
        timeout: 20_000,
        suppressNotifyErrors: true,
      })
      canLogin.value = reply === true
      if (canLogin.value) goTo('password')
    } catch (error) {
      canLogin.value = true
      loginMessage.value = failureText(error)
    }
  }

  async function sendPassword(): Promise<void> {
    loginMessage.value = ''
    try {
      const credentials = { username: username.value, password: password.value, callback: callback() }
      await login(credentials, undefined, storedRespondentIds(), route.query)
      onLoginOk()
    } catch (text) {
      loginMessage.value = String(text)
    }
  }

  return { step, goTo, username, password, canLogin, errorText, goOn }
}
