/** The medical file: a list of the appointments with medical notes, for the client and for the specialist. */
export * from './lazy'
