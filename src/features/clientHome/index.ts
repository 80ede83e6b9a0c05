/** The home of logged-in clients. */
export * from './lazy'
