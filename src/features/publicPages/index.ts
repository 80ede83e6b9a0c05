/** Public pages that the app and the website have. */
export * from './lazy'
