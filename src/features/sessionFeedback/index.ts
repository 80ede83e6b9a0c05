/** What the two say about a finished session: the client rates it, the specialist tags it. */
export * from './lazy'
