import { readyShell } from './shell'

export interface BrowserWindow {
  addEventListener(name: 'message', handler: (event: { data?: unknown }) => void): void
  close(): void
}

declare global {
  interface Shell {
    InAppBrowser: { open(address: string, target: '_blank' | '_system', options?: string): BrowserWindow }
  }
}

/** Opens a page over the app, without an address bar. */
export const openBrowserWindow = (address: string) =>
  readyShell().InAppBrowser.open(address, '_blank', 'location=no')

/** Hands an address to the phone's own browser, or to the app that claims it. */
export const openOutsideApp = (address: string) => void readyShell().InAppBrowser.open(address, '_system')
