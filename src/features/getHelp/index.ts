/** Asking many specialists at once. */
export * from './lazy'
