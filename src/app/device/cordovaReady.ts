import { isWebsite } from '@/core/build'
import { isVideoPage } from '@/core/navigation/page'
import { backgroundMode } from '@/plugins/backgroundMode'
import { onCordovaEvent } from '@/plugins/cordova'
import { isAndroid } from '@/plugins/device'
import { splashScreen } from '@/plugins/splashScreen'
import { watchConnectivity } from './connectivity'
import { installKeyboardEvents } from './keyboardEvents'

/**
 * Resolves when Cordova is ready. Until then, the app renders nothing. On the website, this resolves at once, because
 * browsers have no Cordova.
 */
export const cordovaReady = new Promise<void>((resolve) => {
  if (isWebsite && !window.cordova) return resolve()
  onCordovaEvent('deviceready', () => {
    resolve()
    prepareDevice()
  })
})

function prepareDevice(): void {
  window.deviceInBackground = false
  onCordovaEvent('pause', () => (window.deviceInBackground = true))
  onCordovaEvent('resume', () => (window.deviceInBackground = false))
  // A video session handles a lost connection itself.
  if (!isVideoPage()) watchConnectivity()
  splashScreen.show()
  // The Back button may restore the page from the browser's cache as it was left: covered by the splash screen.
  window.addEventListener('pageshow', ({ persisted }) => persisted && splashScreen.hide())
  installKeyboardEvents()
  // Android's web view refuses to write to this clipboard. Without it, Quasar copies in an older way, which works.
  if (isAndroid()) Object.defineProperty(navigator, 'clipboard', { value: undefined })
  backgroundMode.disable()
}
