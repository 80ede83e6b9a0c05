import type { App } from 'vue'
import { installControls } from './installControls'
import { installNotices } from './installNotices'

export { screenBreakpoints } from './breakpoints'
export { mapIconName } from './installControls'
export { loadLocaleFonts, loadUiLanguagePack } from './locales'

export const scrollbarThumbStyle = { right: '4px', borderRadius: '4px', width: '8px', opacity: 0.5 }

/** Installs Quasar with all controls and notices. Only tests and the component gallery use this function. */
export function installUiFramework(app: App): void {
  installControls(app)
  installNotices(app)
}
