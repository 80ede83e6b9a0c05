/**
 * What belongs to one page that the website's server draws. It draws many side by side, so nothing of the kind may lie
 * in a module: the server answers the global name with the variables of the page in hand.
 */
export interface SsrVariables {
  /** "https://" */
  protocol: string
  /** The page's host as the settings have it, with a partner's label before it on that partner's site. */
  appHost: string
  locationPath: string
  /** The languages that the visitor's browser asks for, the best first. */
  language: string
  /** Where the server reaches the back end, when that isn't the address of the settings. */
  backEnd?: string
  /** The status of the reply, unless it is 200. */
  status?: number
  /** Where the visitor is sent in place of a page. */
  location?: string
  /** Of a load without which the page isn't worth drawing. */
  failure?: unknown
  /** What was loaded ahead, by the id that the browser gives the same load. */
  replies: Record<string, unknown>
}

declare global {
  var ssrVariables: SsrVariables | undefined
}

/** For a page that stands for something missing. */
export function answerWithStatus(status: number): void {
  if (import.meta.env.SSR && globalThis.ssrVariables) globalThis.ssrVariables.status = status
}
