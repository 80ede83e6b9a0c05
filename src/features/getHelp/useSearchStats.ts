import { reactive, ref } from 'vue'
import { useWsObj } from '@/core/messageSocket'
import { logFailure, tellFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useBusEvent } from '@/core/useBusEvent'
import type { ProactiveSearchInfo, ProactiveSearchStats } from '@/types/helpRequest'
import { deleteProgress, proSearchInfo } from './helpRequests'

const idle = { state: 'idle' as 'idle' | 'running' | 'ended', level: 0, reached: 0, responded: 0, endDate: 0 }

/**
 * Follows the client's help request: how many specialists were notified, how many have answered, and when it ends.
 * `onRunning` is called whenever the back end says that a request is running.
 */
export function useSearchStats(onRunning: () => void) {
  const socket = useWsObj()
  const latest = createLatest()
  const stats = reactive({ ...idle, levelOneHours: 0, levelTwoHours: 0 })
  const questionMinLength = ref(10)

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

  /** Takes over what the back end says. Returns whether a help request is running. */
  function takeOver(info: ProactiveSearchInfo): boolean {
    const { levelOneHours, levelTwoHours, proactiveSearchInfo: running } = info
    questionMinLength.value = info.questionMinLength
    Object.assign(stats, { levelOneHours, levelTwoHours })
    if (!running) return false
    run(running)
    onRunning()
    return true
  }

  /** Resolves with whether a help request is running, or with undefined if this information failed to load. */
  async function load(): Promise<boolean | undefined> {
    const info = await proSearchInfo().catch(tellFailure)
    return info ? takeOver(info) : undefined
  }

  /**
   * Called once the client is logged in. Resolves like `load`. The socket's receiver outlives the wizard, because the
   * end of the help request must still delete the saved progress.
   */
  function follow(): Promise<boolean | undefined> {
    socket.addCallBack('proactiveSearchUpdates', ({ type, data }) => {
      if (type === 'proactiveSearchUpdates') proactiveSearchUpdates(data as ProactiveSearchStats)
    })
    return load()
  }

  /** Loads the help request's state after a lost connection, since the socket doesn't repeat missed messages. */
  async function catchUp(): Promise<void> {
    if (stats.state !== 'running') return
    const isWanted = latest.ask()
    const info = await proSearchInfo(true).catch(logFailure)
    if (info && isWanted() && !takeOver(info)) finishProactiveSearch()
  }
  useBusEvent('messageWebsocketReconnected', catchUp)
  // Some networks let no web socket through. There, each failed attempt to open it is used to look for answers.
  useBusEvent('messageWebsocketClosed', catchUp)

  const clear = () => void Object.assign(stats, idle)

  return { stats, questionMinLength, follow, load, run, finishProactiveSearch, clear }
}

export type SearchStats = ReturnType<typeof useSearchStats>['stats']
