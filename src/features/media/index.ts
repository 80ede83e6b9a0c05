/** The library: its home, what there is to listen to and to watch, and exercises for oneself. */
export * from './lazy'
export { default as AlphabetPagination } from './lists/AlphabetPagination.vue'
export { default as FeaturedMedias } from './lists/FeaturedMedias.vue'
export { default as LibraryPage } from './LibraryPage.vue'
