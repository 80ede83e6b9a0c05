import { logFailure } from '@/core/notices/tellFailure'
import { getStore } from '@/core/sharedInstances'

/** A pack costs credit and brings free meetings or premium access, so these values are loaded again. */
export function reloadAfterPack(): void {
  const { commit, dispatch } = getStore()
  commit('userInfo/updateProfileSettingsWithoutClients', {})
  commit('profile/setPremiumTabData', {})
  dispatch('userCredits/getUserCredits', { ignorePromise: true }).catch(logFailure)
  dispatch('userInfo/getUserInfo', { renew: true }).catch(logFailure)
}
