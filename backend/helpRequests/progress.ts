import type { Context } from 'hono'
import { getCookie, setCookie } from 'hono/cookie'
import type { ProactiveSearchProgress } from '@/types/helpRequest'
import { whoAsks } from '../people/signedIn'
import { routes, type BackendEnv } from '../server/routes'
import { remember } from '../server/state'

/** By a client's id, or by a visitor's cookie. */
export const progressIn = remember(() => new Map<number | string, ProactiveSearchProgress>())

const blank: ProactiveSearchProgress = {
  timestamp: null,
  progressQs: { languageID: null, domainID: null, specialityIDs: null, message: null },
  pageQs: '1',
  domainAreaCodeQs: null,
}

/** What a visitor has written becomes the client's at the first request after the login. */
function ownerOf(c: Context<BackendEnv>): number | string {
  const client = whoAsks(c)
  const visitor = getCookie(c, 'helpVisitor') ?? crypto.randomUUID()
  if (!client) {
    setCookie(c, 'helpVisitor', visitor, { path: '/', httpOnly: true, sameSite: 'Lax' })
    return visitor
  }
  const written = progressIn(c).get(visitor)
  if (written) progressIn(c).set(client.id, written)
  progressIn(c).delete(visitor)
  return client.id
}

export const progressRoutes = routes()

progressRoutes.get('/rest/v2/public/getHelp', (c) => c.json(progressIn(c).get(ownerOf(c)) ?? blank))

progressRoutes.post('/rest/v2/public/getHelp', async (c) => {
  const progress = await c.req.json<ProactiveSearchProgress>()
  progressIn(c).set(ownerOf(c), { ...progress, pageQs: String(progress.pageQs) })
  return c.json(true)
})

progressRoutes.delete('/rest/v2/public/getHelp', (c) => c.json(progressIn(c).delete(ownerOf(c))))
