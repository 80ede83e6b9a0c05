import { useTimeout } from 'quasar'
import { computed, nextTick, onMounted, reactive, ref, useTemplateRef, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { getCountryCode } from '@/core/catalogs'
import { isValidEmail } from '@/core/formats/email'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { getNaturesOfInterest, sendContactMessage, type ContactFields } from './contactMessage'

/** The fields that a page can leave out. "dataAgreement" is the checkbox that allows the storage of personal data. */
type RemovableField =
  'company' | 'phoneNumber' | 'country' | 'natureOfInterest' | 'newsAgreement' | 'dataAgreement' | 'message'

export interface ContactFormSettings {
  contactSentFrom?: string
  contactFieldsToRemove?: RemovableField[]
  companyMandatory?: boolean
  /** The initial values of some fields. All others are empty. */
  explicitModel?: Partial<ContactFields>
  /** Stays on the page after sending. By default, the home page opens after ten seconds. */
  noRedirect?: boolean
  /** The event that analytics get when a message has been sent. */
  trackingEventData?: { event?: string; title?: string }
}

const HOME_FOLLOWS_AFTER = 10_000

/** `confirmation` is the template ref of the element that is shown after sending. */
export function useContactForm(settings: ContactFormSettings, confirmation: string, onSent: () => void) {
  const { locale } = useI18n()
  const pemixRoute = usePemixRoute()
  const { isSending, send } = useSending()
  const confirmationPlace = useTemplateRef<HTMLElement>(confirmation)
  const natures = useLoad(() => getNaturesOfInterest(locale.value), { follows: locale })

  const fields = reactive<ContactFields>({
    fullName: '',
    company: '',
    email: '',
    phoneNumber: '',
    country: '',
    natureOfInterest: '',
    newsAgreement: false,
    processDataAgreement: false,
    message: '',
    ...settings.explicitModel,
  })
  onMounted(() => {
    if (!settings.explicitModel) fields.country = getCountryCode() ?? ''
  })

  const shows = (field: RemovableField) => !settings.contactFieldsToRemove?.includes(field)
  const isComplete = computed(
    () =>
      !!fields.fullName &&
      isValidEmail(fields.email) &&
      (!settings.companyMandatory || !!fields.company) &&
      (['phoneNumber', 'country', 'natureOfInterest', 'message', 'newsAgreement'] as const).every(
        (field) => !shows(field) || !!fields[field],
      ) &&
      (!shows('dataAgreement') || fields.processDataAgreement),
  )

  const messageSent = ref('messageSent' in useRoute().query)
  // `useUnsavedChanges` needs the browser's `window`, so it is called in `onMounted`, which the server never runs.
  onMounted(() => useUnsavedChanges(() => shows('message') && !!fields.message && !messageSent.value))

  const submit = () =>
    send(async () => {
      const { message, ...sender } = fields
      await sendContactMessage({
        ...sender,
        natureOfInterest: sender.natureOfInterest || 'OTHER',
        contactSentFrom: settings.contactSentFrom ?? '',
        message,
      })
      const { event, title } = settings.trackingEventData ?? {}
      if (event || title) pushDataLayerEvent('contactFormSuccess', { event, title })
      onSent()
      messageSent.value = true
      // The confirmation is shorter than the form, so it may be above the visible part of the page.
      await nextTick()
      confirmationPlace.value?.scrollIntoView({ block: 'center' })
    })

  const goHome = () => pemixRoute({ name: 'index' })
  const { registerTimeout } = useTimeout()
  onMounted(() =>
    watch(
      messageSent,
      (isSent) => {
        if (isSent && !settings.noRedirect) registerTimeout(goHome, HOME_FOLLOWS_AFTER)
      },
      { immediate: true },
    ),
  )

  return { fields, natures, shows, isComplete, isSending, submit, messageSent, goHome }
}
