import { computed, onScopeDispose } from 'vue'
import { blogPostToMedia } from '@/core/media'
import { setCanonicalPaths } from '@/core/navigation/navigation'
import { useNotFound } from '@/core/navigation/notFound'
import { logFailure } from '@/core/notices/tellFailure'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { blogPostHead } from '@/store/parts/blogPostHead'
import type { BlogPost } from '@/types/blogPost'

/** The parts of the URL: `category` and `slug` of a published article, or `postId` of a preview. */
export interface BlogPostAddress {
  category?: string
  slug?: string
  postId?: string
}

/** Loads the article that the URL names, and similar articles. The store keeps them for users who come back. */
export function useBlogPost(address: () => BlogPostAddress) {
  const store = useStore()
  const { getters, commit, dispatch } = store
  const leaveIfMissing = useNotFound()

  onScopeDispose(() => {
    // Makes the store ignore the article if it arrives after the user has left the page. Otherwise the next page would
    // get the article's title.
    if (load.status === 'loading') commit('pemixBlog/updateBlogPost', {})
  })

  const post = computed(() => {
    const held = getters['pemixBlog/blogPost']
    return held.id ? (held as BlogPost) : undefined
  })

  async function findPost(): Promise<BlogPost> {
    const { category, slug, postId } = address()
    const held = post.value
    if (held && held.slug === slug && held.category.slug === category) {
      void dispatch('pageMeta/setMeta', blogPostHead(held))
      return held
    }
    commit('pemixBlog/updateBlogPost', {})
    return dispatch('pemixBlog/getBlogPost', { category, slug, previewId: postId })
  }

  async function open(isWanted: () => boolean): Promise<void> {
    const others = areSimilar.value ? undefined : loadSimilar()
    others?.catch(logFailure)
    try {
      const { canonical } = await findPost()
      if (isWanted()) setCanonicalPaths(store, canonical)
    } catch (error) {
      await leaveIfMissing(error, isWanted)
    }
    // The server renders the page only once, so it must wait for the similar articles.
    if (import.meta.env.SSR) await others
  }

  /** Whether the store already holds the similar articles for the current article. */
  const areSimilar = computed(() => {
    const { items, filteredBy, categoryDetails } = getters['pemixBlog/similarPosts']
    const { category } = address()
    if (!category) return items.length > 0 && filteredBy === 'none'
    return filteredBy === 'category' && categoryDetails?.slug === category
  })
  const loadSimilar = () =>
    dispatch('pemixBlog/getSimilarPosts', { categorySlug: address().category, page: 1, count: 4 })

  const similar = computed(() => {
    const { items } = getters['pemixBlog/similarPosts']
    const others = areSimilar.value ? items.filter(({ id }) => id !== post.value?.id) : []
    return others.slice(0, 3).map(blogPostToMedia)
  })

  const load = useLoad(open, { follows: () => JSON.stringify(address()), prefetch: 'vital' })
  return { post, similar, load }
}
