/*
 * Imports the workspace's screens and its customer dialog on demand.
 */
import { defineAsyncComponent } from 'vue'

export const workspaceScreens = {
  ClientsAndReviews: () => import('./ClientsAndReviews.vue'),
  ClientsTable: () => import('./clients/ClientsTable.vue'),
  SpecialistReviews: () => import('./reviews/SpecialistReviews.vue'),
}

/**
 * Unlike the plain import functions above, this is a component that templates can use directly.
 */
export const DialogCustomerInfo = defineAsyncComponent(() => import('./clients/DialogCustomerInfo.vue'))
