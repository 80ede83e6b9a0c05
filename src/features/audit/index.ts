/** The history of an appointment, an order, a client or an account: who changed what, and when. */
export * from './lazy'
