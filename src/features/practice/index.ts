/** The tabs of a specialist's profile, and the wizard in which a client becomes a specialist. */
export * from './lazy'
