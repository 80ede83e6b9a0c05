/**
 * Converts the path of a link for a signed-in user. The result is always a path in the clients' or specialists' area,
 * or the page of a video session.
 */
export function signedInPath(path: string): string {
  const [area = '', page = '', ...rest] = path.replace(/^\/+/, '').split('/')
  const isArea = area === 'customer' || area === 'provider'
  if (isArea && page === 'videoconference') return `/${area}-videoconference`
  return ['', isArea ? area : 'customer', page, ...rest].join('/').replace(/\/$/, '')
}

export const withQueryText = (path: string, queryText: string) => (queryText ? `${path}?${queryText}` : path)
