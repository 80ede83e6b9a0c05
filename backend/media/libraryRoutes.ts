/*
 * Serves the media library as JSON, and its pictures as image replies. The handlers look up series
 * by type or slug in the shared `allSeries`, then pass what they find to `seriesOf`, `pageOf` or
 * `episodeOf` along with the request's context. An unknown slug ends in status 404, but an unknown
 * type just gives an empty list.
 */
import type { Context } from 'hono'
import { portrait, type Look } from '../files/portrait'
import { pictureReply } from '../files/replies'
import { routes } from '../server/routes'
import { drawCover } from './cover'
import { episodeOf, pageOf, seriesOf, type PageQuestion } from './library'
import { allSeries } from './series'

export const libraryRoutes = routes()

const guestPhotos: Record<string, Look> = {
  'mara-iliescu': {
    skin: '#f2cfb8',
    hair: '#7a4a2a',
    style: 'bun',
    clothes: '#5b8fa8',
    background: '#e6f0f4',
  },
}

const unknown = (c: Context) => c.json({ errorMessage: 'There is no such episode' }, 404)

const media = '/api/engagement/v1/media'
const ofType = (type: string) => allSeries.filter((series) => series.type === type)
const bySlug = (slug: string) => allSeries.find((series) => series.slug === slug)

// Registers one handler under two paths, so `question` holds `skip` only when the URL does.
for (const skip of ['', '/skip/:skip']) {
  const path = `${media}/type/:type/episodes/page/:page/count/:count/sort/:sort${skip}/search/:search`
  libraryRoutes.get(path, (c) => {
    const { type, ...question } = c.req.param() as PageQuestion & { type: string }
    const episodes = ofType(type).flatMap((series) => series.episodes)
    return c.json(pageOf(c, episodes, question))
  })
}

libraryRoutes.get(`${media}/type/:type/all`, (c) =>
  c.json(ofType(c.req.param('type')).map((series) => seriesOf(c, series))),
)

libraryRoutes.get(`${media}/:series`, (c) => {
  const series = bySlug(c.req.param('series'))
  return series ? c.json(seriesOf(c, series)) : unknown(c)
})

libraryRoutes.get(`${media}/:series/page/:page/count/:count/sort/:sort/search/:search`, (c) => {
  const { series: slug, ...question } = c.req.param()
  const series = bySlug(slug)
  // Passes a copy, so that reordering the array in `pageOf` can't change the shared series.
  return series ? c.json(pageOf(c, [...series.episodes], question)) : unknown(c)
})

libraryRoutes.get(`${media}/:series/season/:season`, (c) => {
  const episodes = bySlug(c.req.param('series'))?.episodes.filter(
    ({ season }) => String(season) === c.req.param('season'),
  )
  // An unknown series gives undefined and an unused season gives an empty array. Both end in
  // status 404.
  return episodes?.length
    ? c.json({ episodes: episodes.map((episode) => episodeOf(c, episode)) })
    : unknown(c)
})

libraryRoutes.get(`${media}/:series/episode/:slug`, (c) => {
  const episode = bySlug(c.req.param('series'))?.episodes.find(({ slug }) => slug === c.req.param('slug'))
  return episode ? c.json(episodeOf(c, episode)) : unknown(c)
})

/** The covers of podcasts, videos and exercises, and the photos of podcast guests. */
libraryRoutes.get('/api/engagement/v1/public-assets/:file', (c) => {
  const name = c.req.param('file').replace(/\.svg$/, '')
  const photo = guestPhotos[name]
  if (photo) return pictureReply(portrait(photo))
  const episodes = allSeries.flatMap((series) => series.episodes)
  // The place counts across all series, podcasts first: `quiet-minutes.for-the-bus` follows the 14
  // episodes of `out-loud`, so its place is 14. An unknown name gives -1, where the array holds
  // nothing.
  const place = episodes.findIndex(({ uuid }) => uuid === name)
  const episode = episodes[place]
  return episode ? pictureReply(drawCover(episode, place)) : unknown(c)
})
