/*
 * Loads the options for a new client's interests and services, holds the answers in refs and
 * stores them when asked. `save` stops with a notice at the first answer that is missing;
 * otherwise it stores everything under the loading overlay and calls `onStored` last. The e-mail
 * address takes part only while `asksEmail` is true.
 */
import { ref, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { isValidEmail } from '@/core/formats/email'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'
import { get, post } from '@/core/requests/services'
import type { ChipOption } from '@/design-system/controls/ChipGroup.vue'
import { endPostponement } from './postponement'

/** A new client's answers: interests, services and, if `asksEmail` is true, a private e-mail address. */
export function useClientAnswers(asksEmail: Ref<boolean>) {
  const { t } = useI18n()
  const { dispatch } = useStore()

  const interestList = useLoad(() => get<ChipOption[]>('HELPSTORE', '/filters/domains'))
  const serviceList = useLoad(() => get<ChipOption[]>('PEMIX', '/nom/service'))
  const interests = ref<string[]>([])
  const services = ref<string[]>([])
  const personalEmail = ref('')
  watch([interests, services], hint.clear)
  const { send } = useSending()

  /** Returns the translation key for the first answer that is missing or invalid. */
  function missing(): string | undefined {
    if (asksEmail.value) {
      // An empty address gets its own message, so the format is judged only once something has
      // been typed.
      if (!personalEmail.value) return 'public.login.emailMandatory'
      if (!isValidEmail(personalEmail.value)) return 'public.login.invalidEmail'
    }
    // One choice in each list is needed: two interests and no service still give this message.
    if (!interests.value.length || !services.value.length) {
      return 'customer.dashboard.onboarding.actions.interestsMandatory'
    }
  }

  async function store(): Promise<void> {
    // The order matters, because a step that fails skips those after it. The postponement ends and
    // the onboarding is updated only after the settings have been posted.
    if (asksEmail.value) await dispatch('userInfo/setCorporatePrivateEmail', personalEmail.value)
    await post('PEMIX', '/user/settings', { interests: interests.value, services: services.value })
    endPostponement()
    await dispatch('userInfo/updateOnboarding', 'cust')
  }

  const save = (onStored: () => void) =>
    send(async () => {
      const key = missing()
      if (key) return hint.notice({ title: t(key) })
      await loadingOverlay.during(store())
      onStored()
    })

  return { interestList, serviceList, interests, services, personalEmail, save }
}
