import { onUnmounted } from 'vue'
import { useRouter } from 'vue-router'
import { isFresh } from '@/core/isFresh'
import { openReservedMeeting } from '@/core/navigation/appointmentPages'
import { navigateForRole } from '@/core/navigation/navigation'
import { isReachedByBack } from '@/core/navigation/page'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

/** The step in which the wizard for a help request asks for the message. */
const MESSAGE_STEP = 5

/** Opens what the client has started and not finished: a reserved free meeting, or a help request. */
export function useResumeUnfinished(isFirstPage: boolean): void {
  const { getters, dispatch } = useStore()
  const pemixRoute = usePemixRoute()

  // This page stays mounted while the next one is loading, so `isShown` changes when the navigation starts.
  let isShown = true
  const stopListening = useRouter().beforeEach((to) => void (isShown = to.name === 'index'))
  onUnmounted(() => {
    isShown = false
    stopListening()
  })

  async function checkForFreeMeetingReservtion() {
    const reservation = await dispatch('userInfo/checkForFreeMeetingReservtion')
    if (isFresh(reservation?.timestamp) && isShown) openReservedMeeting(pemixRoute, reservation)
  }

  async function checkForAnonymousData() {
    const progress = await dispatch('userInfo/checkForGetHelpData')
    const step = Number.parseInt(String(progress?.pageQs), 10)
    const isWaiting = step >= MESSAGE_STEP && isFresh(progress?.timestamp)
    if (isWaiting && isShown && !getters['termsAndConditions/areDue']) navigateForRole('cust', 'get-help')
  }

  checkForFreeMeetingReservtion().catch(logFailure)
  // Clients who come back from the help request with the Back button want to see this page.
  if (isFirstPage && !isReachedByBack()) checkForAnonymousData().catch(logFailure)
}
