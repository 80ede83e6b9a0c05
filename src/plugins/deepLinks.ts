/** A link to one of our sites that was opened on the phone, and that the phone passes to the app. */
export interface DeepLinkEvent {
  url: string
  host: string
  /** The path, which begins with "/". */
  path: string
  /** The query, not decoded and without its "?". */
  queryString: string
}

declare global {
  interface Window {
    IonicDeeplink: { onDeepLink(handler: (link: DeepLinkEvent) => void): void }
  }
}

/** Calls the handler for every link that opens the app, including the one that started it. */
export const onDeepLink = (handler: (link: DeepLinkEvent) => void) => window.IonicDeeplink.onDeepLink(handler)
