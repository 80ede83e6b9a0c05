/** What stands in for the screens that are still to come. It goes with the last of them. */
export * from './lazy'
