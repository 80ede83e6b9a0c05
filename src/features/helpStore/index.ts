/** The help store: topics ("products") in categories, each with a link to the specialists who offer sessions for it. */
export * from './lazy'

/** Partners' pages use these components, too. `LoadedProducts` shows products that the page itself has loaded. */
export { default as CategoriesBlock } from './CategoriesBlock.vue'
export { default as LoadedProducts } from './LoadedProducts.vue'
