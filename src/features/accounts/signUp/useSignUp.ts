/*
 * Runs the sign-up: it checks the form, waits for the e-mail check and the captcha, creates the
 * account and then signs its owner in. The user can edit or close the form during each wait, so
 * `submit` looks again after both before it goes on. `created` links separate tries: it lets a
 * later one go on to the login when the account already exists from an earlier one.
 */
import { computed, getCurrentScope, reactive, ref, toRef, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { isValidEmail } from '@/core/formats/email'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { notify } from '@/core/notices/notify'
import { usePemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { failureText } from '@/core/requests/failureText'
import { hadNoReply, TransportError } from '@/core/requests/transport'
import { useSending } from '@/core/requests/useSending'
import { platformDocuments } from '@/design-system/platformDocuments'
import { useCaptcha } from '@/plugins/captcha'
import { useStore } from '@/store'
import { post } from '@/core/requests/services'
import type { SignupRequest } from '@/types/signupRequest'
import { login, type Credentials } from '../login/loginService'
import { acceptsCharacters, fitsLogin, isPasswordValid } from '../password/passwordRules'
import { storedRespondentIds } from '../login/respondentIds'
import { campaign, deviceTime, invitation, referrer } from './signUpRequest'
import { useEmailCheck } from './useEmailCheck'

interface Options {
  isSpec: () => boolean
  callback: () => Credentials['callback']
  /** Scrolls to the checkbox for the terms, if the user hasn't ticked it. */
  showTerms: () => void
  /** Called when the account has been created, before the user is signed in. */
  onSignupOk: () => void
}

/** Creates an account and signs its owner in. */
export function useSignUp({ isSpec, callback, showTerms, onSignupOk }: Options) {
  const { t, locale } = useI18n()
  const route = useRoute()
  const store = useStore()
  const analytics = usePemixAnalytics()
  const captcha = useCaptcha()

  // Read once, during setup, unlike the campaign, which is read from the query when the form is
  // sent.
  const source = { ...deviceTime(), referrer: referrer(route.query) }
  const fields = reactive({ username: '', password: '', refCode: invitation(route.query) })
  const termsAndConditions = ref(false)
  watch(termsAndConditions, hint.clear)
  const emailCheck = useEmailCheck(toRef(fields, 'username'))
  const { emailAlreadyUsed, usePersonalEmail, checkEmail } = emailCheck

  const wasTried = ref(false)
  // The login has to encode the address too, so one with characters beyond one byte is refused
  // here even if its format is valid.
  const isEmailValid = computed(
    () => isValidEmail(fields.username) && fitsLogin(fields.username) && !emailAlreadyUsed.value,
  )
  const emailError = computed(() => {
    // No field shows an error before the first attempt to submit.
    if (!wasTried.value || isEmailValid.value) return ''
    return t(emailAlreadyUsed.value ? 'public.login.emailAddressUsed' : 'generic.alertCompleteMandatoryField')
  })
  const passwordError = computed(() =>
    wasTried.value && !isPasswordValid(fields.password) ? t('generic.alertCompleteMandatoryField') : '',
  )

  // Must be read during setup, where a scope is active. It turns inactive when the form is closed,
  // which is how `submit` notices that after a wait.
  const scope = getCurrentScope()!
  const { isSending, send } = useSending()

  async function submit(): Promise<void> {
    if (isSending.value) return
    wasTried.value = true
    hint.clear()
    // An incomplete form ends here without any request. The errors at the fields tell the user
    // why, now that `wasTried` is set.
    if (!isComplete()) return
    const { username } = fields
    // Joins the check that started when the user left the field, if there is one, or starts it
    // now.
    await checkEmail()
    // `canBeSent` tests completeness again, because the check may have found the address in use,
    // or the user may have edited a field meanwhile.
    if (!scope.active || !canBeSent()) return
    const reCaptchaResp = await captcha.solve()
    // Stops if the user has changed the e-mail address during the captcha. The new address may already have an account.
    if (!scope.active || !reCaptchaResp || fields.username !== username) return

    await send(async () => {
      const { password } = fields
      if (await createAccount(reCaptchaResp)) await signIn({ username, password, callback: callback() })
    })
  }

  const isComplete = () => isEmailValid.value && isPasswordValid(fields.password)

  /** Returns whether the form can be sent. If not, the user is told what is missing. */
  function canBeSent(): boolean {
    // The errors at the fields already explain an incomplete form, and `acceptsCharacters` shows
    // its own notice.
    if (!isComplete() || !acceptsCharacters(fields.password)) return false
    if (!termsAndConditions.value) {
      hint.notice({
        title: t(
          'signup.pleaseConfirmTC',
          platformDocuments.map(({ label }) => t(label)),
        ),
      })
      showTerms()
      return false
    }
    if (usePersonalEmail.value) hint.notice({ title: t('public.login.invalidEmail') })
    return !usePersonalEmail.value
  }

  /** The e-mail address of the account that this form has created, or may have created if it got no reply. */
  let created = ''

  async function createAccount(reCaptchaResp: string): Promise<boolean> {
    const { username, password, refCode } = fields
    const data: SignupRequest = {
      password,
      username,
      refCode: refCode || null,
      usefulInfo: true,
      langCode: (locale.value || 'en').toUpperCase(),
      ...source,
      specialist: isSpec(),
      ...campaign(route.query),
      reCaptchaResp,
    }
    const options = {
      params: { matchingId: store.state.automatedMatching.answeredRequestId },
      suppressNotifyErrors: true,
    }
    try {
      await loadingOverlay.during(post('PEMIX_PUBLIC_V2', '/signup?version=web', data, options))
    } catch (error) {
      // Say the first try gets no reply: `created` becomes its address, the error is shown and the
      // user tries again. The second try gets a 406 for that same address, so it skips the error
      // and goes on to the login. For a different address, or after an ordinary refusal, a 406
      // stays an error.
      const isTaken = error instanceof TransportError && error.status === 406
      if (hadNoReply(error)) created = username
      // "Already exists" is no error if this user's earlier try has created the account, but couldn't sign the user in.
      if (!isTaken || created !== username) {
        hint.error(
          isTaken
            ? { title: t('generic.userAlreadyExists') }
            : { title: t('generic.error.label'), text: failureText(error) },
        )
        return false
      }
    }
    // Set before the login, so that if the login fails, the next submit can get past the 406.
    created = username
    notify.info({ title: t('generic.success'), text: t('public.login.accountCreatedChat') })
    return true
  }

  async function signIn(credentials: Credentials): Promise<void> {
    onSignupOk()
    // Not awaited, so slow tracking can't delay the login.
    void analytics.saveTracking('signup')
    try {
      await login(
        { ...credentials, beforeLeaving: pushNewAccount },
        isSpec(),
        storedRespondentIds(),
        route.query,
      )
    } catch (text) {
      // The account exists by now, so a failed login is only reported. Submitting again leads back
      // here.
      hint.error({ title: t('generic.error.label'), text: String(text) })
    }
  }

  async function pushNewAccount(): Promise<void> {
    const event = isSpec() ? 'newSpecialistAccount' : 'newClientAccount'
    // Read before the wait below, since the route could change during it.
    const path = route.name
    await store.dispatch('userInfo/getUserInfo')
    // Undefined if the list is empty, in which case a client is reported under "pemix".
    const [company] = store.getters['userInfo/userAvailableStores']
    pushDataLayerEvent(event, {
      event,
      path,
      user_type: isSpec() ? 'specialist' : 'client',
      ...(!isSpec() && { clientCompany: company?.code ?? 'pemix' }),
    })
  }

  // Spreading `emailCheck` also hands out `checkEmail`, so the form can start the check early, and
  // `submit` then waits for that same run.
  return { fields, termsAndConditions, ...emailCheck, emailError, passwordError, submit }
}
