/*
 * Takes the player's events, checks the episode and position, and hands them to `noteViewing`,
 * which stores nothing for visitors or unknown events.
 */
import type { MediaEpisodeEvent } from '@/types/mediaEpisode'
import { Refusal, routes } from '../server/routes'
import { noteViewing } from './viewing'

export const viewingRoutes = routes()

viewingRoutes.post('/api/engagement/v1/media/episode/event', async (c) => {
  const { mediaEpisodeUuid, eventName, value }: MediaEpisodeEvent = await c.req.json()
  const position = Number(value)
  // Written as a negation so that NaN is refused too, which `position < 0` would let through.
  if (!mediaEpisodeUuid || !(position >= 0)) throw new Refusal({ errorMessage: 'Which episode, and where?' })
  noteViewing(c, mediaEpisodeUuid, eventName, position)
  return c.json(true)
})
