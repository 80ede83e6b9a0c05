/** The tabs of a client's own profile. */
export * from './lazy'
