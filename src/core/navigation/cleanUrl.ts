import { pageAddress } from './page'
import { withQueryText } from './signedInPath'

/**
 * Removes the session token (`explicitAuth`) from a URL. Otherwise a link from a stranger could sign the user in to the
 * stranger's account. Call this with the final URL, right before you open it or insert it into a link or HTML.
 */
export function cleanUrl(address: string): string {
  const url = parseUrl(address)
  const pieces = url?.search.slice(1).split('&') ?? []
  if (!url || !pieces.some(hasSessionToken)) return address

  const others = pieces.filter((piece) => !hasSessionToken(piece)).join('&')
  url.search = others && `?${others}`
  return url.href
}

function parseUrl(address: string): URL | undefined {
  try {
    return new URL(address, pageAddress())
  } catch {
    return undefined
  }
}

/**
 * Whether a part of the query holds a session token. This also finds names such as "?explicitAuth" and
 * "%65xplicitAuth", because the router would turn them into a plain `explicitAuth`.
 */
const hasSessionToken = (piece: string) =>
  [...new URLSearchParams(piece).keys()].some((name) => /^\?*explicitAuth$/.test(name))

/** Like `cleanUrl`, but returns the URL without its host, as the router needs it. */
export function cleanPath(address: string): string {
  const { pathname, search, hash } = new URL(cleanUrl(address), pageAddress())
  return pathname + search + hash
}

interface Link {
  path: string
  queryString?: string
}

/**
 * Like `cleanUrl`, for a link whose path and query come separately. They are joined, cleaned as one URL and split
 * again.
 */
export function cleanLink({ path, queryString = '' }: Link): Required<Link> {
  // Without "https://host", the path "//other.example" would be read as the name of another host.
  const address = withQueryText('https://host' + path.replace(/^\/?/, '/'), queryString)
  const { pathname, search } = new URL(cleanUrl(address))
  return { path: pathname.replace(/^\/+/, '/'), queryString: search.slice(1) }
}
