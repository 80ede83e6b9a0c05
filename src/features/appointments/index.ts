/** The pages on which clients and specialists see their appointments, as a list or a calendar. */
export * from './lazy'
