/** A free first talk with Orvia's own team, for who doesn't know yet whom to ask. */
export * from './lazy'
