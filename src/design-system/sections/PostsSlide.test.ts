/*
 * Mounts the slide of blog articles with a small in-memory router and canned replies, and checks
 * both sources of its articles: the `filteredPosts` prop and a request by category. `open` returns
 * the recorded requests and the router along with the wrapper, so that a test can check what was
 * loaded and where a click led.
 */
import { expect, it } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { flushPromises } from '@vue/test-utils'
import { answerRequests } from '../../../tests/support/replies'
import { mountApp } from '../../../tests/support/mountApp'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import PostsSlide from './PostsSlide.vue'

/**
 * The title holds an HTML entity, and the image has two different alternative texts, so the tests
 * can tell whether the title is decoded and which text is used.
 */
const post = {
  id: 1,
  slug: 'calm',
  title: 'Calm &amp; clear',
  category: { slug: 'mind', name: 'Mind' },
  date: '2027-01-02',
  image: { src: '/calm.jpg', alt: 'IMG_0042', alt_text: 'A lake' },
}

async function open(props: Record<string, unknown>) {
  const asked = answerRequests({ '*': { data: { items: [post] } } })
  const nothing = { render: () => null }
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/', component: nothing },
      { path: '/blog', name: 'blog', component: nothing },
      { path: '/blog/:category/:slug', name: 'blogPost', component: nothing },
    ],
  })
  const wrapper = await mountApp(PostsSlide, { props, router, plugins: [pemixRoute] })
  return { asked, wrapper, router }
}

it('shows the given articles and opens them in the app', async () => {
  const { asked, wrapper, router } = await open({ filteredPosts: [post] })
  // Articles passed as a prop must be shown without any request.
  expect(asked).toEqual([])
  const card = wrapper.get('.content-card')
  // The link carries the locale, but the router's own path below doesn't.
  expect(card.attributes('href')).toBe('/en/blog/mind/calm')
  expect(card.text()).toContain('Calm & clear')
  expect(card.get('img').attributes('alt')).toBe('A lake')

  await card.trigger('click')
  // The router navigates asynchronously, so the new route can be read only after this.
  await flushPromises()
  expect(router.currentRoute.value.fullPath).toBe('/blog/mind/calm')
})

it('loads the newest articles of a category, and links to the blog', async () => {
  const { asked, wrapper, router } = await open({ categorySlug: 'mind' })
  expect(asked[0]?.request).toContain('/category/mind/page/1/count/8')
  expect(wrapper.emitted('fetched')).toHaveLength(1)

  await wrapper.get('[data-tst=SLIDER_ACTION]').trigger('click')
  await flushPromises()
  expect(router.currentRoute.value.name).toBe('blog')
})
