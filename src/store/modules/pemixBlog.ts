import { apiPath, type QueryRecord } from '@/core/requests/apiPath'
import { getStore } from '@/core/sharedInstances'
import type { BlogAuthor, BlogCategory, BlogPost, BlogPostPage } from '@/types/blogPost'
import { blogPostHead } from '../parts/blogPostHead'
import { createPagedList } from '../pagedList'
import { get } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

interface PageQuestion {
  /** Counts from 1. */
  page: number
  count: number
  /** "desc" (newest first) by default. */
  sortOrder?: 'desc' | 'asc'
}

/** Selects articles by tag, by category, or by several categories and an author. */
export interface PostsQuestion extends PageQuestion {
  /** How many articles to leave out before the first page. */
  skip?: number
  searchValue?: string
  tagSlug?: string
  categorySlug?: string
  /** Slugs, separated by commas. */
  categories?: string
  /** The id of the author's specialist profile. */
  author?: number | string
}

interface HeldPosts extends BlogPostPage {
  /** The request that loaded these articles. A list shows them only if its own request is the same. */
  question?: PostsQuestion
}

interface SimilarPostsQuestion extends PageQuestion {
  categorySlug?: string
  categoryFilterSlug?: string
}

interface PostQuestion {
  category?: string
  slug?: string
  /** The id of an article that isn't published yet. */
  previewId?: number | string
}

const buildState = () => ({
  posts: { items: [], categoryDetails: {}, tagDetails: {} } as HeldPosts,
  /** The number of the last page that was loaded. */
  page: 1,
  /** The open article. */
  blogPost: {} as Partial<BlogPost>,
  postCategories: [] as BlogCategory[],
  similarPosts: { items: [], total: 0 } as BlogPostPage,
  postCategoryFilters: [] as BlogCategory[],
  authors: [] as BlogAuthor[],
  specialistPosts: [] as BlogPost[],
})

/** Loads data from the blog's service, which wraps its replies in `data`. */
const getData = async <Data>(path: string, params?: QueryRecord): Promise<Data> =>
  // For status 404 no notice is shown, since the page itself says that there is no such article.
  (await get<{ data: Data }>('BLOG', path, { params, suppressNotifyErrors: [404] })).data

const getUsed = async (path: string) =>
  (await getData<BlogCategory[]>(path)).filter(({ count }) => count !== 0)

function loadPosts({ page, count, sortOrder: sort = 'desc', skip = 0, ...filter }: PostsQuestion) {
  const search = filter.searchValue || undefined
  if (filter.categories || filter.author) {
    const categories = filter.categories || undefined
    const params = { page, count, search, sort, skip, categories, authorId: filter.author || undefined }
    return getData<BlogPostPage>('/query', params)
  }
  const list = filter.tagSlug
    ? apiPath`/tag/${filter.tagSlug}`
    : filter.categorySlug
      ? apiPath`/category/${filter.categorySlug}`
      : ''
  const part = apiPath`/page/${page}/count/${count}/sort/${sort}/skip/${skip}/search/${search ?? 'null'}`
  return getData<BlogPostPage>(list + part)
}

/** The blog's articles, categories and authors. */
export function buildPemixBlog() {
  const state = buildState()
  const pageRequests = createPagedList()

  return defineModule(
    { state, getters: fieldGetters(state), mutations: fieldSetters('update', state) },
    {
      /** Loads a page of articles. The first page replaces the stored ones, and further pages are added to them. */
      async getPosts({ state, commit }, question: PostsQuestion) {
        const isFirst = question.page === 1
        const keep = (page: BlogPostPage) => {
          const held = isFirst ? { items: [], question } : state.posts
          commit('updatePosts', { ...page, items: [...held.items, ...page.items], question: held.question })
          commit('updatePage', question.page)
        }
        await pageRequests.add(loadPosts(question), keep, isFirst)
      },

      /** Keeps the stored articles as they are, even if replies to earlier requests still arrive. */
      async keepPosts() {
        pageRequests.clear()
      },

      getBlogPost({ fillLatest }, { category = '', slug = '', previewId }: PostQuestion) {
        const path = previewId ? apiPath`/preview/${previewId}` : apiPath`/category/${category}/slug/${slug}`
        return fillLatest('updateBlogPost', getData<BlogPost>(path), (post) => {
          void getStore().dispatch('pageMeta/setMeta', blogPostHead(post))
          return post
        })
      },

      async getSimilarPosts({ fillLatest }, question: SimilarPostsQuestion) {
        const { page, count, sortOrder = 'desc', categorySlug, categoryFilterSlug } = question
        const list = categorySlug
          ? apiPath`/category/${categorySlug}`
          : categoryFilterSlug
            ? apiPath`/category-filter/${categoryFilterSlug}`
            : ''
        const path = list + apiPath`/page/${page}/count/${count}/sort/${sortOrder}/search/null`
        await fillLatest('updateSimilarPosts', getData(path))
      },

      /** Loads a specialist's articles. It doesn't reject on a failure, since the profile can be shown without them. */
      async getPostsBySpecialistId(
        { fillLatest },
        { specialistId, page, count, sortOrder = 'desc' }: PageQuestion & { specialistId: number },
      ): Promise<unknown> {
        const path = apiPath`/post/${specialistId}/page/${page}/count/${count}/sort/${sortOrder}`
        const request = getData<BlogPostPage>(path)
        return fillLatest('updateSpecialistPosts', request, ({ items }) => items).catch((error) => error)
      },

      async getPostCategories({ fill }) {
        await fill('updatePostCategories', getUsed('/categories'))
      },

      async getPostCategoryFilters({ fill }) {
        await fill('updatePostCategoryFilters', getUsed('/category-filters'))
      },

      async getAuthors({ fill }) {
        await fill('updateAuthors', getData('/authors'))
      },
    },
  )
}
