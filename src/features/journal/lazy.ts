/**
 * Loads the journal's page, with its editor code, only on demand.
 */
export const journalScreens = {
  CustomerJournalPage: () => import('./CustomerJournalPage.vue'),
}
