/** Books a session with a chosen specialist. The page for paying by card is in the feature `payment`. */
export * from './lazy'
