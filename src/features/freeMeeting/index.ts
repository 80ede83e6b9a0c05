/** The page for booking a free first session with a member of Orvia's team. */
export * from './lazy'
