import type { MediaGuest } from './mediaGuest'

export interface BlogPost {
  id: number
  slug: string
  /** May contain character entities, such as `&amp;`. */
  title: string
  /** HTML. */
  excerpt: string
  /** HTML with shortcodes in square brackets, which `shortcodesToMarkup` converts. */
  content?: string
  metaTitle?: string
  metaDescription?: string
  metaCanonicalUrl?: string
  /** The article's path in each language, by locale. */
  canonical?: Record<string, string>
  image?: BlogImage
  category: { slug: string; name: string }
  author?: BlogPostAuthor
  tags?: { slug: string; name: string }[]
  date: string
  modified: string
  wordCount?: number
}

export interface BlogImage {
  src?: string
  title?: string
  alt?: string
  alt_text?: string
  /** The app uses the sizes "full", "medium_large" and "landscape-desktop". */
  sizes?: Record<string, { source_url: string; width?: number; height?: number } | undefined>
}

export interface BlogPostAuthor extends MediaGuest {
  mainSpec?: string
  /** URLs of the author's photo, by size in pixels. */
  avatar_urls?: Record<string, string>
}

/** One page of articles, or all pages loaded so far. */
export interface BlogPostPage {
  items: BlogPost[]
  /** Number of matching articles on all pages. */
  total?: number
  filteredBy?: 'none' | 'categories' | 'category' | 'categoryFilter' | 'tag'
  categoryDetails?: { name?: string; slug?: string }
  filterDetails?: { slug?: string }
  tagDetails?: { name?: string }
}

export interface BlogCategory {
  name: string
  slug: string
  /** Number of articles in the category. */
  count: number
}

export interface BlogAuthor {
  name: string
  /** Id of the author's specialist profile. Requests send it as `authorId`. */
  pemixSpecId: number
}
