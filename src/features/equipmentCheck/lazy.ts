/*
 * Loads the section's code only once the component is first rendered.
 */
import { defineAsyncComponent } from 'vue'

export const CheckEquipmentSection = defineAsyncComponent(() => import('./CheckEquipmentSection.vue'))
