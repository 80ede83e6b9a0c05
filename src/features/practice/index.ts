/** What specialists set up: the tabs of their profile, and the wizard before the first one. */
export * from './lazy'
