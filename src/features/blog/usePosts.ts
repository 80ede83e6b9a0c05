import { computed, reactive } from 'vue'
import { useI18n } from 'vue-i18n'
import { blogPostToMedia } from '@/core/media'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { PostsQuestion } from '@/store/modules/pemixBlog'

export interface PostsList {
  /** What the list is narrowed to. */
  filter: Pick<
    PostsQuestion,
    'categories' | 'author' | 'searchValue' | 'sortOrder' | 'categorySlug' | 'tagSlug'
  >
  pageSize: number
  /** The first article stands above the others, so the first page holds one more. */
  isFeatured?: boolean
  /** The page is about nothing else. */
  isVital?: boolean
}

/**
 * The articles that a list shows, page by page. The store keeps them with the question that they answer: whoever comes
 * back to the same list finds all its pages again, and nobody finds those of another.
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

  let asked = ''
  /** Asked again, the same question wants the next page, or once more the one that failed. */
  const load = useLoad(
    async () => {
      const wantsMore = asked === asText.value
      asked = asText.value
      if (!held.value) await dispatch('pemixBlog/getPosts', question.value)
      else if (wantsMore) {
        const next = { page: state.pemixBlog.page + 1, count: list().pageSize, skip: featured.value }
        await dispatch('pemixBlog/getPosts', { ...question.value, ...next })
      } else await dispatch('pemixBlog/keepPosts')
    },
    { follows: asText, prefetch: list().isVital ? 'vital' : true },
  )
  // The first page came with the website's page.
  if (load.status === 'loaded') asked = asText.value

  return reactive({
    load,
    /** Undefined while none have arrived. */
    held,
    isFeatured: computed(() => featured.value > 0),
    medias: computed(() => held.value?.items.map(blogPostToMedia) ?? []),
  })
}

export type Posts = ReturnType<typeof usePosts>
