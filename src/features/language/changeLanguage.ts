import { stringifyQuery, type LocationQuery } from 'vue-router'
import { isWebsite } from '@/core/build'
import { loadPage } from '@/core/navigation/navigation'
import { isPublicPage } from '@/core/navigation/page'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { post } from '@/core/requests/services'
import { getI18n, getStore } from '@/core/sharedInstances'
import { setI18nLanguage } from '@/i18n'

/**
 * Starts the app anew in another language, or opens the same public page in it. Of a signed-in user the back end
 * remembers it, and must know first. The query stays: it may hold a link that waits for the login.
 */
export async function changeLanguage(lang: string, query: LocationQuery): Promise<void> {
  const code = lang.toLowerCase()
  try {
    const saved = getStore().state.userInfo.isLoggedIn && saveLanguage(code)
    if (isWebsite && isPublicPage()) {
      // The page's address tells its language, whatever the back end remembers.
      await Promise.resolve(saved).catch(logFailure)
      return setI18nLanguage(code, false, getStore().state.pageMeta.canonicalData[code])
    }
    await saved
    const queryText = stringifyQuery(query)
    loadPage(`/${code}${queryText && `?${queryText}`}`)
  } catch (error) {
    console.error(error)
    notify.error({ text: getI18n().t('generic.serverError') })
  }
}

const saveLanguage = (code: string) =>
  post('PEMIX_V2', '/client/saveLanguage', code, {
    headers: { 'Content-Type': 'text/plain' },
    suppressNotifyErrors: true,
    // Nothing on the page changes while the user waits for it.
    timeout: 5000,
  })
