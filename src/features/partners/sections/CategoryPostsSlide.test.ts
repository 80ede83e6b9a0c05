/*
 * Checks how the slide of blog articles copes with changes of category, failed requests and an
 * excluded article. `show` mounts it with prepared replies, `choose` switches the category and
 * waits for pending promises, and `titles` reads the headings that are on the screen.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { mountApp } from '../../../../tests/support/mountApp'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import type { BlogPost } from '@/types/blogPost'
import CategoryPostsSlide from './CategoryPostsSlide.vue'

const pageOf = (slug: string, ...ids: number[]) => ({
  data: {
    filteredBy: 'categoryFilter',
    filterDetails: { slug },
    items: ids.map((id) => ({ id, slug: `${slug}-${id}`, title: `${slug} ${id}` }) as BlogPost),
  },
})
const path = (slug: string) =>
  `GET /api/v1/posts/category-filter/${slug}/page/1/count/8/sort/desc/search/null`

async function show(replies: Record<string, unknown>, props = {}) {
  const asked = answerRequests(replies)
  const slide = await mountApp(CategoryPostsSlide, {
    props: { categoryFilterSlug: 'mind', ...props },
    plugins: [pemixRoute],
  })
  const choose = (categoryFilterSlug: string) =>
    slide.setProps({ categoryFilterSlug } as never).then(flushPromises)
  const titles = () => slide.findAll('h3').map((title) => title.text())
  return { slide, asked, choose, titles }
}

it('shows only the articles of the latest choice, even if the articles of an earlier choice arrive later', async () => {
  // Holds back the reply for `body` until `arrive` is called, after the choice has returned to
  // `mind`.
  const late = laterReply()
  const { asked, choose, titles } = await show({
    [path('mind')]: pageOf('mind', 1, 2),
    [path('body')]: late.reply,
  })
  expect(titles()).toEqual(['mind 1', 'mind 2'])

  await choose('body')
  expect(titles()).toEqual([])
  await choose('mind')
  late.arrive(pageOf('body', 3))
  await flushPromises()
  expect(titles()).toEqual(['mind 1', 'mind 2'])
  // Three choices lead to only two requests, because the articles of `mind` aren't requested
  // again.
  expect(asked).toHaveLength(2)
})

it('removes the earlier articles if the new ones fail to load, and loads them again after "Retry"', async () => {
  const failures = [new Error('offline')]
  const { slide, choose, titles } = await show({
    [path('mind')]: pageOf('mind', 1),
    // The first request takes the error. After that, `shift()` returns undefined, so the retry
    // gets article 3.
    [path('body')]: () => failures.shift() ?? pageOf('body', 3),
  })
  await choose('body')
  expect(titles()).toEqual([])
  await slide.get('[role=alert] button').trigger('click')
  await flushPromises()
  expect(titles()).toEqual(['body 3'])
})

it('shows nothing, not even the button to the blog, if the only article is the excluded one', async () => {
  // The excluded id equals that of the only article, so nothing remains to show.
  const { slide } = await show({ [path('mind')]: pageOf('mind', 1) }, { excludePost: 1 })
  expect(slide.text()).toBe('')
})
