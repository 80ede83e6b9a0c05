/*
 * Runs the paged search against requests that the test answers by hand, in an order of its choice.
 * This covers a repeated call during loading, a failed page, replies that overtake one another,
 * and one that arrives after the page is left.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { reactive } from 'vue'
import { answerRequests } from '../../../../tests/support/replies'
import { mountApp } from '../../../../tests/support/mountApp'
import { readFilters } from './searchFilters'
import { useSearchResults, type SearchResults } from './useSearchResults'

const page = (...names: string[]) => ({
  content: names.map((name) => ({ name })),
  totalElements: 3,
  totalPages: 3,
})

/** Starts a search whose requests wait until the test answers them. */
async function search() {
  // Holds the resolvers in the order of the requests, so `answer(1, …)` answers the second one.
  const waiting: ((reply: unknown) => void)[] = []
  const asked = answerRequests({
    'GET /api/helpstore/v1/specialists': () => new Promise((resolve) => waiting.push(resolve)),
    '*': {},
  })
  const filters = reactive(readFilters({}))
  let results!: SearchResults
  const screen = await mountApp({ setup: () => ((results = useSearchResults(filters)), () => null) })

  return {
    filters,
    results,
    screen,
    // `slice(4)` cuts off "GET ", and the base is there because `URL` can't parse a bare path.
    pages: () => asked.map(({ request }) => new URL(request.slice(4), 'http://x').searchParams.get('page')),
    names: () => results.found?.content.map(({ name }) => name).join(' '),
    answer: async (index: number, reply: unknown) => {
      waiting[index]!(reply)
      await flushPromises()
    },
  }
}

it('loads a failed page again, and stops after the last page', async () => {
  const { results, pages, names, answer } = await search()
  await answer(0, page('Ana'))

  const failing = results.loadMore()
  // Page 1 is already loading, so this call shares that request and adds no entry to `pages()`.
  void results.loadMore()
  // Attached before the reply, since the rejection would otherwise go unhandled while `answer`
  // waits.
  const failure = expect(failing).rejects.toBeDefined()
  await answer(1, new Error('No network'))
  await failure
  expect(results).toMatchObject({ hasFailed: true, hasMore: true })

  void results.loadMore()
  await answer(2, page('Ilinca'))
  void results.loadMore()
  await answer(3, page('Tudor'))
  // '1' appears twice because the failed page was requested again rather than skipped.
  expect(pages()).toEqual(['0', '1', '1', '2'])
  expect(names()).toBe('Ana Ilinca Tudor')
  expect(results.hasMore).toBe(false)
})

it('ignores late replies for other filters, and clears the results when the page is left', async () => {
  const { filters, results, screen, names, answer } = await search()
  filters.domain = 'FAM'
  // The watcher on the filters runs in this flush, and only then does request 1 exist.
  await flushPromises()
  await answer(1, page('Anca'))
  // Request 0 was sent before `domain` changed, so its reply must not replace Anca.
  await answer(0, page('Ana'))
  expect(names()).toBe('Anca')

  void results.loadMore()
  screen.unmount()
  await answer(2, page('Ruxandra'))
  expect(names()).toBeUndefined()
})
