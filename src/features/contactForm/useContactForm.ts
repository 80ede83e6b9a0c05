import { computed, nextTick, onBeforeUnmount, onMounted, reactive, ref, useTemplateRef, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { getCountryCode } from '@/core/catalogs'
import { isValidEmail } from '@/core/formats/email'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { getNaturesOfInterest, sendContactMessage, type ContactFields } from './contactMessage'

/** What a page may leave out. "dataAgreement" is the box for storing personal data. */
export type RemovableField =
  'company' | 'phoneNumber' | 'country' | 'natureOfInterest' | 'newsAgreement' | 'dataAgreement' | 'message'

export interface ContactFormSettings {
  contactSentFrom?: string
  contactFieldsToRemove?: RemovableField[]
  companyMandatory?: boolean
  /** The fields start with these, and all others empty. */
  explicitModel?: Partial<ContactFields>
  /** The page stays after sending; by default the home follows. */
  noRedirect?: boolean
  /** What analytics hear of a message that was sent. */
  trackingEventData?: { event?: string; title?: string }
}

const HOME_FOLLOWS_AFTER = 10_000

/** `confirmation` is the template's place for it. */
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
  // Not where the website's server draws the page.
  onMounted(() => useUnsavedWords(() => shows('message') && !!fields.message && !messageSent.value))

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
      // The form was longer, and its button stood at its end.
      await nextTick()
      confirmationPlace.value?.scrollIntoView({ block: 'center' })
    })

  const goHome = () => pemixRoute({ name: 'index' })
  let homeFollows: ReturnType<typeof setTimeout> | undefined
  onMounted(() =>
    watch(
      messageSent,
      (isSent) => {
        if (isSent && !settings.noRedirect) homeFollows = setTimeout(goHome, HOME_FOLLOWS_AFTER)
      },
      { immediate: true },
    ),
  )
  // Whoever has gone elsewhere stays there.
  onBeforeUnmount(() => clearTimeout(homeFollows))

  return { fields, natures, shows, isComplete, isSending, submit, messageSent, goHome }
}
