import { lazyDialog } from '@/design-system/lazyDialog'

/** Each begins when it is mounted, and reports `update:modelValue` once it has hidden. */
export const VideoTest = lazyDialog(() => import('./network/VideoTest.vue'))
export const VideoTestHardware = lazyDialog(() => import('./devices/VideoTestHardware.vue'))
