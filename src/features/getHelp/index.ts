/** A wizard that sends a request for help to many specialists at once. */
export * from './lazy'
