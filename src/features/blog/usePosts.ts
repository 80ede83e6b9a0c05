import { computed, reactive } from 'vue'
import { useI18n } from 'vue-i18n'
import { blogPostToMedia } from '@/core/media'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { PostsQuestion } from '@/store/modules/pemixBlog'

export interface PostsList {
  filter: Pick<
    PostsQuestion,
    'categories' | 'author' | 'searchValue' | 'sortOrder' | 'categorySlug' | 'tagSlug'
  >
  pageSize: number
  /** The first article is shown above the others, so the first page has one article more. */
  isFeatured?: boolean
  /** The list is the page's main content. If it fails to load on the server, the browser renders the whole page. */
  isVital?: boolean
}

/**
 * Loads the articles of a list, page by page. The store keeps all loaded pages together with their request, so users
 * who come back to the same list find them again.
 */
export function usePosts(list: () => PostsList) {
  const { state, getters, dispatch } = useStore()
  const { locale } = useI18n()

  const featured = computed(() => (list().isFeatured ? 1 : 0))
  const question = computed(() => {
    const { filter, pageSize } = list()
    return { ...filter, page: 1, count: pageSize + featured.value, language: locale.value }
  })
  const asText = computed(() => JSON.stringify(question.value))
  const held = computed(() => {
    const posts = getters['pemixBlog/posts']
    return JSON.stringify(posts.question) === asText.value ? posts : undefined
  })

  let startedList = ''
  /**
   * Loads the first page of a new list. Called again for the same list, it loads the next page or retries the failed
   * page.
   */
  const load = useLoad(
    async () => {
      const wantsMore = startedList === asText.value
      startedList = asText.value
      if (!held.value) await dispatch('pemixBlog/getPosts', question.value)
      else if (wantsMore) {
        const next = { page: state.pemixBlog.page + 1, count: list().pageSize, skip: featured.value }
        await dispatch('pemixBlog/getPosts', { ...question.value, ...next })
      } else await dispatch('pemixBlog/keepPosts')
    },
    { follows: asText, prefetch: list().isVital ? 'vital' : true },
  )
  // The website's server has already loaded the first page of this list. So `load` must go on with the second page.
  if (load.status === 'loaded') startedList = asText.value

  return reactive({
    load,
    /** The loaded articles and their total number. Undefined until the first page has arrived. */
    held,
    isFeatured: computed(() => featured.value > 0),
    medias: computed(() => held.value?.items.map(blogPostToMedia) ?? []),
  })
}

export type Posts = ReturnType<typeof usePosts>
