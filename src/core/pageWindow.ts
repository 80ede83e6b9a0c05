/** The window whose parser reads markup: the page's, or an empty one that the website's server brings along. */
export const pageWindow = import.meta.env.SSR
  ? (new (await import('jsdom')).JSDOM('').window as unknown as Window & typeof globalThis)
  : window
