import { getStore } from '@/core/sharedInstances'

/**
 * Empties the lists and records that have translated texts from the back end, after a change of the user's language.
 * Screens load them again when they need them.
 */
export function clearTranslatedLists(): void {
  const { state, commit, dispatch } = getStore()
  commit('assessment/setAvailableScales', [])
  commit('catalogs/updateCountries', [])
  commit('educationHub/updateLatest', {})
  commit('pemixBlog/updateAuthors', [])
  commit('pemixBlog/updateBlogPost', {})
  commit('pemixBlog/updatePostCategories', [])
  commit('pemixBlog/updatePostCategoryFilters', [])
  commit('pemixBlog/updateSimilarPosts', { items: [], total: 0 })
  commit('pemixProducts/updateCategories', { items: [] })
  commit('pemixProducts/updateProductDetails', { rsp: {} })
  commit('pemixProducts/updateProducts', { items: [] })
  // Most pages show a banner about a campaign, so the campaigns are loaded again at once.
  if (state.assessment.campaignDetails.length) void dispatch('assessment/getCampaignDetails')
}
