/**
 * Imports the code of a tab only when its function is called.
 */
export const profileTabScreens = {
  PersonalTab: () => import('./personal/PersonalTab.vue'),
  DocumentsTab: () => import('./documents/DocumentsTab.vue'),
}
