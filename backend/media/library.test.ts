/*
 * Tests the lists, the search and the single episodes of the media library with whole requests to
 * one shared backend, as a signed-in client. The expected numbers and slugs come from the demo
 * episodes, so they change with those.
 */
import { expect, it } from 'vitest'
import type { MediaEpisode, MediaEpisodePage } from '@/types/mediaEpisode'
import { askAs } from '../../tests/support/askBackend'
import { createBackend } from '..'

const media = '/api/engagement/v1/media'
const ask = askAs(createBackend(), 'client')
const slugs = ({ items }: MediaEpisodePage) => items.map(({ slug }) => slug)
const page = async (path: string) => (await ask(`${media}${path}`)).json() as Promise<MediaEpisodePage>

it('splits the newest podcasts into pages that neither repeat nor miss one', async () => {
  // The word `null` in the place of the search means that nothing is searched for.
  const part = (page: number, count: number, skip: number) =>
    `/type/PODCAST/episodes/page/${page}/count/${count}/sort/DESC/skip/${skip}/search/null`
  const all = await page(part(1, 99, 0))
  expect(all.total).toBe(17)
  const dates = all.items.map(({ publishDate }) => publishDate)
  // ISO dates sort as text in the order of time.
  expect(dates).toEqual(dates.toSorted().reverse())
  // The first page is one longer, and `skip` makes up for it: the pages start at 0, 1 + 6 = 7 and
  // 1 + 12 = 13.
  const pages = await Promise.all([page(part(1, 7, 0)), page(part(2, 6, 1)), page(part(3, 6, 1))])
  expect(pages.flatMap(slugs)).toEqual(slugs(all))
})

it('lists the episodes of a series from the oldest on, or those that a search finds', async () => {
  const part = (search: string) => `/out-loud/page/1/count/2/sort/ASC/search/${search}`
  expect(await page(part('null'))).toMatchObject({ total: 14, items: [{ season: 1, episodeNumber: 1 }, {}] })
  // The odd capitals check that case doesn't matter.
  expect(slugs(await page(part('TEENager')))).toEqual(['talking-to-a-teenager'])
})

it('replies with an episode’s file, guests and picture, and with status 404 for an unknown one', async () => {
  const episode: MediaEpisode = await (
    await ask(`${media}/out-loud/episode/three-views-of-a-panic-attack`)
  ).json()
  expect(episode).toMatchObject({ durationSeconds: 720, viewTime: 0, watched: false })
  expect(episode.guests).toHaveLength(3)
  expect((await ask(`/api/engagement/v1/public-assets/${episode.coverImage}`)).status).toBe(200)

  for (const path of ['/out-loud/episode/nothing', '/nothing', '/out-loud/season/3'])
    expect((await ask(media + path)).status).toBe(404)
})
