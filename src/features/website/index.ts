/** Public pages that only the website has. */
export * from './lazy'
