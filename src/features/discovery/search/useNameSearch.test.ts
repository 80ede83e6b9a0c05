import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { readFilters } from './searchFilters'
import { useNameSearch } from './useNameSearch'

it('finds from the third letter on, and closes when that fails', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  let reply: unknown = { content: [{ name: 'Ana' }], totalElements: 1, totalPages: 1 }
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
  expect([search.isOpen.value, search.hasMore.value]).toEqual([true, false])

  reply = new Error('No network')
  await type('anab')
  expect([search.isOpen.value, search.rows.value]).toEqual([false, undefined])
})
