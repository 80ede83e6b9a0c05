/** A client's private notes. */
export * from './lazy'
