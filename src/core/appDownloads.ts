/*
 * Builds the download links once, at import; both desktop links share one address and differ in
 * `os`.
 */
import { config } from './config'
import { settings } from './settings'

const installers = settings.desktopApps || `${config.WEBSITE_BASE_PATH}/appRepo/app.php`

export const appDownloads = {
  ios: settings.iosStorePage,
  android: settings.androidStorePage,
  windows: `${installers}?os=win32`,
  macos: `${installers}?os=mac`,
}
