/** A link to one of our addresses that the phone handed to the app. */
export interface DeepLinkEvent {
  /** The whole link. */
  url: string
  host: string
  /** Begins with "/". */
  path: string
  /** Not decoded, without "?". */
  queryString: string
}

declare global {
  interface Window {
    IonicDeeplink: { onDeepLink(handler: (link: DeepLinkEvent) => void): void }
  }
}

/** Calls the handler for every link, also for the one that started the app. */
export const onDeepLink = (handler: (link: DeepLinkEvent) => void) => window.IonicDeeplink.onDeepLink(handler)
