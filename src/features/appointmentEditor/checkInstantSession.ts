import { showAccountSuspended } from '@/core/notices/notify'
import { checkPremium } from '@/core/notices/premium'
import { getStore } from '@/core/sharedInstances'

/** Whether the specialist may start a session without a booking. If not, a notice tells why. */
export function checkInstantSession(): boolean {
  const suspension = getStore().getters['userInfo/suspendedSpecialistComment']
  if (suspension) showAccountSuspended(true, suspension)
  return !suspension && checkPremium()
}
