import { defineAsyncComponent } from 'vue'

export const profileTabScreens = {
  PersonalTab: () => import('./personal/PersonalTab.vue'),
  DocumentsTab: () => import('./documents/DocumentsTab.vue'),
}

/** For the wizard. */
export const PersonalTab = defineAsyncComponent(profileTabScreens.PersonalTab)
export const DocumentsTab = defineAsyncComponent(profileTabScreens.DocumentsTab)
