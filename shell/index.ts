/**
 * This script stands in for Cordova in a browser: the local server sends it as `cordova.js`. Other files in this
 * folder imitate the Cordova plugins, whose types are declared in `src/plugins`.
 */
import { diagnostic } from './camera'
import { deepLinks } from './deepLinks'
import { appControl, device } from './device'
import { dialogs } from './dialogs'
import { startEvents } from './events'
import { exec } from './exec'
import { fileOpener, FileTransfer, folders, permissions, resolveLocalFileSystemURL } from './files'
import { announceLoad, inAppBrowser } from './inAppBrowser'
import { mediaNotification } from './mediaNotification'
import { notch } from './notch'
import { listenToOutside } from './outside'
import { push } from './push'
import { socialsharing } from './sharing'
import { splashScreen } from './splashScreen'
import { toast } from './toast'

const nothing = () => {}

Object.assign(window, {
  device,
  AndroidNotch: device.platform === 'Android' ? notch : undefined,
  IonicDeeplink: deepLinks,
  FileTransfer,
  resolveLocalFileSystemURL,
  plugins: { toast, socialsharing, OneSignal: push },
  cordova: {
    platformId: device.platform.toLowerCase(),
    exec,
    InAppBrowser: inAppBrowser,
    file: folders,
    plugins: {
      fileOpener2: fileOpener,
      permissions,
      diagnostic,
      mediaNotification: device.platform === 'Android' ? mediaNotification : undefined,
      // Nothing to do here: a browser decides by itself what runs in the background.
      backgroundMode: { enable: nothing, disable: nothing },
    },
  },
})
Object.assign(navigator, { app: appControl, notification: dialogs, splashscreen: splashScreen })

startEvents()
// This script also runs in pages that the app opens in an iframe. Only the app itself gets deep links and push
// notifications.
if (!window.frameElement) window.addEventListener('load', listenToOutside)
announceLoad()
