/** The dialogs that create, show, change and reschedule an appointment, or start a session at once. */
export * from './lazy'
export { checkInstantSession } from './checkInstantSession'
