import { defineAsyncComponent } from 'vue'

/** What there is to read, to listen to and to watch. */
export { default as EducationHubItems } from './EducationHubItems.vue'

/** An article, an episode or an exercise on its own page. */
export const MediaPage = defineAsyncComponent(() => import('./page/MediaPage.vue'))
