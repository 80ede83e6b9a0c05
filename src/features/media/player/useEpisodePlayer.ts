import { nextTick, onBeforeUnmount, onMounted, ref, type Ref } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import type { LoadStatus } from '@/core/requests/useLoad'
import { bindPlayer, playerEvents, type HostedPlayer, type PlayerEvent } from '@/plugins/hostedPlayer'
import { createNotificationBar } from './notificationBar'
import { createViewingReport } from './viewingReport'

export interface PlayerReport {
  type: PlayerEvent
  /** The position in seconds. */
  value?: number
}

interface Episode {
  mediaUuid: string
  startTime: number
  title?: string
}

/** Plays one episode in the `iframe`, from where the user stopped last time. */
export function useEpisodePlayer(
  frame: Readonly<Ref<HTMLIFrameElement | null>>,
  { mediaUuid, startTime, title }: Episode,
  emit: (report: PlayerReport) => void,
) {
  const latest = createLatest()
  const bar = createNotificationBar(title)
  const tellBackEnd = createViewingReport(mediaUuid)
  const status = ref<LoadStatus>('loading')
  /** The number of retries. It is the `key` of the `iframe`, so each retry renders a new `iframe`. */
  const attempt = ref(0)
  /** The position at which the first play starts. After an error, the next try starts where the episode stopped. */
  let startAt: number | undefined = startTime

  async function bind() {
    const isWanted = latest.ask()
    if (!frame.value) return void (status.value = 'failed')
    try {
      const player = await bindPlayer(frame.value, isWanted)
      for (const name of playerEvents) {
        player?.addEventListener(name, () => isWanted() && follow(name, player))
      }
    } catch (error) {
      status.value = 'failed'
      logFailure(error)
    }
  }

  function follow(type: PlayerEvent, player: HostedPlayer) {
    bar.follow(type, player)
    if (type === 'loadeddata') status.value = 'loaded'
    if (type === 'play' && startAt !== undefined) player.currentTime = startAt
    // The player jumps to `startAt` only once, and not at all if the user has already chosen another position.
    if (type === 'play' || type === 'seeked') startAt = undefined
    const value = player.currentTime
    if (type === 'error') {
      startAt ??= value
      status.value = 'failed'
    }
    emit({ type, value })
    void tellBackEnd(type, value)
  }

  async function retry() {
    status.value = 'loading'
    attempt.value += 1
    await nextTick()
    await bind()
  }

  onMounted(bind)
  onBeforeUnmount(bar.close)

  return { status, attempt, retry }
}
