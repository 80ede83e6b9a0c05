/** The dialogs in which specialists answer clients' requests for help. */
export * from './lazy'
