import { ref, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { config } from '@/core/config'
import { isValidEmail } from '@/core/formats/email'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { sendApiRequest } from '@/core/requests/request'
import { useSending } from '@/core/requests/useRequest'
import { tellFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'
import type { ChipOption } from '@/design-system/controls/ChipGroup.vue'
import { endPostponement } from './postponement'

const { HELPSTORE, PEMIX } = config.MODULE_PATHS

/** What a new client is interested in, and where notices go. */
export function useClientAnswers(asksEmail: Ref<boolean>) {
  const { t } = useI18n()
  const { dispatch } = useStore()

  const interestOptions = ref<ChipOption[]>([])
  const serviceOptions = ref<ChipOption[]>([])
  const interests = ref<string[]>([])
  const services = ref<string[]>([])
  const personalEmail = ref('')
  watch([interests, services], hint.clear)
  const { send } = useSending()

  const fill = (options: typeof interestOptions, modulePath: string, path: string) =>
    sendApiRequest<ChipOption[]>({ type: 'GET', modulePath, path }).then(
      (list) => (options.value = list),
      tellFailure,
    )
  void fill(interestOptions, HELPSTORE, '/filters/domains')
  void fill(serviceOptions, PEMIX, '/nom/service')

  /** The first thing that is missing, as a message key. */
  function missing(): string | undefined {
    if (asksEmail.value) {
      if (!personalEmail.value) return 'public.login.emailMandatory'
      if (!isValidEmail(personalEmail.value)) return 'public.login.invalidEmail'
    }
    if (!interests.value.length || !services.value.length) {
      return 'customer.dashboard.onboarding.actions.interestsMandatory'
    }
  }

  async function store(): Promise<void> {
    if (asksEmail.value) await dispatch('userInfo/setCorporatePrivateEmail', personalEmail.value)
    const data = { interests: interests.value, services: services.value }
    await sendApiRequest({ modulePath: PEMIX, path: '/user/settings', data })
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

  return { interestOptions, serviceOptions, interests, services, personalEmail, save }
}
