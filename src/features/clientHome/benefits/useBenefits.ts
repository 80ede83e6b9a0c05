import { shallowRef } from 'vue'
import { logFailure, useTellLoadFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useStore } from '@/store'
import { getClinics, getCompanies } from '../homeRequests'
import { toCompanyBenefit, type CompanyBenefit } from './companyBenefit'

/** Loads the client's credits, and the companies and clinics that give benefits. */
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
  // Clients may have spent credits on another page, so the credits are loaded again when they come back.
  load(!isFirstPage).catch(useTellLoadFailure())

  return { companyInfoBenefits, clinicInfoBenefits, reload: () => load(true) }
}
