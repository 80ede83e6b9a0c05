/** The dialogs after a finished session: the client rates it, the specialist tags it. */
export * from './lazy'
