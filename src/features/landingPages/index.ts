export * from './lazy'
export * from './paths'
