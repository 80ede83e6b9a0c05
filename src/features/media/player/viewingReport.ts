import { logFailure } from '@/core/notices/tellFailure'
import type { PlayerEvent } from '@/plugins/hostedPlayer'
import { post } from '@/core/requests/services'
import type { MediaEpisodeEvent } from '@/types/mediaEpisode'

const POSITION_EVERY = 5000

/** Tells the back end what happens to an episode, so that its viewer can go on later. */
export function createViewingReport(mediaEpisodeUuid: string) {
  let positionToldAt = Date.now()
  const underWay = new Set<Promise<unknown>>()

  return async function tell(eventName: PlayerEvent, position: number): Promise<void> {
    if (eventName === 'timeupdate') {
      if (Date.now() - positionToldAt < POSITION_EVERY) return
      positionToldAt = Date.now()
    }
    const event: MediaEpisodeEvent = { mediaEpisodeUuid, eventName, value: String(position) }
    // A "pause" that arrived after it would leave the episode at its end.
    if (eventName === 'ended') await Promise.all(underWay)
    const options = { inBackground: true, timeout: 10_000 }
    const sending = post('ENGAGEMENT', '/media/episode/event', event, options).catch(logFailure)
    underWay.add(sending)
    await sending
    underWay.delete(sending)
  }
}
