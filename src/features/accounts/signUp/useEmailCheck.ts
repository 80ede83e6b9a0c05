import { ref, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { createLatest } from '@/core/requests/latestReply'
import { tellFailure } from '@/core/notices/tellFailure'
import { get, post } from '@/core/requests/services'

/** The usual timeout of 90 seconds would be too long, because the user can't sign up before the check ends. */
const timeout = 15_000

const isInUse = async (email: string) =>
  (await post('PEMIX_V2', '/public/check', email, { timeout })) === true

async function isOfCompany(email: string): Promise<boolean> {
  const path = '/client/company/benefits/check-email'
  const options = { params: { email }, timeout }
  const reply = await get<{ usePersonalEmail?: boolean } | null>('CUSTOMER_COMPANY', path, options)
  return !!reply?.usePersonalEmail
}

/**
 * Checks whether an e-mail address can be used for a new account: it must be unused, and not belong to an employer who
 * could read the e-mails.
 */
export function useEmailCheck(email: Ref<string>) {
  const { t } = useI18n()
  const latest = createLatest()

  const emailAlreadyUsed = ref(false)
  const usePersonalEmail = ref(false)
  const isChecking = ref(false)
  let running: Promise<void> | undefined

  function forget() {
    latest.forget()
    hint.clear()
    running = undefined
    emailAlreadyUsed.value = usePersonalEmail.value = isChecking.value = false
  }
  watch(email, forget, { flush: 'sync' })

  /** Checks the e-mail address again only if the user has changed it, or if the last check has failed. */
  function checkEmail(): Promise<void> {
    if (email.value) running ??= check(email.value, latest.ask())
    return running ?? Promise.resolve()
  }

  async function check(address: string, isWanted: () => boolean): Promise<void> {
    // Shows a spinner on the submit button, but not at once. The check may start while the user is tapping that button,
    // and a button with a spinner ignores taps.
    const spinner = setTimeout(() => (isChecking.value ||= isWanted()), 250)
    try {
      await Promise.all([
        isInUse(address).then((isUsed) => {
          if (!isWanted()) return
          emailAlreadyUsed.value = isUsed
          if (isUsed) hint.notice({ title: t('public.login.emailAddressUsed') })
        }),
        isOfCompany(address).then((isCompany) => {
          if (isWanted()) usePersonalEmail.value = isCompany
        }),
      ])
    } catch (error) {
      tellFailure(error)
      if (isWanted()) running = undefined
    } finally {
      clearTimeout(spinner)
      if (isWanted()) isChecking.value = false
    }
  }

  return { emailAlreadyUsed, usePersonalEmail, isChecking, checkEmail }
}
