/** The home pages of the partners' own sites. */
export * from './lazy'
