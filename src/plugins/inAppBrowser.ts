import { isWebsite } from '@/core/build'
import { getCordova } from './cordova'

interface BrowserEvents {
  /** A page starts to load in the window. This also happens after a click on a link and after a redirect. */
  loadstart: { url: string }
  /** The page in the window has sent a message to the app. */
  message: { data?: unknown }
  /** The window was closed, by the user or by `close`. */
  exit: unknown
}

export interface BrowserWindow {
  addEventListener<Name extends keyof BrowserEvents>(
    name: Name,
    handler: (event: BrowserEvents[Name]) => void,
  ): void
  close(): void
}

declare global {
  interface Cordova {
    InAppBrowser: { open(address: string, target: '_blank' | '_system', options?: string): BrowserWindow }
  }
}

/**
 * Opens a page in a window on top of the app. `withBars` adds an address bar and a footer. On the website, the page
 * opens in a new tab.
 */
export function openBrowserWindow(address: string, { withBars = false } = {}): BrowserWindow {
  if (!isWebsite)
    return getCordova().InAppBrowser.open(
      address,
      '_blank',
      withBars ? 'location=yes,footer=yes' : 'location=no',
    )
  window.open(address, '_blank', 'noopener')
  // A browser tab doesn't report when it is closed. So the handler for `exit` is called at once. Otherwise the app
  // would wait for ever.
  return { addEventListener: (name, handler) => void (name === 'exit' && handler({} as never)), close() {} }
}

/** Opens a URL in the phone's browser, or in the app that is registered for it. */
export const openOutsideApp = (address: string) => void getCordova().InAppBrowser.open(address, '_system')
