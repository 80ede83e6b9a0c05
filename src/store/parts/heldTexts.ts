import { getStore } from '@/core/sharedInstances'

/** Lists that the store keeps for good hold the back end's words: after a change of language they are asked for anew. */
export function forgetHeldTexts(): void {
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
  // On every page a banner shows them.
  if (state.assessment.campaignDetails.length) void dispatch('assessment/getCampaignDetails')
}
