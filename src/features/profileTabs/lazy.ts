import { defineAsyncComponent } from 'vue'

export const profileTabScreens = {
  DocumentsTab: () => import('./documents/DocumentsTab.vue'),
}

/** For the wizard. */
export const DocumentsTab = defineAsyncComponent(profileTabScreens.DocumentsTab)
