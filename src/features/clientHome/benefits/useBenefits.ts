import { shallowRef } from 'vue'
import { logFailure, useTellLoadFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useStore } from '@/store'
import { getClinics, getCompanies } from '../homeRequests'
import { toCompanyBenefit, type CompanyBenefit } from './companyBenefit'

/** The client's credits, companies and clinics. */
export function useBenefits(isFirstPage: boolean) {
  const { dispatch } = useStore()
  const companyInfoBenefits = shallowRef<CompanyBenefit[]>()
  const clinicInfoBenefits = shallowRef<CompanyBenefit[]>()
  const latest = createLatest()

  function load(renewsCredits: boolean) {
    dispatch('userCredits/getUserCredits', { ignorePromise: renewsCredits }).catch(logFailure)

    const isWanted = latest.ask()
    async function fill(list: typeof companyInfoBenefits, ask: typeof getCompanies) {
      const rows = await ask()
      if (isWanted()) list.value = rows?.map(toCompanyBenefit)
    }
    return Promise.all([fill(companyInfoBenefits, getCompanies), fill(clinicInfoBenefits, getClinics)])
  }
  // On a later visit some of the credits may have been spent.
  load(!isFirstPage).catch(useTellLoadFailure())

  return { companyInfoBenefits, clinicInfoBenefits, reload: () => load(true) }
}
