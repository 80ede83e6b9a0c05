import { logFailure } from '@/core/notices/tellFailure'
import { getStore } from '@/core/sharedInstances'

/**
 * Buying a pack changes the specialist's credit, and free meetings or premium access. So the stored values are loaded
 * again, now or when they are next needed.
 */
export function renewAfterPack(): void {
  const { commit, dispatch } = getStore()
  commit('userInfo/updateProfileSettingsWithoutClients', {})
  commit('profile/setPremiumTabData', {})
  dispatch('userCredits/getUserCredits', { ignorePromise: true }).catch(logFailure)
  dispatch('userInfo/getUserInfo', { renew: true }).catch(logFailure)
}
