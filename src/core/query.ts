/** Parses a query such as "?a=1&b" without decoding it. A key without a value becomes `true`. */
export function parseQueryString(query = window.location.search): Record<string, string | true> {
  const pairs = query
    .slice(1)
    .split('&')
    .map((piece): [string, string | true] => {
      const [key = ''] = piece.split('=', 1)
      return [key, piece.slice(key.length + 1) || true]
    })
  return Object.fromEntries(pairs.filter(([key]) => key))
}

/** Like `decodeURIComponent`, but returns a text that can't be decoded, such as "100%", as it is. */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
