/*
 * Exercises the document head that the `pageMeta` module builds, by committing and dispatching on
 * a real store and reading `getParsedMeta` back through `head`. Each test starts with a new store,
 * so no tags, links or scripts carry over from the test before. The default tags and links exist
 * only in the tests that dispatch `setDefaultMeta`.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { config } from '@/core/config'
import { createStore, type AppStore } from '..'

let store: AppStore
const head = () => store.getters['pageMeta/getParsedMeta']

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('shortens a page’s description, and adds the app’s name to its title', async () => {
  await store.dispatch('pageMeta/setMeta', { pageTitle: 'Blog', metaDescription: 'x'.repeat(250) })
  // `toMatchObject` compares the length of arrays too, so the description has to be the only meta
  // tag while no defaults are set.
  expect(head()).toMatchObject({
    title: 'Blog - Orvia [PEMIX]',
    meta: [{ name: 'description', content: 'x'.repeat(200) }],
  })
  store.commit('pageMeta/updatePageTitle', '')
  expect(head().title).toBe('Orvia [PEMIX]')
})

it('has at most one script with structured data, and keeps other scripts', () => {
  const other = { children: 'x', type: 'text/plain', key: 'other' }
  store.commit('pageMeta/updatePageScripts', other)
  store.commit('pageMeta/updateSchemaJson', { name: 'A' })
  // A list of records replaces the script made from the single record before it.
  store.commit('pageMeta/updateSchemaJson', [{ name: 'B' }])
  expect(head().script.map(({ innerHTML }) => innerHTML)).toEqual(['x', '{"name":"B"}'])
  store.commit('pageMeta/updateSchemaJson')
  expect(store.state.pageMeta.pageScripts).toEqual([other])
})

it('links to the page in each language', () => {
  // The three paths cover a missing slash, which is added, a leading slash, which isn't doubled,
  // and an empty path, which gives "/en" without a slash at the end.
  store.commit('pageMeta/updateCanonicalData', { ro: 'despre', fr: '/apropos', en: '' })
  const links = ['/ro/despre', '/fr/apropos', '/en'].map((path) => config.WEBSITE_BASE_PATH + path)
  expect(head().link.map(({ href }) => href)).toEqual(links)
})

it('clears the values of the last page', async () => {
  store.commit('pageMeta/updateCanonicalData', { ro: '/despre' })
  await store.dispatch('pageMeta/setMeta', {
    metaDescription: 'About us',
    metaCanonicalUrl: 'https://a.example/about',
    schemaJson: { name: 'A' },
  })
  await store.dispatch('pageMeta/setDefaultMeta', { currentRoute: { value: { name: 'contact' } } })

  const { link, meta, script } = head()
  expect(link.filter(({ rel }) => rel === 'alternate')).toEqual([])
  // The default canonical link holds a function as its `href`, so the test has to call it to get
  // the address.
  expect(link.find(({ rel }) => rel === 'canonical')?.href).toSatisfy(
    (href: () => string) => !href().includes('about'),
  )
  // The description comes last because `getParsedMeta` puts it after the stored tags.
  expect(meta.at(-1)).toEqual({ name: 'description', content: '' })
  expect(script).toEqual([])
})

it('lets a page change, add and remove meta tags', async () => {
  const contentOf = (key: string) => head().meta.find((tag) => 'key' in tag && tag.key === key)?.content
  await store.dispatch('pageMeta/setDefaultMeta', { currentRoute: { value: { name: 'blogPostTagList' } } })
  expect(contentOf('robots')).toBe('noindex')

  // One change of type `pageImage` reaches two default tags, `robots` is removed by its name, and
  // `keywords` matches no default tag, so it is added.
  store.commit('pageMeta/updateMetaTags', [
    { type: 'pageImage', content: 'https://a.example/b.png' },
    { type: 'robots', delete: true },
    { type: 'keywords', content: 'calm' },
  ])
  expect(contentOf('og:image')).toBe('https://a.example/b.png')
  expect(contentOf('twitter:image')).toBe('https://a.example/b.png')
  expect(contentOf('robots')).toBeUndefined()
  expect(head().meta).toContainEqual({ name: 'keywords', content: 'calm' })

  store.commit('pageMeta/updatePageTitle', 'Later')
  // The content of this tag is a function that reads the title when called, so it follows a title
  // that was set after the defaults.
  const title = contentOf('og:title')
  expect(typeof title === 'function' && title()).toBe('Later - Orvia [PEMIX]')
})
