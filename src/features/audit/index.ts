/** Who changed what, and when: of an appointment, an order, a client or an account. */
export * from './lazy'
