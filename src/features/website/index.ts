/** The website's own home, about us and contact. */
export * from './lazy'
