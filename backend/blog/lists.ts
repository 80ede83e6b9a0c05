import { decodeHtmlEntities, searchText } from '@/core/formats/text'
import type { BlogPostPage } from '@/types/blogPost'
import { textFor, type LocaleText } from '../server/localeText'
import type { Call } from '../server/routes'
import { published, type PlacedArticle } from './articles'
import { tags } from './articles/tags'
import { postOf } from './post'

/**
 * The parameters of a request for a list of articles. They come from the path, or from the query string, where each may
 * be missing.
 */
export interface PageQuestion {
  page?: string
  count?: string
  sort?: string
  /** How many articles to leave out before the first page. */
  skip?: string
  search?: string
}

/**
 * A filter for the list of articles. `holds` selects the articles. The other fields are sent to the app, to tell which
 * filter was applied.
 */
export interface Shelf extends Omit<BlogPostPage, 'items' | 'total'> {
  holds: (article: PlacedArticle) => boolean
}

export function pageOf(c: Call, { holds, ...told }: Shelf, question: PageQuestion): BlogPostPage {
  const { page = '1', count = '10', sort, skip = '0', search } = question
  const found = published.filter((article) => holds(article) && mentions(c, article, search))
  if (sort?.toLowerCase() === 'asc') found.reverse()
  const start = Number(skip) + (Number(page) - 1) * Number(count)
  const items = found.slice(start, start + Number(count)).map((article) => postOf(c, article))
  return { items, total: found.length, ...told }
}

function mentions(c: Call, article: PlacedArticle, search = 'null'): boolean {
  if (search === 'null') return true
  const { title, excerpt, text } = article
  const parts = [title, excerpt, text, ...article.tags.map((slug) => tags[slug])]
  const words = parts.filter((part): part is LocaleText => !!part).map(textFor(c))
  return searchText(decodeHtmlEntities(words.join(' '))).includes(searchText(search))
}

/** The articles whose title begins with the character. Accents and leading quotation marks are ignored. */
export function titledWith(c: Call, character: string) {
  const letterOf = ({ title }: PlacedArticle) => searchText(textFor(c)(title)).match(/[\p{L}\d]/u)?.[0]
  return published
    .filter((article) => letterOf(article) === searchText(character))
    .map((article) => postOf(c, article))
    .sort((one, other) => one.title.localeCompare(other.title))
    .map(({ title, slug, category }) => ({ title, slug, category }))
}
