import { reactive, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'
import { createPromiseCache } from '@/store/promiseCache'
import { get } from '@/core/requests/services'
import { creditArticle } from './creditArticles'

/** Checks whether the user can cash out the credit, and loads the fee. If it isn't possible, a notice tells why. */
export function useCashOut(isSpecialist: () => boolean) {
  const { t } = useI18n()
  const { getters, dispatch } = useStore()
  const fee = ref(0)
  const isOffered = ref(false)
  const { isSending: isChecking, send } = useSending()
  const latest = createLatest()

  const terms = createPromiseCache<unknown>()
  const loadFee = async () => (fee.value = await get<number>('PEMIX_V2', '/user/details/cashOutFee'))
  const loadTerms = () => terms(() => Promise.all([loadFee(), dispatch('userCredits/getCashOutLimit')]))
  loadTerms().catch(logFailure)

  function tell(text: string): void {
    const learnMore = creditArticle('cashOut', isSpecialist(), getters['userInfo/userLang'])
    hint.info({ title: t('generic.info'), text, learnMore })
  }

  async function check(): Promise<void> {
    if (!isSpecialist()) return tell(t('referral.cashOutMinLimitClient'))
    const isWanted = latest.ask()
    // The back end pays out the current balance, so it is loaded again before the dialog shows it.
    await Promise.all([loadTerms(), dispatch('userCredits/getUserCredits', { ignorePromise: true })])
    if (!isWanted()) return
    const limit = Number(getters['userCredits/cashOutLimit'])
    if (getters['userCredits/userCredits'].credit >= limit) isOffered.value = true
    else tell(`${t('referral.cashoutMinCredit')} ${limit} RON ${t('referral.cashOutMinLimitSpecialist')}`)
  }

  return reactive({ fee, isOffered, isChecking, ask: () => send(check) })
}
