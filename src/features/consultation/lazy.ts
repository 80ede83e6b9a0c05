import { defineAsyncComponent } from 'vue'

export const MedicalInfo = defineAsyncComponent(() => import('./MedicalInfo.vue'))
