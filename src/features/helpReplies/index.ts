/** The specialist's side of clients' requests for help. */
export * from './lazy'
