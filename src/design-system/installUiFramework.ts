import type { App } from 'vue'
import { installControls } from './installControls'
import { installNotices } from './installNotices'

export { screenBreakpoints } from './breakpoints'
export { mapIconName } from './installControls'
export { loadLocaleFonts, loadUiLanguagePack } from './locales'

export const scrollbarThumbStyle = { right: '4px', borderRadius: '4px', width: '8px', opacity: 0.5 }

/** Installs everything at once, for tests and the gallery. The app itself installs the notices later. */
export function installUiFramework(app: App): void {
  installControls(app)
  installNotices(app)
}
