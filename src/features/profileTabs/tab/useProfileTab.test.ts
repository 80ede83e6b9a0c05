/*
 * Calls `useProfileTab` without a component, with mocks for the tab's work, and checks its answers
 * before a load, after a failure and when two saves overlap.
 */
import { flushPromises } from '@vue/test-utils'
import { describe, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { useProfileTab } from './useProfileTab'

vi.mock('@/core/notices/tellFailure')

describe('a profile tab', () => {
  it.each(['loading', 'failed'] as const)('neither saves nor adds while its record is %s', async (status) => {
    const [answer, save, addNew] = [vi.fn(), vi.fn(), vi.fn()]
    const tab = useProfileTab(answer, { load: reactive({ status }), save, addNew })
    await tab.save()
    tab.emit('addNew')
    // Only the save answers. "addNew" is ignored silently.
    expect(answer.mock.calls).toEqual([['validationError']])
    expect([...save.mock.calls, ...addNew.mock.calls]).toEqual([])
  })

  it('runs one save at a time, and emits only "saveError" after a failure', async () => {
    const answer = vi.fn()
    const save = vi.fn().mockRejectedValueOnce(new Error()).mockResolvedValue('saved')
    const tab = useProfileTab(answer, { save })
    tab.emit('save')
    // If this call weren't dropped, it would get the second mock result and answer "saved".
    void tab.save()
    await flushPromises()
    expect(answer.mock.calls).toEqual([['saveError']])

    await tab.save()
    expect(answer.mock.calls).toEqual([['saveError'], ['saved']])
  })
})
