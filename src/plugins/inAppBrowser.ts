import { isWebsite } from '@/core/build'
import { readyShell } from './shell'

interface BrowserEvents {
  /** A page begins to load: the first, and each one that a link, a script or a redirect leads to. */
  loadstart: { url: string }
  /** What the page has posted to the app. */
  message: { data?: unknown }
  /** The window is closed, by the user or by `close`. */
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
  interface Shell {
    InAppBrowser: { open(address: string, target: '_blank' | '_system', options?: string): BrowserWindow }
  }
}

/** Opens a page over the app; its address bar and footer show only when asked for. On the website it is a new tab. */
export function openBrowserWindow(address: string, { withBars = false } = {}): BrowserWindow {
  if (!isWebsite)
    return readyShell().InAppBrowser.open(
      address,
      '_blank',
      withBars ? 'location=yes,footer=yes' : 'location=no',
    )
  window.open(address, '_blank', 'noopener')
  // No tab tells of its end, so whoever waits for that goes on at once.
  return { addEventListener: (name, handler) => void (name === 'exit' && handler({} as never)), close() {} }
}

/** Hands an address to the phone's own browser, or to the app that claims it. */
export const openOutsideApp = (address: string) => void readyShell().InAppBrowser.open(address, '_system')
