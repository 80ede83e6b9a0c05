import { computed, onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { rejectIfEmpty } from '@/core/requests/rejectIfEmpty'

/**
 * Loads the product that the URL names, unless the Vuex store already has it, and sets the page's title and meta tags.
 */
export function useProduct(address: () => { categorySlug: string; slug: string }) {
  const { getters, commit, dispatch } = useStore()
  const router = useRouter()
  const product = computed(() => getters['pemixProducts/productDetails'] ?? {})
  const forget = () => commit('pemixProducts/updateProductDetails', { rsp: {}, companyInfo: {} })

  async function requestInitialData(isWanted: () => boolean): Promise<void> {
    if (!product.value.id || product.value.slug !== address().slug) {
      forget()
      await rejectIfEmpty(dispatch('pemixProducts/getProductDetails', address()))
    }
    if (!isWanted()) return
    const { status, title, name, metaDescription, canonical = {}, image } = product.value
    // With `push`, the browser's Back button would return to this URL, and so to the 404 page again.
    if (status === 404) return void (await router.replace({ name: '404' }))
    commit('pageMeta/updatePageTitle', title || name)
    commit('pageMeta/updateMetaDescription', metaDescription)
    commit('pageMeta/updateCanonicalData', canonical)
    if (image?.src) commit('pageMeta/updatePageImage', image.src)
  }

  const load = useLoad(requestInitialData, { follows: () => JSON.stringify(address()), prefetch: 'vital' })
  onScopeDispose(() => {
    // After `forget`, the store ignores a late reply, which would otherwise change the `<head>` of the next page.
    if (load.status === 'loading') forget()
  })

  return { product, load }
}
