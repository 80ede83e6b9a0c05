import { computed } from 'vue'
import { useRouter } from 'vue-router'
import { config } from '@/core/config'
import { setCanonicalPaths } from '@/core/navigation/navigation'
import { logFailure } from '@/core/notices/tellFailure'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { HelpStoreCategory } from '@/types/product'
import { rejectIfEmpty } from '@/core/requests/rejectIfEmpty'

/** Loads the category with this slug and its products, even if the help store doesn't list the category. */
export function useCategory(slug: () => string) {
  const store = useStore()
  const router = useRouter()

  const all = computed(() => store.state.pemixProducts.categories.items)
  const category = computed(() => all.value.findLast((one) => one.slug === slug()))

  async function open(isWanted: () => boolean): Promise<void> {
    const { hasOwnCategories, code } = getCurrentCompany()
    const company = hasOwnCategories ? code : 'Pemix'
    if (!all.value.length)
      await rejectIfEmpty(store.dispatch('pemixProducts/getCategoriesForData', { company }))
    if (!isWanted()) return
    // With `push`, the browser's Back button would return to this URL, and so to the 404 page again.
    if (!category.value) return void (await router.replace({ name: '404' }))

    setMeta(category.value)
    store.commit('pemixProducts/updateProducts', { items: [], total: 0 })
    await rejectIfEmpty(
      store.dispatch('pemixProducts/getProductsForCategory', { slug: slug(), page: 1, count: 600 }),
    )
  }

  function setMeta({ title, metaDescription, image }: HelpStoreCategory): void {
    store.commit('pageMeta/updatePageTitle', title)
    store.commit('pageMeta/updateMetaDescription', metaDescription)
    if (image?.uploadedSrc) {
      store.commit('pageMeta/updatePageImage', config.MODULE_PATHS.PRODUCTS_ASSETS + image.uploadedSrc)
    }
  }

  async function publishOtherLanguages(isWanted: () => boolean): Promise<void> {
    const slugs = await store.dispatch('pemixProducts/getProductCategoryCanonical', slug())
    const paths = Object.entries(slugs).map(([locale, theirs]) => [locale, `/help-store/${theirs}`])
    if (isWanted()) setCanonicalPaths(store, Object.fromEntries(paths))
  }

  // The page's URLs in other languages are loaded separately, because the category can be shown without them.
  useLoad((isWanted) => publishOtherLanguages(isWanted).catch(logFailure), { follows: slug, prefetch: true })
  return { category, load: useLoad(open, { follows: slug, prefetch: 'vital' }) }
}
