import type { MediaGuest } from './mediaGuest'

/** An article. Texts with markup are told; the others are plain. */
export interface BlogPost {
  id: number
  slug: string
  /** May hold character entities. */
  title: string
  /** Markup. */
  excerpt: string
  /** Markup, with shortcodes in square brackets. */
  content?: string
  metaTitle?: string
  metaDescription?: string
  metaCanonicalUrl?: string
  /** Locale to the article's path in that locale. */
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
  /** "full", "medium_large" and "landscape-desktop" are used. */
  sizes?: Record<string, { source_url: string; width?: number; height?: number } | undefined>
}

export interface BlogPostAuthor extends MediaGuest {
  mainSpec?: string
  /** Pixel size to image address. */
  avatar_urls?: Record<string, string>
}

/** A page of articles, or all pages so far. */
export interface BlogPostPage {
  items: BlogPost[]
  /** Matching articles on all pages. */
  total?: number
  filteredBy?: 'none' | 'categories' | 'category' | 'categoryFilter' | 'tag'
  categoryDetails?: { name?: string; slug?: string }
  filterDetails?: { slug?: string }
  tagDetails?: { name?: string }
}

export interface BlogCategory {
  name: string
  slug: string
  /** Its articles. */
  count: number
}

export interface BlogAuthor {
  name: string
  /** The author's specialist profile; sent back as `authorId`. */
  pemixSpecId: number
}
