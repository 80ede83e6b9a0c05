/** The library: its start page, podcasts, videos and self-help exercises. */
export * from './lazy'
export { default as AlphabetPagination } from './lists/AlphabetPagination.vue'
export { default as FeaturedMedias } from './lists/FeaturedMedias.vue'
export { default as LibraryPage } from './LibraryPage.vue'
export { default as MediaPage } from './page/MediaPage.vue'
