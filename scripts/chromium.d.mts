/**
 * Types the browser finders of `chromium.mjs` for TypeScript files that import them.
 */
export function findChromium(options?: { install?: boolean }): string
export function findWindowlessChromium(): string
