import { config } from '@/core/config'
import { sendApiRequest } from '@/core/request'
import { getLocalStorage } from '@/core/storage'

const PAUSE = 5000

/** When the start couldn't ask for the session of a user who was signed in, asks on until it is found or gone. */
export function watchForSession(goOn: () => void): void {
  if (!getLocalStorage().getItem('SSOcookie')) return

  setTimeout(async () => {
    try {
      const isLoggedIn = await sendApiRequest({
        type: 'GET',
        modulePath: config.MODULE_PATHS.PEMIX_V2,
        path: '/public/islogged',
        suppressNotifyErrors: true,
      })
      if (isLoggedIn) goOn()
    } catch {
      watchForSession(goOn)
    }
  }, PAUSE)
}
