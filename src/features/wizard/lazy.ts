import { defineAsyncComponent } from 'vue'

/** Only a visitor needs the forms. */
export const AccountStep = defineAsyncComponent(() => import('./AccountStep.vue'))
