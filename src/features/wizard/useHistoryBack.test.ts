/*
 * Checks where a wizard goes in the history when the browser loads it again. Each case simulates
 * the browser's record of the last navigation and counts the wizard's entries that remain below.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { useHistoryBack } from './useHistoryBack'

const here = location.href
interface Place {
  index: number
  from: { url: string; index: number }
  pagesBack?: number
}

it.each<[string, Place, number]>([
  ['goes to its first entry after Back from its next entry', { index: 5, from: { url: here, index: 6 } }, 0],
  ['goes to the oldest entry that is left', { index: 2, from: { url: here, index: 3 } }, 1],
  ['stays after Forward', { index: 5, from: { url: here, index: 4 } }, 3],
  ['stays after Back from another page', { index: 5, from: { url: `${here}contact`, index: 6 } }, 3],
  ['stays if it opens at a later page', { index: 5, from: { url: here, index: 6 }, pagesBack: 3 }, 3],
])('a wizard that the browser loads again %s', async (_, { index, from, pagesBack = 0 }, entriesBelow) => {
  // `from` is the entry that the browser came from. A higher index than the current one means
  // Back.
  vi.stubGlobal('navigation', { activation: { from }, currentEntry: { index } })
  const history = createMemoryHistory()
  const router = createRouter({ history, routes: [{ path: '/:path', component: { render: () => null } }] })
  await router.push('/test')
  // The wizard begins on its highest entry, with three below it. In the second case only two are
  // left in the tab, so it goes back by two and one remains.
  for (const turnsPages of [1, 2, 3]) history.push('/test', { turnsPages })
  const setup = () => void useHistoryBack(() => pagesBack, vi.fn())
  mount({ setup, render: () => null }, { global: { plugins: [router] } })
  expect(history.state.turnsPages ?? 0).toBe(entriesBelow)
})
