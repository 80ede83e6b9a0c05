import { ref, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { createLatest } from '@/core/requests/latestReply'
import { tellFailure } from '@/core/notices/tellFailure'
import { get, post } from '@/core/requests/services'

/** Whoever has filled in the form waits for it. */
const timeout = 15_000

const isInUse = async (email: string) =>
  (await post('PEMIX_V2', '/public/check', email, { timeout })) === true

async function isOfCompany(email: string): Promise<boolean> {
  const path = '/client/company/benefits/check-email'
  const options = { params: { email }, timeout }
  const reply = await get<{ usePersonalEmail?: boolean } | null>('CUSTOMER_COMPANY', path, options)
  return !!reply?.usePersonalEmail
}

/** Whether an address can have a new account: nobody has it yet, and it isn't one that an employer can read. */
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

  /** Asks once for each address; a check that failed can be repeated. */
  function checkEmail(): Promise<void> {
    if (email.value) running ??= check(email.value, latest.ask())
    return running ?? Promise.resolve()
  }

  async function check(address: string, isWanted: () => boolean): Promise<void> {
    // The tap on the button that left the field still counts, so the button turns busy a moment later.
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
