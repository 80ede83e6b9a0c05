export * from './lazy'
