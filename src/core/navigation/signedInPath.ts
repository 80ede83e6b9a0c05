/**
 * Converts the path of a link for a signed-in user. The result is always a path in the clients' or specialists' area,
 * or the page of a video session.
 */
export function signedInPath(path: string): string {
  const [area = '', page = '', ...rest] = path.replace(/^\/+/, '').split('/')
  const isArea = area === 'customer' || area === 'provider'
  if (isArea && page === 'videoconference') return `/${area}-videoconference`
  // For signed-in users, the store's path also contains the company. A link from the website can have "category" there.
  if (!isArea && page === 'help-store') rest.splice(0, rest[0] === 'category' ? 1 : 0, 'pemix')
  return ['', isArea ? area : 'customer', page, ...rest].join('/').replace(/\/$/, '')
}

export const withQueryText = (path: string, queryText: string) => (queryText ? `${path}?${queryText}` : path)
