import { fromToday } from '../../server/time'
import { exercises } from './exercises'
import { podcasts } from './podcasts'
import type { EpisodeSeed, SeriesSeed } from './series'
import { videos } from './videos'

/** An episode with its series, its number and its date. */
export interface PlacedEpisode extends EpisodeSeed {
  series: PlacedSeries
  /** The episode's id. How far users have played it is stored under this id. */
  uuid: string
  /** Begins at 1 in each season. */
  episodeNumber: number
  date: number
}

export interface PlacedSeries extends Omit<SeriesSeed, 'episodes'> {
  episodes: PlacedEpisode[]
}

export const allSeries: PlacedSeries[] = [...podcasts, ...videos, ...exercises].map(
  ({ episodes, ...about }) => {
    const series: PlacedSeries = { ...about, episodes: [] }
    series.episodes = episodes.map((episode, place) => ({
      ...episode,
      series,
      uuid: `${series.slug}.${episode.slug}`,
      episodeNumber: episodes.slice(0, place + 1).filter(({ season }) => season === episode.season).length,
      date: fromToday(place * series.rhythm - series.start, 9),
    }))
    return series
  },
)
