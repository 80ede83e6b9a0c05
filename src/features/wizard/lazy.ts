import { defineAsyncComponent } from 'vue'

/** Loaded on demand, since only visitors need the forms to sign up and log in. */
export const AccountStep = defineAsyncComponent(() => import('./AccountStep.vue'))
