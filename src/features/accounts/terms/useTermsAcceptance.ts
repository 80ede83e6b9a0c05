import { onScopeDispose, reactive, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { savedNotice } from '@/core/notices/savedNotice'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useLoad } from '@/core/requests/useLoad'
import { tellFailure } from '@/core/notices/tellFailure'
import { get, post } from '@/core/requests/services'
import { documents, type LegalDocument } from './documents'

type Outcome = 'saved' | 'validationError' | 'saveError'

interface Options {
  /** Whether the terms have changed and must be accepted again. Each document then has its own checkbox. */
  isNewTerms: () => boolean
  report: (outcome: Outcome) => void
  /** Scrolls to a checkbox that the user must still tick. */
  showMissing: (box: LegalDocument['field'] | 'termsAccepted') => void
}

export function useTermsAcceptance({ isNewTerms, report, showMissing }: Options) {
  const { t } = useI18n()
  const termsAccepted = ref(false)
  const accepted = reactive({
    acceptedTerms: false,
    acceptedConfidentialityPolicy: false,
    acceptedCookiesPolicy: false,
  })
  watch([termsAccepted, accepted], hint.clear)
  onScopeDispose(loadingOverlay.hide)
  let saving: Promise<void> | undefined

  useLoad(async () => {
    const request = get<{ termsAccepted: boolean }>('PEMIX_V2', '/specWizard/terms')
    termsAccepted.value = (await loadingOverlay.during(request)).termsAccepted
  })

  /** If a required checkbox isn't ticked, returns false and sends nothing. */
  function save(): Promise<void> | false {
    dismissRequestFailure()
    savedNotice.clear()
    const missing = missingBox()
    if (!missing) return (saving ??= send().finally(() => (saving = undefined)))
    hint.notice({
      title: t('customer.specialistWizard.termsNeedAcknowledgement'),
      text: t('customer.specialistWizard.youNeedToReadTerms'),
    })
    report('validationError')
    showMissing(missing)
    return false
  }

  function missingBox() {
    if (isNewTerms()) return documents.find(({ field }) => !accepted[field])?.field
    return termsAccepted.value ? undefined : 'termsAccepted'
  }

  async function send(): Promise<void> {
    const path = '/account/newTerms'
    try {
      if (isNewTerms()) await post('PEMIX_V2', path, { ...accepted })
      else {
        await get('PEMIX_V2', path)
        savedNotice.show()
      }
    } catch (error) {
      tellFailure(error)
      // Both events keep the parent component from going on to the next step.
      return report(isNewTerms() ? 'saveError' : 'validationError')
    }
    report('saved')
  }

  return { termsAccepted, accepted, save }
}
