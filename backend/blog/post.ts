/*
 * Turns a stored article into the object sent to the app. `postOf` resolves the texts for the
 * current request, then adds the author and, for an article with an excerpt, the meta fields and
 * image. Lists and single-article replies both use it, so a change here reaches both.
 */
import { decodeHtmlEntities } from '@/core/formats/text'
import type { BlogPost, BlogPostAuthor } from '@/types/blogPost'
import { guestOf } from '../discovery/guest'
import { photoOf } from '../people/person'
import { findSpecialist } from '../people/records'
import { textFor } from '../server/localeText'
import type { Call } from '../server/routes'
import { fromToday } from '../server/time'
import { articleMarkup } from './articleMarkup'
import type { PlacedArticle } from './articles'
import { tags } from './articles/tags'

/** An article as the app gets it, in the user's language. */
export function postOf(c: Call, article: PlacedArticle): BlogPost {
  const { id, slug, category, age } = article
  const text = textFor(c)
  const title = text(article.title)
  const content = articleMarkup(text(article.text))
  const date = new Date(fromToday(-age, 7)).toISOString()
  const path = `/blog/${category.slug}/${slug}`
  // Without an excerpt this is falsy: `excerpt` becomes an empty string, and `metaTitle`,
  // `metaDescription` and `image` are left out altogether.
  const summary = article.excerpt && text(article.excerpt)

  return {
    id,
    slug,
    title,
    content,
    date,
    modified: date,
    category: { slug: category.slug, name: text(category.name) },
    tags: article.tags.map((slug) => ({ slug, name: text(tags[slug]) })),
    wordCount: text(article.text).split(/\s+/).length,
    canonical: { en: path, ro: path },
    excerpt: summary ? `<p>${summary}</p>` : '',
    author: authorOf(c, article),
    ...(summary && {
      metaTitle: decodeHtmlEntities(title),
      metaDescription: summary,
      image: imageOf(slug, title),
    }),
  }
}

/**
 * Gives undefined both for an article without an author and for an author who is not among the
 * specialists, so the article is still sent.
 */
function authorOf(c: Call, { author }: PlacedArticle): BlogPostAuthor | undefined {
  const specialist = author && findSpecialist(c, 'pemixUrl', author)
  if (!specialist) return undefined
  const guest = guestOf(c, specialist)
  const photo = photoOf(specialist)
  return {
    ...guest,
    mainSpec: guest.pemixSpecialities?.[0],
    avatar_urls: photo ? { 48: `/rest${photo}` } : undefined,
  }
}

/**
 * All three sizes share one rendition, whose URL is answered by the `/public-assets/posts/:slug`
 * route with a drawn cover.
 */
function imageOf(slug: string, title: string): BlogPost['image'] {
  const source_url = `/public-assets/posts/${slug}`
  const rendition = { source_url, width: 768, height: 424 }
  return {
    src: source_url,
    title: decodeHtmlEntities(title),
    alt_text: '',
    sizes: { full: rendition, medium_large: rendition, 'landscape-desktop': rendition },
  }
}
