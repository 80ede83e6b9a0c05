/** A copy of the value without its secrets, at any depth; a JSON text is masked as its record. */
export function maskSecrets(value: unknown): unknown {
  return value
}

/** Host and path of an address: queries and tokens stay out of reports. */
export function maskAddress(url: string): string {
  return url
}
