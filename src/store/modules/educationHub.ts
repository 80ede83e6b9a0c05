/*
 * Fetches one page of articles, videos and podcasts and holds them as a single `latest` object.
 * `getLatest` passes the combined request to `fillLatest`, which stores it through `updateLatest`;
 * `markWatched` later changes single episodes in the stored lists.
 */
import { apiPath } from '@/core/requests/apiPath'
import type { BlogPostPage } from '@/types/blogPost'
import type { LatestContent, MediaEpisode } from '@/types/mediaEpisode'
import { get } from '@/core/requests/services'
import { defineModule } from '../typedStore'

interface LatestQuestion {
  page: number
  count: number
}

async function loadLatest({ page, count }: LatestQuestion): Promise<LatestContent> {
  const episodes = (type: 'WATCH' | 'PODCAST') =>
    get<{ items: MediaEpisode[] }>(
      'ENGAGEMENT',
      apiPath`/media/type/${type}/episodes/page/${page}/count/${count}/sort/DESC/search/null`,
    )
  const postsPath = apiPath`/page/${page}/count/${count}/sort/desc/search/null`
  // The requests run in parallel, and one failure rejects them all, so a partly loaded result
  // never reaches the store.
  const [posts, watch, podcasts] = await Promise.all([
    get<{ data: BlogPostPage }>('BLOG', postsPath),
    episodes('WATCH'),
    episodes('PODCAST'),
  ])
  return { blog: posts.data, watch: watch.items, podcasts: podcasts.items }
}

/** The newest articles, videos and podcasts. */
export function buildEducationHub() {
  return defineModule(
    {
      state: { latest: { blog: { items: [] }, watch: [], podcasts: [] } as LatestContent },
      getters: { latest: (state) => state.latest },
      mutations: {
        // Replaces all three parts. A part that is missing becomes empty instead of keeping its
        // earlier content.
        updateLatest(state, { blog, watch, podcasts }: Partial<LatestContent>) {
          state.latest = { blog: blog ?? { items: [] }, watch: watch ?? [], podcasts: podcasts ?? [] }
        },
        /** Marks an episode that has played to its end, since the list isn't reloaded when the user returns to it. */
        markWatched(state, uuid: string) {
          // Builds new lists and a new object for the match instead of changing the stored
          // episode. A `uuid` that matches nothing leaves the content equal.
          const marked = (episodes: MediaEpisode[]) =>
            episodes.map((episode) => (episode.uuid === uuid ? { ...episode, watched: true } : episode))
          const { watch, podcasts } = state.latest
          state.latest = { ...state.latest, watch: marked(watch), podcasts: marked(podcasts) }
        },
      },
    },
    {
      getLatest: ({ fillLatest }, question: LatestQuestion) =>
        fillLatest('updateLatest', loadLatest(question)),
    },
  )
}
