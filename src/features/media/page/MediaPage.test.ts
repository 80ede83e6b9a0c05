/*
 * Tests the page of a single episode or article, from its address or props to what the user sees.
 * For episodes, `open` builds a store and a router, mounts the page through its route and returns
 * helpers to inspect it. Articles are passed directly as `media` and need no route. The last test
 * checks `shortcodesToMarkup` alone, without a page.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter, RouterView } from 'vue-router'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore } from '@/store'
import type { BlogPost } from '@/types/blogPost'
import type { MediaType } from '@/types/mediaEpisode'
import MediaPlayer from '../player/MediaPlayer.vue'
import MediaPage from './MediaPage.vue'
import { shortcodesToMarkup } from './shortcodes'

const backend = useLocalBackend()
const service = '/api/engagement/v1/media'

beforeEach(() => {
  // Tests load no scripts, and each `iframe` gets an empty page.
  vi.spyOn(document.head, 'append').mockImplementation(() => {})
  vi.spyOn(HTMLIFrameElement.prototype, 'getAttribute').mockReturnValue('')
})

/**
 * Prepared `replies` take precedence, and `backend.answer` handles the other requests. Signing in
 * comes before `answerRequests`, so `asked` starts with the requests of the page itself.
 */
async function open(path: string, { replies = {}, isLoggedIn = true } = {}) {
  if (isLoggedIn) await backend.signIn('client')
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  const asked = answerRequests(replies, backend.answer)
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/404', name: '404', component: { render: () => 'No such page' } },
      { path: '/profile/:pemixUrl', name: 'specProfile', component: { render: () => 'A profile' } },
      {
        path: '/:type/:seriesSlug/:season/:mediaSlug',
        component: MediaPage,
        // The names of the route's parameters are also the names of the page's props, so they must
        // change together. The cast only informs the compiler and checks nothing.
        props: ({ params }) => ({ ...params, type: params.type as MediaType }),
      },
    ],
  })
  // The route must be resolved before mounting, so that `RouterView` has a page to show from the
  // start.
  await router.push(path)
  const page = await mountApp(RouterView, { router, store, plugins: [pemixRoute] })
  // Removes the common prefix, so that `GET /api/engagement/v1/media/out-loud/season/2` becomes
  // `GET /out-loud/season/2`.
  const requests = () => asked.map(({ request }) => request.replace(service, ''))
  const title = (text: string) => vi.waitFor(() => expect(page.get('h1').text()).toBe(text))
  return { page, router, store, requests, title }
}

// The order of the requests matters too. A podcast also loads its season and an exercise its
// category, while the workshop needs only one request.
it.each([
  ['/WATCH/workshops/0/a-calmer-breath', ['/workshops/episode/a-calmer-breath']],
  ['/PODCAST/out-loud/2/eating-in-peace', ['/out-loud/episode/eating-in-peace', '/out-loud/season/2']],
  [
    '/SELF-HELP/calm-down/0/five-things-around-you',
    ['/calm-down/episode/five-things-around-you', '/calm-down'],
  ],
])('opens "%s" and loads the episode and its related episodes', async (path, expected) => {
  const { page, requests } = await open(path)
  await vi.waitFor(() => expect(page.find('iframe').exists()).toBe(true))
  expect(requests()).toEqual(expected.map((one) => `GET ${one}`))
  expect(page.find('.q-skeleton').exists()).toBe(false)
})

it('creates a new player for the next episode, and ignores a late reply for the previous episode', async () => {
  // This reply is held back until the user has moved on to a third episode.
  const late = laterReply()
  const slow = `GET ${service}/out-loud/episode/money-and-shame`
  const { page, router, title } = await open('/PODCAST/out-loud/2/eating-in-peace', {
    replies: { [slow]: late.reply },
  })
  await title('Eating in peace')
  const first = page.getComponent(MediaPlayer)
  // The first player starts at 140, so a start time carried over to the next episode would be
  // noticed below.
  expect(first.props()).toMatchObject({ mediaUuid: 'out-loud.eating-in-peace', startTime: 140 })

  // The first of these two navigations starts the slow request, and the second leaves that episode
  // before its reply arrives.
  await router.push('/PODCAST/out-loud/1/money-and-shame')
  await router.push('/PODCAST/out-loud/1/the-first-session')
  // A 404 normally leads to the "not found" page. The path checked at the end shows that this late
  // one had no such effect.
  late.arrive(new Response('', { status: 404 }))
  await title('The first session')
  const second = page.getComponent(MediaPlayer)
  // Both episodes use the same route, so the page itself could be reused. The player must
  // nevertheless be another instance.
  expect(second.vm === first.vm).toBe(false)
  expect(second.props()).toMatchObject({ mediaUuid: 'out-loud.the-first-session', startTime: 0 })
  expect(router.currentRoute.value.path).toBe('/PODCAST/out-loud/1/the-first-session')
})

it('shows other episodes of the season, and marks those that the user has just finished', async () => {
  const { page, router, title } = await open('/PODCAST/out-loud/1/when-sleep-wont-come')
  const related = () => page.findAll('.content-card').map((card) => card.text())
  await vi.waitFor(() => expect(related()).toHaveLength(3))
  // The open episode must not be listed among its own related episodes.
  expect(related().join()).not.toContain('When sleep')
  // The test emits the player's event itself, since no video plays here. The finished episode
  // becomes visible in the list only after moving to another one of the same season.
  page.getComponent(MediaPlayer).vm.$emit('event', { type: 'ended' })
  await router.push('/PODCAST/out-loud/1/i-am-fine')
  await title('Why we say "I’m fine"')
  expect(related().find((text) => text.includes('When sleep'))).toContain('Watched')
})

it('shows "not found" for an unknown episode, and a button to try again after a failure', async () => {
  const unknown = await open('/WATCH/workshops/0/nothing')
  await vi.waitFor(() => expect(unknown.page.text()).toBe('No such page'))
  // The first page is removed before the second `open`, so it can't react to what follows.
  unknown.page.unmount()

  const path = `GET ${service}/workshops/episode/a-calmer-breath`
  const replies: Record<string, unknown> = { [path]: new Error('No network') }
  const { page, title } = await open('/WATCH/workshops/0/a-calmer-breath', { replies })
  // Without this entry, the local back end answers the retry, which therefore succeeds.
  delete replies[path]
  await page.get('[role=alert] button').trigger('click')
  await title('A calmer breath')
})

it('asks a visitor to log in, and then continues with the same episode', async () => {
  const { page, store, requests } = await open('/WATCH/workshops/0/a-calmer-breath', { isLoggedIn: false })
  const cover = '.media-player__cover'
  // The dialog is looked up in the whole document because it isn't rendered inside the page's own
  // element.
  const prompt = () => document.querySelector('[role=dialog]')?.textContent ?? ''
  await vi.waitFor(() => expect(page.find(cover).exists()).toBe(true))
  const player = page.getComponent(MediaPlayer).vm
  // Progress reported by the player must not open the login prompt while the cover is still there.
  // Only the click below does.
  player.$emit('event', { type: 'timeupdate', value: 0.9 })
  await flushPromises()
  expect(prompt()).toBe('')

  await page.get(cover).trigger('click')
  // The dialog's script is loaded first.
  await vi.waitFor(() => expect(prompt()).toContain('Please login to watch the full video'))
  // Changing the login state in the store is enough: the page reacts to it without a navigation.
  store.commit('userInfo/updateIsLoggedIn', true)
  await vi.waitFor(() => expect(page.find('iframe').exists()).toBe(true))
  expect(page.find(cover).exists()).toBe(false)
  // The episode is requested once for the visitor and once more after the login.
  expect(requests().filter((request) => request.endsWith('/a-calmer-breath'))).toHaveLength(2)
})

/**
 * The title contains an HTML entity, which the page must show as a plain `&`. Each heading becomes
 * an `h2`, from which the page builds its links.
 */
const article = (headings: string[], more: Partial<BlogPost> = {}) => ({
  id: 1,
  slug: 'rest',
  title: 'Rest &amp; play',
  content: `<p>Words</p>${headings.map((text) => `<h2>${text}</h2>`).join('')}`,
  category: { slug: 'sleep', name: 'Sleep' },
  ...more,
})

it('lists an article’s headings, four at first, and replaces them for the next article', async () => {
  const props = { type: 'READ', media: article(['My First Step', '2', '3', '4', '5']) }
  const page = await mountApp(MediaPage, { props, plugins: [pemixRoute] })
  const links = () => page.findAll('nav a').map((link) => link.attributes('href'))
  expect(page.get('h1').text()).toBe('Rest & play')
  // A link's target is the heading in lower case with hyphens, so `My First Step` becomes
  // `#my-first-step`. The fifth heading stays hidden until the button is pressed.
  expect(links()).toEqual(['#my-first-step', '#2', '#3', '#4'])
  await page.get('nav button').trigger('click')
  expect(links()).toHaveLength(5)
  expect(page.find('.q-skeleton').exists()).toBe(false)

  // The other `id` makes this a new article in the same mounted page. With exactly four headings
  // nothing is hidden, so the button must disappear.
  await page.setProps({ media: article(['1', '2', '3', '4'], { id: 2 }) })
  await flushPromises()
  expect(links()).toEqual(['#1', '#2', '#3', '#4'])
  expect(page.find('nav button').exists()).toBe(false)
})

// An opening shortcode with a closing partner becomes a `<p>` that keeps its name and attributes,
// and `[/b]` becomes `</p>` even without an opening one. Notes such as `[1]`, plain words such as
// `[not]`, and brackets around a link or nothing stay as they are.
it.each([
  ['[mk_blockquote align="left"]Rest.[/mk_blockquote]', '<p mk_blockquote align="left">Rest.</p>'],
  ['[quote]Rest.[/quote] Sleep[1] [/b] helps [2].', '<p quote>Rest.</p> Sleep[1] </p> helps [2].'],
  ['Do [not] drive [see <a href="/a_b">2</a>].', 'Do [not] drive [see <a href="/a_b">2</a>].'],
  ['[see [1]] and [ ] and [/]', '[see [1]] and [ ] and [/]'],
])('turns the shortcodes of "%s" into markup', (content, markup) => {
  expect(shortcodesToMarkup(content)).toBe(markup)
})
