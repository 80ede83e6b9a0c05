import { logFailure } from '@/core/notices/tellFailure'
import type { PlayerEvent } from '@/plugins/hostedPlayer'
import { post } from '@/core/requests/services'
import type { MediaEpisodeEvent } from '@/types/mediaEpisode'

const POSITION_EVERY = 5000

/** Tells the back end how far the user has watched an episode, so that the user can continue there later. */
export function createViewingReport(mediaEpisodeUuid: string) {
  let positionToldAt = Date.now()
  const pending = new Set<Promise<unknown>>()

  return async function tell(eventName: PlayerEvent, position: number): Promise<void> {
    if (eventName === 'timeupdate') {
      if (Date.now() - positionToldAt < POSITION_EVERY) return
      positionToldAt = Date.now()
    }
    const event: MediaEpisodeEvent = { mediaEpisodeUuid, eventName, value: String(position) }
    // "ended" must arrive last. After it, a "pause" would make the next visit continue at the end of the episode.
    if (eventName === 'ended') await Promise.all(pending)
    const options = { inBackground: true, timeout: 10_000 }
    const sending = post('ENGAGEMENT', '/media/episode/event', event, options).catch(logFailure)
    pending.add(sending)
    await sending
    pending.delete(sending)
  }
}
