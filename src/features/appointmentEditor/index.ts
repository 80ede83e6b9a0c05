/** Creates, shows, changes and moves one appointment. */
export * from './lazy'
export { checkInstantSession } from './checkInstantSession'
