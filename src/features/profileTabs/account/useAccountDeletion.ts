/*
 * Leads the user through the deletion of the account, with `view` telling which screen is shown.
 * The steps run inside `send`, and `isDeleting` reports whether they are under way.
 */
import { ref } from 'vue'
import { config } from '@/core/config'
import { askConfirmation } from '@/core/notices/confirmation'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { sendApiRequest } from '@/core/requests/request'
import { useSending } from '@/core/requests/useSending'
import { getI18n } from '@/core/sharedInstances'
import { logOutAfter } from '@/features/accounts'

const FAREWELL_TIME = 7000

export function useAccountDeletion() {
  const view = ref<'settings' | 'deletion' | 'farewell'>('settings')
  const { isSending, send } = useSending()

  const deleteAccount = () =>
    send(async () => {
      if (!(await askConfirmation(getI18n().t('generic.areYouSure'), { isDeletion: true }))) return
      const { PEMIX_V2 } = config.MODULE_PATHS
      await loadingOverlay.during(sendApiRequest({ type: 'DELETE', modulePath: PEMIX_V2, path: '/account' }))
      // Reached only if the request succeeded. An error leaves the view as it is and starts no
      // logout.
      view.value = 'farewell'
      logOutAfter(FAREWELL_TIME)
    })

  return { view, isDeleting: isSending, deleteAccount }
}
