import { reactive } from 'vue'
import type { ProactiveSearchStats } from '@/types/helpRequest'
import { deleteProgress } from './helpRequests'

const idle = { state: 'idle' as 'idle' | 'running' | 'ended', level: 0, reached: 0, responded: 0, endDate: 0 }

/**
 * The state of the client's help request: how many specialists were notified, how many have answered, and when it ends.
 */
export function useSearchStats() {
  const stats = reactive({ ...idle, levelOneHours: 0, levelTwoHours: 0 })

  function run({ secondsLeft, ...numbers }: Partial<ProactiveSearchStats> & { secondsLeft: number }): void {
    // A short help request can end before the back end has confirmed its start. Then it stays ended.
    if (stats.state === 'ended') return
    Object.assign(stats, numbers, { state: 'running', endDate: Date.now() + secondsLeft * 1000 })
  }

  function finishProactiveSearch(): void {
    stats.state = 'ended'
    stats.level = 3
    deleteProgress()
  }

  /**
   * Handles an update from the socket. `reached` counts the specialists notified since the last update, `responded` all
   * answers so far.
   */
  function proactiveSearchUpdates({
    level = 0,
    reached = 0,
    responded,
  }: Partial<ProactiveSearchStats>): void {
    if (level > 0) Object.assign(stats, { level, reached: stats.reached + reached })
    if (responded) stats.responded = responded
    if (level === -1) finishProactiveSearch()
  }

  return {
    stats,
    run,
    finishProactiveSearch,
    proactiveSearchUpdates,
    clear: () => void Object.assign(stats, idle),
  }
}

export type SearchStats = ReturnType<typeof useSearchStats>['stats']
