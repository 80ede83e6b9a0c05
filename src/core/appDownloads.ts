import { config } from './config'
import { settings } from './settings'

const installers = settings.desktopApps || `${config.WEBSITE_BASE_PATH}/appRepo/app.php`

/** Where the website sends those who want an app. */
export const appDownloads = {
  ios: settings.iosStorePage,
  android: settings.androidStorePage,
  windows: `${installers}?os=win32`,
  macos: `${installers}?os=mac`,
}
