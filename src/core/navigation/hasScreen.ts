import type { Router } from 'vue-router'
import { getI18n } from '@/core/sharedInstances'
import { signedInPath } from './signedInPath'
import { translatePath } from './translatePath'

/** Whether the app has a screen for this path. Routes with "(.*)" don't count, because they match every path. */
export const hasScreen = (router: Router, path: string) =>
  router.resolve(path).matched.every((record) => !record.path.includes('(.*)'))

/** Whether the app has a screen for signed-in users that shows this page of the website. */
export const hasSignedInScreen = (router: Router, path: string) =>
  // The path and the router's routes may have the words of different languages.
  getI18n().availableLocales.some((locale) => hasScreen(router, translatePath(signedInPath(path), locale)))
