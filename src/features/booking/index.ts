/** From a chosen specialist to a booked session. Paying by card has `payment`. */
export * from './lazy'
