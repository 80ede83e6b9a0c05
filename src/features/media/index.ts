import { defineAsyncComponent } from 'vue'

/** What there is to read, to listen to and to watch. */
export { default as EducationHubItems } from './hub/EducationHubItems.vue'
export { default as AlphabetPagination } from './lists/AlphabetPagination.vue'
export { default as FeaturedMedias } from './lists/FeaturedMedias.vue'
export { default as LibraryPage } from './LibraryPage.vue'
export * from './lazy'

/** An article, an episode or an exercise on its own page. */
export const MediaPage = defineAsyncComponent(() => import('./page/MediaPage.vue'))
