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
 * Restarts the app in another language, or opens the same public page in it. The back end remembers a signed-in user's
 * language, so it must be saved first. The query is kept, since it may contain a link to open after the login.
 */
export async function changeLanguage(lang: string, query: LocationQuery): Promise<void> {
  const code = lang.toLowerCase()
  try {
    const saved = getStore().state.userInfo.isLoggedIn && saveLanguage(code)
    if (isWebsite && isPublicPage()) {
      // A public page's URL contains the language, so the page opens in the new language even if saving fails.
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
    // The page shows no progress during this request, so the user mustn't wait long.
    timeout: 5000,
  })
