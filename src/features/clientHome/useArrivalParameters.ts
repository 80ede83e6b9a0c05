import { useI18n } from 'vue-i18n'
import { useRouter } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { decodeText, parseQueryString } from '@/core/query'
import { useStore } from '@/store'

/**
 * Handles the query parameters that the matching and the sign-up add to this page's URL. Then it removes them, so that
 * nothing is repeated after a reload or "Back".
 */
export function useArrivalParameters(): void {
  const { t } = useI18n()
  const { getters, dispatch } = useStore()
  const { history } = useRouter().options

  const address = new URL(history.location, window.location.href)
  const { matchedError, ref } = parseQueryString(address.search)
  if (!matchedError && !ref) return

  address.searchParams.delete('matchedError')
  address.searchParams.delete('ref')
  // The URL is changed without the router, which would cancel a running navigation to a reserved meeting.
  history.replace(address.pathname + address.search + address.hash)

  if (matchedError) {
    notify.error({
      title: t('generic.error.label'),
      text: matchedError === true ? t('generic.errorOccured') : decodeText(matchedError),
    })
  }
  if (ref === 'new_signup') dispatch('userInfo/getUserInfo').then(countNewAccount, logFailure)

  function countNewAccount() {
    const clientCompany = getters['userInfo/userAvailableStores'][0]?.code ?? 'pemix'
    pushDataLayerEvent('newClientAccount', { event: 'newClientAccount', user_type: 'client', clientCompany })
  }
}
