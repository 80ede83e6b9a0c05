/*
 * Builds the candidate facts for all four media types, picks the list of the requested type and
 * drops the entries whose data is missing.
 */
import { decodeHtmlEntities } from '@/core/formats/text'
import { formatMediaDate, formatMediaDuration, seasonLabel } from '@/core/media'
import type { MediaEpisode, MediaType } from '@/types/mediaEpisode'

interface Fact {
  icon?: string
  text: string
}

/** The facts that are shown above an episode's title, such as its length and date. */
export function episodeFacts(type: MediaType, episode: MediaEpisode): Fact[] {
  const { season, episodeNumber, seriesTitle, durationSeconds, publishDate } = episode
  const length = { icon: 'fi-rr-clock', text: formatMediaDuration(durationSeconds) }
  const date = publishDate && { icon: 'fi-rr-calendar', text: formatMediaDate(publishDate) }
  // Length and date appear together or not at all: a `WATCH` episode without a date shows no
  // length either, while `SELF-HELP` needs only the length.
  const lengthAndDate = durationSeconds && date ? [length, date] : []
  const facts = {
    PODCAST: [season && episodeNumber && { text: seasonLabel(episode) }, ...lengthAndDate],
    WATCH: [seriesTitle && { text: decodeHtmlEntities(seriesTitle) }, ...lengthAndDate],
    'SELF-HELP': [durationSeconds && length],
    READ: [],
  }
  return facts[type].filter((fact) => !!fact)
}
