/** What stands in for the screens and dialogs that are still to come. It goes with the last of them. */
export * from './lazy'
