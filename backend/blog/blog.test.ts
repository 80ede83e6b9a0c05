/*
 * Checks the article routes by sending requests to one shared backend, which is reset before each
 * test. `ask` unwraps the `data` field of a reply and `slugsOf` reduces a page to its slugs, so
 * that paging can be compared as plain lists. The cases cover paging, filtering and the separation
 * of drafts from published articles.
 */
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import type { BlogPost, BlogPostPage } from '@/types/blogPost'

const backend = createBackend()
beforeEach(backend.reset)

const ask = async <Data = BlogPostPage>(path: string): Promise<Data> =>
  (await (await askAs(backend)(`/api/v1/posts${path}`)).json()).data
const slugsOf = ({ items }: BlogPostPage) => items.map(({ slug }) => slug)

it('gives every article exactly once, even if the first page is one article longer than the others', async () => {
  const seen = slugsOf(await ask('/page/1/count/7/sort/desc/skip/0/search/null'))
  const { total } = await ask('/page/1/count/7/sort/desc/search/null')
  for (let page = 2; seen.length < total!; page++) {
    // The skip of 1 makes up for the longer first page: page 2 starts at 1 + (2 - 1) * 6 = 7,
    // right after indexes 0 to 6.
    const more = slugsOf(await ask(`/page/${page}/count/6/sort/desc/skip/1/search/null`))
    // An empty page would leave `seen` unchanged, and the loop would never end.
    expect(more.length).toBeGreaterThan(0)
    seen.push(...more)
  }
  expect(new Set(seen).size).toBe(total)
  const [oldest] = slugsOf(await ask('/page/1/count/1/sort/asc/search/null'))
  expect(oldest).toBe(seen.at(-1))
})

it.each([
  ['/query?categories=nutritie,financiar', ['nutritie', 'financiar'], 'categories'],
  ['/query?authorId=7009&search=ENVELOPE', ['financiar'], 'categories'],
  ['/query?authorId=1', [], 'categories'],
  ['/page/1/count/99/sort/desc/search/anxiety', ['terapie', 'coaching', 'nutritie', 'fizioterapie'], 'none'],
  ['/category/coaching/page/1/count/99/sort/desc/search/null', ['coaching'], 'category'],
  [
    '/category-filter/corp/page/1/count/99/sort/desc/search/null',
    ['nutritie', 'fizioterapie'],
    'categoryFilter',
  ],
  ['/tag/food/page/1/count/99/sort/desc/skip/0/search/null', ['nutritie'], 'tag'],
  ['/category/meditatie/page/1/count/99/sort/desc/search/null', [], 'category'],
])('returns only the matching articles for %s', async (path, categories, filteredBy) => {
  const page = await ask(`${path}`)
  // Sets ignore order and repeats, so a case names each expected category once.
  expect(new Set(page.items.map(({ category }) => category.slug))).toEqual(new Set(categories))
  expect(page.filteredBy).toBe(filteredBy)
})

it('shows a draft only in its preview', async () => {
  const draft = await ask<BlogPost>('/preview/25')
  expect(draft.content).toContain('<li>')
  const published = await askAs(backend)(`/api/v1/posts/category/nutritie/slug/${draft.slug}`)
  expect(published.status).toBe(404)
  // With the default count of 10, the draft could be missing merely because it fell on a later
  // page.
  const { items } = await ask('/query?authorId=7012&count=99')
  expect(items.map(({ id }) => id)).not.toContain(draft.id)
})
