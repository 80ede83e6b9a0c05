import type { App } from 'vue'
import { installControls } from './installControls'
import { installNotices } from './installNotices'

export { screenBreakpoints } from './breakpoints'
export { mapIconName } from './installControls'
export { loadLocaleFonts, loadUiLanguagePack } from './locales'

/** The thumb of scroll areas. */
export const scrollbarThumbStyle = { right: '4px', borderRadius: '4px', width: '8px', opacity: 0.5 }

/** Both steps at once; the app's start takes them one by one. */
export function installUiFramework(app: App): void {
  installControls(app)
  installNotices(app)
}
