import { pageAddress } from './page'
import { withQueryText } from './signedInPath'

/**
 * An address can hand a session over, so one that a stranger wrote could open the stranger's account.
 * Every address passes here when it is finished: before a page is loaded, a link is followed or markup is shown.
 */
export function cleanAddress(address: string): string {
  const url = asTheBrowserReads(address)
  const pieces = url?.search.slice(1).split('&') ?? []
  if (!url || !pieces.some(handsSessionOver)) return address

  const others = pieces.filter((piece) => !handsSessionOver(piece)).join('&')
  url.search = others && `?${others}`
  return url.href
}

function asTheBrowserReads(address: string): URL | undefined {
  try {
    return new URL(address, pageAddress())
  } catch {
    return undefined
  }
}

/** The router decodes a name and drops a "?" before it, and writes the rest plainly into the page's address. */
const handsSessionOver = (piece: string) =>
  [...new URLSearchParams(piece).keys()].some((name) => /^\?*explicitAuth$/.test(name))

/** The same for the router, which takes no host. */
export function cleanPath(address: string): string {
  const { pathname, search, hash } = new URL(cleanAddress(address), pageAddress())
  return pathname + search + hash
}

interface Link {
  path: string
  queryString?: string
}

/** The same for a link that comes in pieces: they are put together, read as one address, and parted again. */
export function cleanLink({ path, queryString = '' }: Link): Required<Link> {
  // Behind a host, no path can name another.
  const address = withQueryText('https://host' + path.replace(/^\/?/, '/'), queryString)
  const { pathname, search } = new URL(cleanAddress(address))
  return { path: pathname.replace(/^\/+/, '/'), queryString: search.slice(1) }
}
