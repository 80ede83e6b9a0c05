import { logFailure } from '@/core/notices/tellFailure'
import type { PlayerEvent } from '@/plugins/hostedPlayer'
import { post } from '@/store/requests'
import type { MediaEpisodeEvent } from '@/types/mediaEpisode'

const POSITION_EVERY = 5000

/**
 * Tells the back end what happens to an episode, so that its viewer can go on later. Each event waits for the one before:
 * a "pause" that arrived after the "ended" would leave the episode at its end.
 */
export function createViewingReport(mediaEpisodeUuid: string) {
  let positionToldAt = Date.now()
  let previous: Promise<unknown> = Promise.resolve()

  return function tell(eventName: PlayerEvent, position: number): void {
    if (eventName === 'timeupdate') {
      if (Date.now() - positionToldAt < POSITION_EVERY) return
      positionToldAt = Date.now()
    }
    const event: MediaEpisodeEvent = { mediaEpisodeUuid, eventName, value: String(position) }
    const send = () => post('ENGAGEMENT', '/media/episode/event', event, { inBackground: true })
    previous = previous.then(send).catch(logFailure)
  }
}
