import { lazyDialog } from '@/design-system/lazyDialog'

/** Both dialogs open when they are rendered, and emit `update:modelValue` when they have closed. */
export const VideoTest = lazyDialog(() => import('./network/VideoTest.vue'))
export const VideoTestHardware = lazyDialog(() => import('./devices/VideoTestHardware.vue'))
