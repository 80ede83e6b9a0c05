/** The value of a cookie as it is stored, not decoded. */
export function getCookie(name: string): string | undefined {
  const start = `${name}=`
  if (import.meta.env.SSR) return undefined
  return document.cookie
    .split(';')
    .map((cookie) => cookie.trimStart())
    .find((cookie) => cookie.startsWith(start))
    ?.slice(start.length)
}
