import { useI18n } from 'vue-i18n'
import type { NavigationRequest } from '@/core/navigation/pemixRoute'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import type { BlogPost } from '@/types/blogPost'

/** Creates links to the blog. A partner's own site has no blog, so its links lead to the main website. */
export function useBlogLinks() {
  const { locale } = useI18n()
  const { name, mainWebsiteDomain } = getCurrentCompany()
  const addressOf = (...path: (string | undefined)[]) =>
    [name ? mainWebsiteDomain : '', locale.value, 'blog', ...path].join('/')

  return {
    linkToPost({ category, slug }: BlogPost): NavigationRequest {
      const params = { category: category?.slug, slug }
      return { name: 'blogPost', params, fullPath: addressOf(params.category, slug) }
    },

    linkToCategory: (categorySlug: string) => ({
      name: 'blogPostCategoryList',
      params: { categorySlug },
      toPath: addressOf(categorySlug),
    }),

    /** A link to the blog's start page or to a category, as props for a `q-btn`. */
    linkToBlog(categorySlug?: string) {
      if (name) return { href: categorySlug ? addressOf(categorySlug) : addressOf() }
      return {
        to: categorySlug ? { name: 'blogPostCategoryList', params: { categorySlug } } : { name: 'blog' },
      }
    },
  }
}
