/*
 * Answers the blog's requests: lists, single articles, previews, categories, authors and cover
 * pictures. List routes build a `Shelf`, whose `holds` selects articles, and pass it with the
 * paging parameters to `pageOf`. The same shelves supply the counts for categories and category
 * filters. Public lists draw on `published`, while the preview and cover routes search `articles`,
 * which includes drafts.
 */
import type { BlogAuthor, BlogCategory } from '@/types/blogPost'
import { pictureReply } from '../files/replies'
import { nameOf } from '../people/person'
import { findSpecialist, specialistsIn } from '../people/records'
import { textFor } from '../server/localeText'
import { routes, type Call } from '../server/routes'
import { articles, categories, categoryFilters, published } from './articles'
import { tags } from './articles/tags'
import { drawCover } from './cover'
import { pageOf, titledWith, type PageQuestion, type Shelf } from './lists'
import { postOf } from './post'

export const blogRoutes = routes()

const blog = '/api/v1/posts'

const everything: Shelf = { filteredBy: 'none', categoryDetails: {}, tagDetails: {}, holds: () => true }

/**
 * An unknown slug gives an empty list, not a 404: `holds` matches nothing and `categoryDetails` is
 * undefined.
 */
function categoryShelf(c: Call, slug?: string): Shelf {
  const category = categories.find((candidate) => candidate.slug === slug)
  return {
    filteredBy: 'category',
    categoryDetails: category && { slug, name: textFor(c)(category.name) },
    holds: (article) => article.category.slug === slug,
  }
}

function filterShelf(_: Call, slug?: string): Shelf {
  const filter = categoryFilters.find((candidate) => candidate.slug === slug)
  return {
    filteredBy: 'categoryFilter',
    filterDetails: { slug },
    // The filter stands for a group of categories, so an article matches through its category. An
    // unknown filter matches nothing.
    holds: ({ category }) => !!filter?.categories.includes(category.slug),
  }
}

function tagShelf(c: Call, slug = ''): Shelf {
  const tag = Object.entries(tags).find(([key]) => key === slug)
  return {
    filteredBy: 'tag',
    tagDetails: tag && { name: textFor(c)(tag[1]) },
    holds: (article) => article.tags.some((key) => key === slug),
  }
}

/** The filters, by the part of the URL that selects them. */
const shelves: Record<string, (c: Call, slug?: string) => Shelf> = {
  '': () => everything,
  '/category/:shelf': categoryShelf,
  '/category-filter/:shelf': filterShelf,
  '/tag/:shelf': tagShelf,
}
// Registers eight routes, four filters each with and without the skip segment. When it is absent,
// `pageOf` takes skip as 0.
for (const [path, shelfOf] of Object.entries(shelves)) {
  for (const skip of ['', '/skip/:skip']) {
    blogRoutes.get(`${blog}${path}/page/:page/count/:count/sort/:sort${skip}/search/:search`, (c) => {
      // `shelf` is taken out so that only paging, sorting and search parameters remain in
      // `question`. It is undefined on the unfiltered path.
      const { shelf, ...question } = c.req.param() as PageQuestion & { shelf?: string }
      return c.json({ data: pageOf(c, shelfOf(c, shelf), question) })
    })
  }
}

blogRoutes.get(`${blog}/query`, (c) => {
  const { categories, authorId, ...question } = c.req.query()
  const chosen = categories?.split(',')
  const author = authorId && findSpecialist(c, 'profileID', authorId)?.practice.pemixUrl
  const shelf: Shelf = {
    ...everything,
    filteredBy: 'categories',
    // Both conditions must hold, and an absent one lets everything through. An `authorId` that
    // matches no specialist must give an empty list, hence `!!author`: without it, undefined would
    // equal the missing author of an unsigned article.
    holds: (article) =>
      (!chosen || chosen.includes(article.category.slug)) &&
      (!authorId || (!!author && article.author === author)),
  }
  return c.json({ data: pageOf(c, shelf, question) })
})

blogRoutes.get(`${blog}/post/:profileID/page/:page/count/:count/sort/:sort`, (c) => {
  const { profileID, ...question } = c.req.param()
  const author = findSpecialist(c, 'profileID', profileID)?.practice.pemixUrl
  const shelf = {
    ...everything,
    // As in the query route, an unknown profile gives an empty list instead of the articles that
    // have no author.
    holds: (article: { author?: string }) => !!author && article.author === author,
  }
  return c.json({ data: pageOf(c, shelf, question) })
})

blogRoutes.get(`${blog}/category/:category/slug/:slug`, (c) => {
  const { category, slug } = c.req.param()
  // The category must match too, so a correct slug under another category gets a 404.
  const article = published.find((one) => one.slug === slug && one.category.slug === category)
  return article ? c.json({ data: postOf(c, article) }) : c.json({ errorMessage: 'No such article' }, 404)
})

blogRoutes.get(`${blog}/preview/:id`, (c) => {
  // Searches `articles` so that drafts can be found. The ids are compared as strings because the
  // path parameter is text.
  const article = articles.find(({ id }) => String(id) === c.req.param('id'))
  return article ? c.json({ data: postOf(c, article) }) : c.json({ errorMessage: 'No such article' }, 404)
})

blogRoutes.get(`${blog}/alphabetical/:character`, (c) =>
  c.json({ data: { items: titledWith(c, c.req.param('character')) } }),
)

blogRoutes.get(`${blog}/categories`, (c) =>
  c.json({ data: categories.map((category) => counted(c, category, categoryShelf(c, category.slug))) }),
)

blogRoutes.get(`${blog}/category-filters`, (c) =>
  c.json({ data: categoryFilters.map((filter) => counted(c, filter, filterShelf(c, filter.slug))) }),
)

/**
 * Counts with the same `holds` that filters the lists, so the number equals the `total` of that
 * list without a search. Being a `const`, it is usable only once the module has loaded, which is
 * enough because the handlers call it later, on a request.
 */
const counted = (
  c: Call,
  { slug, name }: Pick<(typeof categories)[number], 'slug' | 'name'>,
  { holds }: Shelf,
): BlogCategory => ({ slug, name: textFor(c)(name), count: published.filter(holds).length })

blogRoutes.get(`${blog}/authors`, (c) => {
  // The set holds each author once, so a specialist with several articles is listed once.
  const writing = new Set(published.map(({ author }) => author))
  const authors = specialistsIn(c)
    .filter(({ practice }) => writing.has(practice.pemixUrl))
    .map((author): BlogAuthor => ({ name: nameOf(author), pemixSpecId: author.practice.profileID }))
    .sort((one, other) => one.name.localeCompare(other.name))
  return c.json({ data: authors })
})

/** Returns articles by their ids, for example those recommended after a self-assessment test. */
blogRoutes.post(`${blog}/canonical`, async (c) => {
  const wanted = (await c.req.json()) as unknown[]
  // Keeps the order of the requested ids. An id without a published article adds nothing, because
  // `flatMap` flattens the empty array away, and a repeated id repeats its article.
  const found = wanted.flatMap((id) => published.find((article) => article.id === Number(id)) ?? [])
  return c.json({ data: { items: found.map((article) => postOf(c, article)) } })
})

blogRoutes.get('/public-assets/posts/:slug', (c) => {
  // Drafts are included, so the image of a previewed draft can be drawn as well.
  const article = articles.find(({ slug }) => slug === c.req.param('slug'))
  return article ? pictureReply(drawCover(article)) : c.notFound()
})
