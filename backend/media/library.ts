/*
 * Turns stored episodes and series into the objects that the app receives. `episodeOf` converts
 * one episode, and `seriesOf` and `pageOf` use it for each one they return. The call is handed
 * down throughout, because texts, guests, stream and viewing position are worked out for the
 * request at hand.
 */
import { decodeHtmlEntities, searchText, stripTags } from '@/core/formats/text'
import type { MediaEpisode, MediaEpisodePage, MediaSeries } from '@/types/mediaEpisode'
import { guestOf } from '../discovery/guest'
import { findSpecialist } from '../people/records'
import { textFor, type LocaleText } from '../server/localeText'
import type { Call } from '../server/routes'
import type { PlacedEpisode, PlacedSeries } from './series'
import { streamOf } from './streams'
import { viewingOf } from './viewing'

/** An episode as the app gets it, in the user's language and with the position at which the user stopped. */
export function episodeOf(c: Call, episode: PlacedEpisode): MediaEpisode {
  const { uuid, slug, season, episodeNumber, series } = episode
  const text = textFor(c)
  const optional = (words?: LocaleText) => words && text(words)
  const date = new Date(episode.date).toISOString()
  return {
    uuid,
    slug,
    season,
    episodeNumber,
    title: text(episode.title),
    summary: optional(episode.summary),
    description: episode.text && markup(text(episode.text), series.type === 'SELF-HELP'),
    metaDescription: stripTags(optional(episode.summary)),
    coverImage: `${uuid}.svg`,
    seriesSlug: series.slug,
    seriesTitle: text(series.title),
    seriesType: series.kind,
    publishDate: date,
    modified: date,
    guests: guestsOf(c, episode),
    ...streamOf(c, episode.recording),
    ...viewingOf(c, uuid),
  }
}

/**
 * Makes each line of the text an element. “Sit\nBreathe” becomes an ordered list of two steps for
 * an exercise, and two paragraphs for other types.
 */
function markup(text: string, areSteps: boolean): string {
  const [list, line] = areSteps ? ['ol', 'li'] : ['div', 'p']
  const lines = text.split('\n').map((words) => `<${line}>${words}</${line}>`)
  return `<${list}>${lines.join('')}</${list}>`
}

const guestsOf = (c: Call, { guests = [] }: PlacedEpisode) =>
  guests.flatMap((guest) => {
    // A guest is either a complete object, which is used as it is, or the `pemixUrl` of a
    // specialist. If nobody has that URL, the empty array makes `flatMap` leave the guest out.
    if (typeof guest !== 'string') return guest
    const specialist = findSpecialist(c, 'pemixUrl', guest)
    return specialist ? guestOf(c, specialist) : []
  })

export const seriesOf = (c: Call, { slug, title, description, episodes }: PlacedSeries): MediaSeries => ({
  slug,
  title: textFor(c)(title),
  description: description && textFor(c)(description),
  episodes: episodes.map((episode) => episodeOf(c, episode)),
})

/** The parameters in the URL of a request for a list of episodes. */
export interface PageQuestion {
  page: string
  count: string
  sort: string
  /** How many episodes to leave out before the first page. */
  skip?: string
  /**
   * The text to find in the titles, or the word `null` for all episodes.
   */
  search: string
}

export function pageOf(
  c: Call,
  episodes: PlacedEpisode[],
  { page, count, sort, skip = '0', search }: PageQuestion,
): MediaEpisodePage {
  // `filter` makes a new array, so sorting it leaves the caller's list in its order.
  const found = episodes
    .filter(({ title }) => search === 'null' || titleHas(textFor(c)(title), search))
    .sort((one, other) => (sort.toUpperCase() === 'ASC' ? one.date - other.date : other.date - one.date))
  // Pages count from 1: page 2 with count 6 and skip 1 starts at 1 + 6 = 7. A page past the end is
  // empty, but `total` still counts everything found.
  const start = Number(skip) + (Number(page) - 1) * Number(count)
  return {
    items: found.slice(start, start + Number(count)).map((episode) => episodeOf(c, episode)),
    total: found.length,
  }
}

/**
 * Entities are decoded first, so that the search compares the characters that a reader sees.
 */
const titleHas = (title: string, words: string) =>
  searchText(decodeHtmlEntities(title)).includes(searchText(words))
