const jsdom = import.meta.env.SSR ? await import('jsdom') : undefined

let empty: Window & typeof globalThis
let uses = 0

/** The window whose parser reads markup: the page's, or an empty one that the website's server brings along. */
export function pageWindow(): Window & typeof globalThis {
  if (!jsdom) return window
  // It holds on to what it has read, which would fill the server's memory.
  if (uses++ % 200 === 0) empty = new jsdom.JSDOM('').window as unknown as typeof empty
  return empty
}
