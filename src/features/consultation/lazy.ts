/*
 * Fetches the dialog's code only when it is needed.
 */
import { lazyDialog } from '@/design-system/lazyDialog'

export const MedicalInfo = lazyDialog(() => import('./MedicalInfo.vue'))
