import { useRouter } from 'vue-router'
import { config } from '@/core/config'
import { logFailure } from '@/core/notices/tellFailure'
import { apiQuery } from '@/core/requests/apiPath'
import { useSending } from '@/core/requests/useRequest'
import { openPaymentInAppBrowser } from '@/features/payment'
import { useStore } from '@/store'
import type { StoreInfo } from '@/types/credits'
import { packKinds, type PackAction } from './packs'

/** Opens the payment of a pack. What it may have changed is asked anew when the window is gone. */
export function usePackPurchase() {
  const router = useRouter()
  const { commit, dispatch } = useStore()
  const { send } = useSending()

  return (action: PackAction, code: string, credit: number, card?: StoreInfo) =>
    send(async () => {
      const pf = !!card?.payFaster
      const query = apiQuery({ code, pm: (pf && card?.panMasked) || '', pf, credit })
      await openPaymentInAppBrowser(config.APP_BASE_PATH + packKinds[action].purchase + query, router, action)
      dispatch('userCredits/getUserCredits', { ignorePromise: true }).catch(logFailure)
      if (action !== 'buyPrem') return
      commit('profile/setPremiumTabData', {})
      dispatch('userInfo/getUserInfo', { renew: true }).catch(logFailure)
    })
}
