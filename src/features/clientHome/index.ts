/** The first page that a client sees. */
export * from './lazy'
