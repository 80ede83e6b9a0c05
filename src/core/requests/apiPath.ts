/**
 * Builds the path of a request. Values are encoded, so that each stays a single segment of the path:
 *   apiPath`/appointment/${id}/download`
 */
export function apiPath(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return String.raw({ raw: texts }, ...values.map(segment))
}

function segment(value: string | number): string {
  const text = String(value ?? '')
  if (['', '.', '..'].includes(text)) throw new Error(`"${text}" can't stand in a request path`)
  return encodeURIComponent(text)
}

export type QueryValue = string | number | boolean | null | undefined
export type QueryRecord = Record<string, QueryValue | QueryValue[]>

/** Converts a record to a query: `{ id: [1, 2] }` gives "?id=1&id=2". Returns "" if no value is set. */
export function apiQuery(values: QueryRecord = {}): string {
  const query = new URLSearchParams()
  for (const [key, value] of Object.entries(values)) {
    for (const entry of Array.isArray(value) ? value : [value]) {
      if (entry !== undefined && entry !== null) query.append(key, String(entry))
    }
  }
  const text = query.toString()
  return text && `?${text}`
}
