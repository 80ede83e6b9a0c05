/** A specialist's clients, and their reviews. */
export * from './lazy'
