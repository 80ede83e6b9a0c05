/*
 * Types names into the search one after another and checks the requests sent, the rows, and how
 * long the notice of a failure stays.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { readFilters } from './searchFilters'
import { useNameSearch } from './useNameSearch'

it('searches from the third letter on, and shows a failure until the next try', async () => {
  const ana = { content: [{ name: 'Ana' }], totalElements: 1, totalPages: 1 }
  // The handler reads this variable at each request, so the test can switch between success and
  // failure.
  let reply: unknown = ana
  const asked = answerRequests({ 'GET /api/helpstore/v1/specialists-captions': () => reply, '*': {} })

  let search!: ReturnType<typeof useNameSearch>
  await mountApp({ setup: () => ((search = useNameSearch(readFilters({ benefit: 'B' }))), () => null) })
  const type = async (text: string) => {
    search.name.value = text
    await flushPromises()
  }

  await type('an')
  expect(asked).toEqual([])

  await type('ana')
  expect(asked[0]?.request).toContain('?page=0&size=6&sort=&name=ana&benefit=B')
  expect(search.rows.value).toMatchObject([{ name: 'Ana' }])
  // The reply has one page in total, so nothing more can be loaded.
  expect([search.isOpen.value, search.hasMore.value]).toEqual([true, false])

  const dismiss = vi.fn()
  // The spy hands out `dismiss` in place of the real closing function, which shows when the notice
  // is taken away.
  vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  reply = Response.json({}, { status: 500 })
  await type('anab')
  expect([search.isOpen.value, search.rows.value]).toEqual([false, undefined])

  reply = ana
  // A new reply alone changes nothing; the notice goes when the name changes.
  expect(dismiss).not.toHaveBeenCalled()
  await type('ana')
  expect(dismiss).toHaveBeenCalledOnce()
})
