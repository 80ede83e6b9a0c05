export * from './lazy'
export { checkInstantSession } from './checkInstantSession'
