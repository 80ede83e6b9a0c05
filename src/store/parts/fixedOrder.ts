/** Sorts entries by the order of `codes`. Entries with another code follow, in the order in which they came. */
export function inOrderOf<Entry extends { code: string }>(codes: string[], entries: Entry[]): Entry[] {
  const rank = ({ code }: Entry) => (codes.includes(code) ? codes.indexOf(code) : codes.length)
  return [...entries].sort((a, b) => rank(a) - rank(b))
}
