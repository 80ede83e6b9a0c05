import { isWebsite } from '@/core/build'
import { isVideoPage } from '@/core/navigation/page'
import { backgroundMode } from '@/plugins/backgroundMode'
import { onShellEvent } from '@/plugins/shell'
import { splashScreen } from '@/plugins/splashScreen'
import { watchConnectivity } from './connectivity'
import { installKeyboardEvents } from './keyboardEvents'

/** Settles once the phone's shell is ready. Nothing is mounted before. The website has none to wait for. */
export const shellReady = new Promise<void>((resolve) => {
  if (isWebsite && !window.cordova) return resolve()
  onShellEvent('deviceready', () => {
    resolve()
    prepareDevice()
  })
})

function prepareDevice(): void {
  window.deviceInBackground = false
  onShellEvent('pause', () => (window.deviceInBackground = true))
  onShellEvent('resume', () => (window.deviceInBackground = false))
  // A video session reconnects by itself, and says so.
  if (!isVideoPage()) watchConnectivity()
  splashScreen.show()
  // Back can return a page as it was left: under the splash screen.
  window.addEventListener('pageshow', ({ persisted }) => persisted && splashScreen.hide())
  installKeyboardEvents()
  backgroundMode.disable()
}
