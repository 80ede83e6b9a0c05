/** The page that clients see after they have logged in, with their appointments, benefits and offers. */
export * from './lazy'
