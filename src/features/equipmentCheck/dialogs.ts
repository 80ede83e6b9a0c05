import { defineAsyncComponent } from 'vue'

/** Each begins when it is mounted, and reports `update:modelValue` once it has hidden. */
export const VideoTest = defineAsyncComponent(() => import('./network/VideoTest.vue'))
export const VideoTestHardware = defineAsyncComponent(() => import('./devices/VideoTestHardware.vue'))
