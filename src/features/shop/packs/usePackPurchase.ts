import { useRouter } from 'vue-router'
import { config } from '@/core/config'
import { apiQuery } from '@/core/requests/apiPath'
import { useSending } from '@/core/requests/useSending'
import { openPaymentInAppBrowser } from '@/features/payment'
import type { StoreInfo } from '@/types/credits'
import { packKinds, type PackAction } from './packs'

/** Opens the payment page for a pack. After paying, the user comes back to the list of purchases. */
export function usePackPurchase() {
  const router = useRouter()
  const { send } = useSending()

  return (action: PackAction, code: string, name: string, credit: number, card?: StoreInfo) =>
    send(() => {
      const pf = !!card?.payFaster
      const query = apiQuery({ code, pm: (pf && card?.panMasked) || '', pf, credit })
      return openPaymentInAppBrowser(
        config.APP_BASE_PATH + packKinds[action].purchase + query,
        router,
        action,
        name,
      )
    })
}
