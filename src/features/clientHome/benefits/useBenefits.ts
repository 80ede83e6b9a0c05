import { logFailure } from '@/core/notices/tellFailure'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { getClinics, getCompanies } from '../homeRequests'
import { toCompanyBenefit } from './companyBenefit'

/** Loads the client's credits, and the companies and clinics that give benefits. */
export function useBenefits(isFirstPage: boolean) {
  const { dispatch } = useStore()
  const companies = useLoad(async () => (await getCompanies())?.map(toCompanyBenefit))
  const clinics = useLoad(async () => (await getClinics())?.map(toCompanyBenefit))

  const loadCredits = (ignorePromise: boolean) =>
    dispatch('userCredits/getUserCredits', { ignorePromise }).catch(logFailure)
  // Clients may have spent credits on another page, so the credits are loaded again when they come back.
  void loadCredits(!isFirstPage)

  /** Resolves with false if a request for the companies or clinics has failed. */
  async function reload(): Promise<boolean> {
    void loadCredits(true)
    await Promise.all([companies.retry(), clinics.retry()])
    return companies.status === 'loaded' && clinics.status === 'loaded'
  }

  return { companies, clinics, reload }
}
