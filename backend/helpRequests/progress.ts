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

/** What a visitor has answered stays the visitor's: whoever logs in at that browser may be somebody else. */
function ownerOf(c: Context<BackendEnv>): number | string {
  const client = whoAsks(c)
  if (client) return client.id
  const visitor = getCookie(c, 'helpVisitor') ?? crypto.randomUUID()
  setCookie(c, 'helpVisitor', visitor, { path: '/', httpOnly: true, sameSite: 'Lax' })
  return visitor
}

export const progressRoutes = routes()

progressRoutes.get('/rest/v2/public/getHelp', (c) => c.json(progressIn(c).get(ownerOf(c)) ?? blank))

progressRoutes.post('/rest/v2/public/getHelp', async (c) => {
  const progress = await c.req.json<ProactiveSearchProgress>()
  // The next person at that browser would read a visitor's words.
  if (!whoAsks(c)) progress.progressQs.message = null
  progressIn(c).set(ownerOf(c), { ...progress, pageQs: String(progress.pageQs) })
  return c.json(true)
})

progressRoutes.delete('/rest/v2/public/getHelp', (c) => c.json(progressIn(c).delete(ownerOf(c))))
