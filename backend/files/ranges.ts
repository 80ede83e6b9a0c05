interface Content {
  type: string
  size: number
  /** The bytes from `start` up to, but without, `end`. */
  read(start: number, end: number): Uint8Array<ArrayBuffer>
}

/**
 * The maximum number of bytes in a reply to a `Range` request. A player asks for the next part when it has played most
 * of this one.
 */
const largestPart = 1_000_000

/**
 * Returns a file, or the part that the request's `Range` header names. Players need parts to jump to another position.
 */
export function partialReply({ type, size, read }: Content, range = ''): Response {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' }
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? []
  if (!first && !last) return new Response(read(0, size), { headers })

  // "-500" means the last 500 bytes.
  const start = first ? Number(first) : Math.max(size - Number(last), 0)
  const wantedEnd = first && last ? Number(last) + 1 : size
  const end = Math.min(wantedEnd, start + largestPart, size)
  if (start >= end) {
    return new Response(null, { status: 416, headers: { ...headers, 'Content-Range': `bytes */${size}` } })
  }
  return new Response(read(start, end), {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${start}-${end - 1}/${size}` },
  })
}
