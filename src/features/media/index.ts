/** What there is to read, to listen to and to watch. */
export * from './lazy'
export { default as AlphabetPagination } from './lists/AlphabetPagination.vue'
export { default as FeaturedMedias } from './lists/FeaturedMedias.vue'
export { default as LibraryPage } from './LibraryPage.vue'
