/** Where the path of a link leads a signed-in user: always into an area of the app, or to a video session's own page. */
export function signedInPath(path: string): string {
  const [area = '', page = '', ...rest] = path.replace(/^\/+/, '').split('/')
  const isArea = area === 'customer' || area === 'provider'
  if (isArea && page === 'videoconference') return `/${area}-videoconference`
  return ['', isArea ? area : 'customer', page, ...rest].join('/').replace(/\/$/, '')
}

/** The text of a query behind its path, which an empty one leaves as it is. */
export const withQueryText = (path: string, queryText: string) => (queryText ? `${path}?${queryText}` : path)
