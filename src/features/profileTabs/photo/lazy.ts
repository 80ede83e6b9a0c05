import { defineAsyncComponent } from 'vue'

/** The cropper comes with it. */
export const UploadPhoto = defineAsyncComponent(() => import('./UploadPhoto.vue'))
