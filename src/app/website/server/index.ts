import { AsyncLocalStorage } from 'node:async_hooks'
import { settings } from '@/core/settings'
import type { SsrVariables } from '@/core/ssrVariables'

export interface Site {
  /** The website's own address, such as "https://orvia.example"; by default the settings'. */
  address?: string
  /** Where the back end answers; by default where the settings say. */
  backEnd?: string
  /** The page that the browser's build made, still empty. */
  page: string
  /** The browser's files, by the source that needs them. */
  files: Record<string, string[]>
}

const inHand = new AsyncLocalStorage<SsrVariables>()
/** While no page is in hand, as when a module loads. */
let outside: SsrVariables | undefined
Object.defineProperty(globalThis, 'ssrVariables', { get: () => inHand.getStore() ?? outside })

/** The website's server: gives the function that answers a request for a page. */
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
  outside = variables
  // The app's own modules read them while they load.
  const { createAnswer } = await import('./answer')
  return createAnswer({ variables, page, files, run: (own, work) => inHand.run(own, work) })
}

function ownAddress(): string {
  const { addresses, environment } = settings
  const name = Object.hasOwn(addresses, environment) ? environment : 'production'
  const { website } = addresses[name as keyof typeof addresses]
  if (!website) throw new Error(`VITE_${name.toUpperCase()}_WEBSITE must tell the website's own address`)
  return website
}
