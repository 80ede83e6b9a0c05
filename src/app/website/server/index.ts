import { AsyncLocalStorage } from 'node:async_hooks'
import { settings } from '@/core/settings'
import type { SsrVariables } from '@/core/ssrVariables'

export interface Site {
  /** The website's own address, such as "https://orvia.example"; by default the one in the settings. */
  address?: string
  /** The back end's address; by default the one in the settings. */
  backEnd?: string
  /** The HTML of the browser's build, whose "#app" is empty. */
  page: string
  /** Vite's SSR manifest: for each source file, the built files that the browser needs. */
  files: Record<string, string[]>
}

const requestVariables = new AsyncLocalStorage<SsrVariables | undefined>()
/** The variables that apply outside of requests, such as while modules load. */
let siteVariables: SsrVariables | undefined
Object.defineProperty(globalThis, 'ssrVariables', { get: () => requestVariables.getStore() ?? siteVariables })

// A timer holds the data of the page in which it starts. The time limits of a page's requests run for 30 seconds, and
// would keep the page in memory long after it was sent, so they start outside of it.
const startTimeout = AbortSignal.timeout.bind(AbortSignal)
AbortSignal.timeout = (milliseconds) => requestVariables.run(undefined, startTimeout, milliseconds)

/** Creates the website's server. Returns the function that answers a request for a page. */
export async function createSite({ page, files, backEnd, address = ownAddress() }: Site) {
  const { protocol, host } = new URL(address)
  const variables: SsrVariables = {
    protocol: `${protocol}//`,
    appHost: host,
    backEnd,
    locationPath: '',
    language: '',
    replies: {},
  }
  siteVariables = variables
  // Imported only now, because the app's modules read `ssrVariables` while they load.
  const { createAnswer } = await import('./answer')
  return createAnswer({ variables, page, files, run: (own, work) => requestVariables.run(own, work) })
}

function ownAddress(): string {
  const { addresses, environment } = settings
  const name = Object.hasOwn(addresses, environment) ? environment : 'production'
  const { website } = addresses[name as keyof typeof addresses]
  if (!website) throw new Error(`VITE_${name.toUpperCase()}_WEBSITE must tell the website's own address`)
  return website
}
