/*
 * Runs the blog module's actions against canned replies and checks what they leave in the store,
 * including the head that `getBlogPost` fills in the `pageMeta` module. Replies are wrapped in
 * `data`, as the module expects from the blog's service. The store is also registered as the
 * shared instance, because `getBlogPost` reaches `pageMeta` through `getStore` and not through its
 * own context.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { settings } from '@/core/settings'
import { setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
  setStore(store)
})

it('replaces the list with the first page, and adds further pages', async () => {
  answerRequests({ '*': () => ({ data: { items: [{ slug: `post-${Math.random()}` }] } }) })
  // Returns how many articles are stored after the page has loaded. Each reply holds one article,
  // so pages 1, 2 and 1 again give 1, 2 and 1.
  const held = async (page: number) => {
    await store.dispatch('pemixBlog/getPosts', { page, count: 1 })
    return store.state.pemixBlog.posts.items.length
  }
  expect([await held(1), await held(2), await held(1)]).toEqual([1, 2, 1])
})

it('fills the document’s head for an article', async () => {
  // Each founder is one string: a name, which may contain spaces, followed by up to two addresses
  // here.
  settings.founders = [
    'Ana Pop https://ana.example https://social.example/ana',
    'Ion Rus https://ion.example',
    'Eva',
  ]
  // The title holds an HTML entity and the excerpt holds tags and a bracketed shortcode, none of
  // which may show up in the head's title and description.
  const post = {
    slug: 'sleep',
    title: 'Sleep &amp; rest',
    excerpt: '<p>Hello [caption]world</p>',
    category: { slug: 'mind', name: 'Mind' },
    author: { name: 'Ana' },
    image: { alt_text: 'A bed', sizes: { full: { source_url: 'https://a.example/b.jpg', width: 800 } } },
  }
  answerRequests({ 'GET /api/v1/posts/category/mind/slug/sleep': { data: post } })
  expect(await store.dispatch('pemixBlog/getBlogPost', { category: 'mind', slug: 'sleep' })).toEqual(post)
  expect(store.state.pemixBlog.blogPost).toEqual(post)

  const head = store.state.pageMeta
  expect(head).toMatchObject({ pageTitle: 'Sleep & rest - Orvia [PEMIX]', metaDescription: 'Hello world' })
  // The tag has a `name` and no `type`, because no default tags were set that the image could have
  // been written into.
  expect(head.metaTags).toContainEqual({ name: 'pageImage', content: 'https://a.example/b.jpg' })
  const [{ '@graph': graph }] = [JSON.parse(head.pageScripts[0]?.children ?? '')]
  // The structured data keeps the title as the service sent it, entity included, and an author
  // without an address gets empty strings.
  expect(graph[0]).toMatchObject({
    '@type': 'BlogPosting',
    headline: post.title,
    author: { name: 'Ana', url: '', '@id': '' },
  })
  const person = { '@type': 'Person' }
  expect(graph[0].publisher.founder).toEqual([
    {
      ...person,
      name: 'Ana Pop',
      url: 'https://ana.example',
      '@id': 'https://ana.example/#person',
      sameAs: 'https://social.example/ana',
    },
    { ...person, name: 'Ion Rus', url: 'https://ion.example' },
    { ...person, name: 'Eva' },
  ])
  expect(graph[1].itemListElement[3]).toEqual({
    '@type': 'ListItem',
    position: 4,
    item: { '@id': '/en/blog/mind/sleep', name: post.title },
  })
})

it('leaves out categories without articles, and doesn’t reject when a specialist’s articles fail to load', async () => {
  // The "*" entry answers the paths that aren't listed, so here the request for the specialist's
  // articles fails.
  answerRequests({
    'GET /api/v1/posts/categories': {
      data: [
        { slug: 'a', count: 0 },
        { slug: 'b', count: 2 },
      ],
    },
    '*': new Error('offline'),
  })
  await store.dispatch('pemixBlog/getPostCategories')
  expect(store.state.pemixBlog.postCategories).toEqual([{ slug: 'b', count: 2 }])
  const question = { specialistId: 3, page: 1, count: 1 }
  // The action catches the error and returns it, so the promise resolves with the error itself.
  await expect(store.dispatch('pemixBlog/getPostsBySpecialistId', question)).resolves.toBeInstanceOf(Error)
})
