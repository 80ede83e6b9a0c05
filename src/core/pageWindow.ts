const jsdom = import.meta.env.SSR ? await import('jsdom') : undefined

let empty: Window & typeof globalThis
let uses = 0

/** Returns the browser's `window`, for parsing HTML. During server rendering, jsdom provides a substitute. */
export function pageWindow(): Window & typeof globalThis {
  if (!jsdom) return window
  // jsdom keeps all parsed HTML in memory. So the server replaces its window after every 200 uses.
  if (uses++ % 200 === 0) empty = new jsdom.JSDOM('').window as unknown as typeof empty
  return empty
}
