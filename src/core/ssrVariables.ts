/**
 * The data of one page that the website's server renders. The server renders many pages at once, so this data can't be
 * kept in a module's variables. Instead, the server's global `ssrVariables` always returns the data of the current
 * request.
 */
export interface SsrVariables {
  /** The scheme of the page's URL, such as "https://". */
  protocol: string
  /** The website's host, such as "orvia.example", or "norvela.orvia.example" on the site of the partner Norvela. */
  appHost: string
  locationPath: string
  /** The languages that the visitor's browser asks for, the best first. */
  language: string
  /** The back end's URL, if it differs from the one in the settings. */
  backEnd?: string
  /** The HTTP status of the page, unless it is 200. */
  status?: number
  /** The address to which the visitor is redirected instead of getting this page. */
  location?: string
  /** The error, if the page's main data couldn't be loaded. The browser then renders the page instead of the server. */
  failure?: unknown
  /** The data that the server has loaded for this page. The browser gets it with the page. */
  replies: Record<string, unknown>
}

declare global {
  var ssrVariables: SsrVariables | undefined
}

/** Sets the HTTP status of a server-rendered page, such as 404. In the browser it does nothing. */
export function answerWithStatus(status: number): void {
  if (import.meta.env.SSR && globalThis.ssrVariables) globalThis.ssrVariables.status = status
}
