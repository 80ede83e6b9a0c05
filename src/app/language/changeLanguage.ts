import type { LocationQuery } from 'vue-router'
import { apiQuery } from '@/core/apiPath'
import { config } from '@/core/config'
import { loadPage } from '@/core/navigation'
import { notify } from '@/core/notify'
import { sendApiRequest } from '@/core/request'
import { getI18n, getStore } from '@/core/sharedInstances'

/** Starts the app anew in another language. Of a signed-in user the back end remembers it, and must know first. */
export async function changeLanguage(lang: string, query: LocationQuery): Promise<void> {
  const code = lang.toLowerCase()
  try {
    if (getStore().state.userInfo.isLoggedIn) await saveLanguage(code)
    loadPage(`/${code}${apiQuery(query)}`)
  } catch (error) {
    console.error(error)
    notify.error({ text: getI18n().t('generic.serverError') })
  }
}

const saveLanguage = (code: string) =>
  sendApiRequest({
    modulePath: config.MODULE_PATHS.PEMIX_V2,
    path: '/client/saveLanguage',
    data: code,
    headers: { 'Content-Type': 'text/plain' },
    suppressNotifyErrors: true,
  })
