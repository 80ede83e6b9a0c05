/** A link to one of our sites that was opened on the phone, and that the phone passes to the app. */
export interface DeepLinkEvent {
  url: string
  host: string
  /** The path, which begins with "/". It is encoded, as in the URL. */
  path: string
  /** The query, encoded and without its "?". */
  queryString: string
}

declare global {
  interface Window {
    IonicDeeplink: { onDeepLink(handler: (link: { url: string }) => void): void }
  }
}

/**
 * Calls the handler for every link that opens the app, including the one that started it. On Android, the plugin also
 * passes the path and the query, but decoded: a "+" or "&" in a value would be lost.
 */
export const onDeepLink = (handler: (link: DeepLinkEvent) => void) =>
  window.IonicDeeplink.onDeepLink(({ url }) => {
    const { host, pathname: path, search } = new URL(url)
    handler({ url, host, path, queryString: search.slice(1) })
  })
