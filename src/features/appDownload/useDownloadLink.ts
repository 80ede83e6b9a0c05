import { computed, onMounted, ref, useTemplateRef } from 'vue'
import { useI18n } from 'vue-i18n'
import { getCountryCode } from '@/core/catalogs'
import { getCookie } from '@/core/cookies'
import { phoneCountryCodes, type PhoneCountryCode } from '@/core/formats/phoneCountryCodes'
import { apiQuery } from '@/core/requests/apiPath'
import { errorBody } from '@/core/requests/requestFailure'
import { post } from '@/core/requests/services'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { renderCaptchaBox } from '@/plugins/captcha'

const SENT_COOKIE = 'sentAppDownloadLinks'
const A_DAY = 86_400

/** Sends a download link to a phone number. `container` is the template ref of the element that gets the captcha. */
export function useDownloadLink(container: string) {
  const { locale } = useI18n()
  const { isSending, send } = useSending()
  const captchaPlace = useTemplateRef<HTMLElement>(container)

  const phoneNumber = ref('')
  const countryCode = ref<PhoneCountryCode>()
  const sentAppDownloadLinks = ref(false)

  const grecaptchaSucceeded = ref(false)
  const captcha = ref<ReturnType<typeof loadCaptcha>>()
  const loadCaptcha = () =>
    useLoad(() => renderCaptchaBox(captchaPlace.value!, (isPassed) => (grecaptchaSucceeded.value = isPassed)))

  onMounted(() => {
    const country = getCountryCode()
    countryCode.value = phoneCountryCodes.find((row) => row.countryCode === country)
    sentAppDownloadLinks.value = !!getCookie(SENT_COOKIE)
    if (!sentAppDownloadLinks.value) captcha.value = loadCaptcha()
  })

  const isDisabled = computed(() => !phoneNumber.value || !countryCode.value || !grecaptchaSucceeded.value)

  const sendAppDownloadLink = () =>
    send(async () => {
      const path = `/sendAppDownloadLink${apiQuery({ language: locale.value.toUpperCase() })}`
      await post('PEMIX_PUBLIC_V2', path, {
        countryCode: countryCode.value?.countryCode,
        phoneNumber: phoneNumber.value,
        reCaptcha: captcha.value?.reply?.token(),
      }).catch((error) => {
        // An earlier request may have used up the token. The visitor has to tick the box again for a new one.
        if (errorBody(error).translationKey === 'public.login.alertCompleteRecaptcha')
          captcha.value?.reply?.reset()
        throw error
      })
      phoneNumber.value = ''
      captcha.value?.reply?.reset()
      sentAppDownloadLinks.value = true
      document.cookie = `${SENT_COOKIE}=true; path=/; max-age=${A_DAY}`
    })

  return {
    phoneNumber,
    countryCode,
    captcha,
    isDisabled,
    isSending,
    sendAppDownloadLink,
    sentAppDownloadLinks,
  }
}
