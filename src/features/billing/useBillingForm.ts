import { computed, onMounted, reactive, ref, watch, type EmitFn } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { savedNotice } from '@/core/notices/savedNotice'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'
import type { BillingDetails, BillingRecords } from '@/types/billing'
import type { BillingMethod } from '@/types/booking'
import { loadLegal, loadPerson, saveRecords } from './billingRequests'
import { isLegalValid, isPersonValid } from './billingRules'
import { useBillingRecord } from './useBillingRecord'
import { useProfileCopy } from './useProfileCopy'

export interface BillingProps {
  /** If true, the form loads and saves the signed-in client's details. Otherwise, the parent component does that. */
  ownDetails?: boolean
  /** The details that the parent component has loaded. Whenever they change, the form is filled in again. */
  predefinedClientDetails?: BillingRecords
  /** True for a client without a profile, whose phone number needs no verification. */
  isInstantClient?: boolean
  bookingWizardTemplate?: boolean
  billingMethod?: BillingMethod | ''
  /** The client's company pays, but the invoice is made out to the person. */
  isCompanyBenefit?: boolean
}

export type BillingEvents = {
  selectedMethod: [method: BillingMethod]
  personalDirty: [isDirty: boolean]
  legalDirty: [isDirty: boolean]
  validationError: []
  /**
   * With `ownDetails`, the event's value tells whether the details were saved. Otherwise, the value contains the
   * details, and the parent component must save them.
   */
  saved: [outcome: boolean | BillingRecords]
}

/** The translation keys of the messages about incomplete details, without the prefix "customer.clientProfile". */
const incompleteTexts = {
  own: { PRSN: 'validations.general.personalTab', LGL: 'validations.general.legalTab' },
  parents: { PRSN: 'alertMandatryFieldsPerson', LGL: 'alertMandatryFieldsLegal' },
}

/** The billing details of a person and of a company. The open tab decides which details are used for invoices. */
export function useBillingForm(props: BillingProps, emit: EmitFn<BillingEvents>, markErrors: () => void) {
  const { t } = useI18n()
  const { dispatch } = useStore()
  const { isSending, send } = useSending()

  const person = useBillingRecord(isPersonValid, () => !!props.isInstantClient)
  const legal = useBillingRecord(isLegalValid, () => !!props.isInstantClient)
  const records = { PRSN: person, LGL: legal }
  const tab = ref<BillingMethod>((!props.isCompanyBenefit && props.billingMethod) || 'PRSN')
  const shown = computed(() => records[tab.value])

  function reportDirt(): void {
    emit('personalDirty', tab.value === 'PRSN' && person.isDirty)
    emit('legalDirty', tab.value === 'LGL' && legal.isDirty)
  }

  function preferShown(): void {
    person.details.isPreferredBillingMethod = tab.value === 'PRSN'
    legal.details.isPreferredBillingMethod = tab.value === 'LGL'
  }

  function select(method: BillingMethod): void {
    const next = props.isCompanyBenefit ? 'PRSN' : method
    if (next === tab.value) return
    tab.value = next
    reportDirt()
    emit('selectedMethod', next)
    preferShown()
  }

  async function loadOwn(): Promise<void> {
    let preferred: BillingMethod | undefined
    const note =
      (method: BillingMethod) =>
      <Details extends BillingDetails>(details: Details | null) => {
        if (details?.isPreferredBillingMethod) preferred = method
        return details
      }
    const [ownPerson, ownLegal] = await Promise.all([
      loadPerson().then(note('PRSN')),
      props.isCompanyBenefit ? null : loadLegal().then(note('LGL')),
    ])
    person.take(ownPerson)
    legal.take(ownLegal)
    if (preferred) select(preferred)
  }

  const load = useLoad(() => Promise.all([dispatch('catalogs/getCountries'), props.ownDetails && loadOwn()]))
  const isTracked = computed(() => !!props.ownDetails && load.status === 'loaded')

  // Details that couldn't be loaded count as incomplete. So the booking page doesn't let the client book.
  watch(
    () => load.status,
    (status) => {
      if (!props.ownDetails || status === 'loading') return
      reportDirt()
      if (status === 'failed' || !shown.value.isValid) emit('validationError')
    },
  )

  for (const record of [person, legal]) {
    const onChange = () => {
      if (!isTracked.value) return
      record.isDirty = true
      if (record === shown.value) reportDirt()
    }
    watch(() => record.details, onChange, { deep: true, flush: 'sync' })
  }

  watch(
    () => props.billingMethod,
    (method) => method && select(method),
  )
  watch(
    () => props.predefinedClientDetails,
    (given) => {
      if (!given) return
      person.take(given.person)
      legal.take(given.legal)
    },
    { immediate: true },
  )
  onMounted(() => emit('selectedMethod', tab.value))

  function checkShown(texts: Record<BillingMethod, string>): boolean {
    hint.clear()
    if (shown.value.isValid) return true
    hint.error({ title: t('generic.error.label'), text: t(`customer.clientProfile.${texts[tab.value]}`) })
    markErrors()
    emit('validationError')
    return false
  }

  const save = () =>
    send(async () => {
      if (!(await profileCopy.finish())) return
      if (!checkShown(incompleteTexts.own)) return
      preferShown()
      let hasSucceeded = false
      try {
        await saveRecords({
          person: person.isValid ? person.toSend() : null,
          legal: legal.isValid ? legal.toSend() : null,
        })
        savedNotice.show()
        person.isDirty = legal.isDirty = false
        hasSucceeded = true
      } finally {
        emit('saved', hasSucceeded)
      }
    })

  function saveInstantClient(): void {
    if (!checkShown(incompleteTexts.parents)) return
    emit('saved', {
      person: person.details.name ? person.toHandOver() : null,
      legal: legal.details.company ? legal.toHandOver() : null,
    })
  }

  const profileCopy = useProfileCopy(person)
  return reactive({
    person,
    legal,
    tab,
    shown,
    load,
    profileCopy,
    isSending,
    select,
    save,
    saveInstantClient,
  })
}
